/*
 * Keeps the place that the finger asked for apart from the place where the box is shown, which is
 * computed from it and from both sizes. When the picture or the box changes, the place is
 * therefore limited anew.
 */
import { computed, ref, type Ref } from 'vue'
import { fitInto, type Size } from './drawPhoto'

const start = { left: 12, top: 16 }

const within = (value: number, room: number) => Math.max(0, Math.min(value, room))

/** Lets a finger move a box over a picture, never beyond its edges. In a low one the box is smaller. */
export function useDragging(picture: Ref<Size | undefined>, box: Ref<Size | undefined>) {
  const wanted = ref(start)
  let grip = start

  const place = computed(() => {
    if (!picture.value || !box.value) return { ...wanted.value, scale: 1 }
    const { width, height } = fitInto(picture.value, box.value)
    return {
      left: within(wanted.value.left, picture.value.width - width),
      top: within(wanted.value.top, picture.value.height - height),
      scale: width / box.value.width,
    }
  })

  return {
    place,
    reset() {
      wanted.value = start
    },
    grab({ touches: [finger] }: TouchEvent) {
      // Starts from the shown place, not the wanted one: after a pull far beyond the edge, the
      // next drag moves the box at once.
      const { left, top } = place.value
      grip = { left: left - finger!.clientX, top: top - finger!.clientY }
    },
    drag({ touches: [finger] }: TouchEvent) {
      wanted.value = { left: grip.left + finger!.clientX, top: grip.top + finger!.clientY }
    },
  }
}
