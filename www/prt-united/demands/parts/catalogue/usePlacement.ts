import { type Ref, ref } from 'vue'
import { onReturn } from '@mall/router/pageHooks'
import type { Placement } from './positions'

const within = (value: number, least: number, most: number) =>
  Math.min(Math.max(value, least), most)

/** Lets the user move and zoom a picture in its area with the fingers. */
export function usePlacement(
  area: Ref<HTMLElement | undefined>,
  image: Ref<HTMLImageElement | undefined>,
) {
  /** None until the picture is there. */
  const placement = ref<Placement>()
  /** The picture's own. */
  const size = ref({ width: 0, height: 0 })

  /** Shows the whole picture in the middle. */
  function fit() {
    const { naturalWidth: width, naturalHeight: height } = image.value!
    const { clientWidth, clientHeight } = area.value!
    if (!width || !clientWidth) return
    const ratio = Math.min(clientWidth / width, clientHeight / height)
    size.value = { width, height }
    placement.value = {
      left: (clientWidth - width * ratio) / 2,
      top: (clientHeight - height * ratio) / 2,
      ratio,
    }
  }

  // A picture that came while another page covered this one had no room yet.
  onReturn(() => placement.value || fit())

  /** Zooms around a point of the area, and takes that point along. */
  function change(factor: number, from: { x: number; y: number }, to = from) {
    if (!placement.value) return
    const { left, top, ratio } = placement.value
    const next = within(ratio * factor, 0.02, 10)
    const by = next / ratio
    const { clientWidth, clientHeight } = area.value!
    const { width, height } = size.value
    // Something of the picture always stays in sight.
    placement.value = {
      left: within(to.x - (from.x - left) * by, 40 - width * next, clientWidth - 40),
      top: within(to.y - (from.y - top) * by, 40 - height * next, clientHeight - 40),
      ratio: next,
    }
  }

  function zoomBy(factor: number) {
    const { clientWidth, clientHeight } = area.value!
    change(factor, { x: clientWidth / 2, y: clientHeight / 2 })
  }

  /** The middle of the fingers, and how far they are apart. */
  function fingers({ touches }: TouchEvent) {
    const [a, b = a] = [...touches]
    if (!a || !b) return undefined
    const { left, top } = area.value!.getBoundingClientRect()
    return {
      count: touches.length,
      x: (a.clientX + b.clientX) / 2 - left,
      y: (a.clientY + b.clientY) / 2 - top,
      apart: Math.hypot(a.clientX - b.clientX, a.clientY - b.clientY),
    }
  }

  let before: ReturnType<typeof fingers>

  function touch(event: TouchEvent) {
    const now = fingers(event)
    if (now && before?.count === now.count) {
      change(before.apart && now.apart ? now.apart / before.apart : 1, before, now)
    }
    before = now
  }

  return { placement, size, fit, zoomBy, touch }
}
