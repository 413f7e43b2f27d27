/**
 * So long it takes to see a thing before a finger can be meant for it. Browsers give their own prompts
 * half a second; with much more, practised hands tap in vain.
 */
export const TO_SEE = 600

/** The same for what nobody has to read again: it was there before, under a sheet or a busy page's cover. */
const TO_SEE_AGAIN = 400

/** So long after a tap impatient fingers come back. */
const IMPATIENT = 4000

type Spot = Pick<Touch, 'clientX' | 'clientY'>

const isFar = (one: Spot, other: Spot) =>
  Math.hypot(one.clientX - other.clientX, one.clientY - other.clientY) > 30

/** What takes a tap as a whole, whatever of it was hit or has changed. */
const controls =
  'button, a, label, .van-cell, [role=button], [role=tab], [role=checkbox], [role=radio], [role=switch], [role=gridcell]'

interface Standing {
  control: Element | null
  /** A button that says something else by now is another one. */
  words?: string | null
}

function standing(element: Element | null): Standing {
  // A wheel turns under the finger by itself: its next value is meant.
  const control = element?.closest('.van-picker-column') ?? element?.closest(controls) ?? element
  return { control, words: control?.matches('button') ? control.textContent : undefined }
}

const isSame = (one: Standing) => (other: Standing) =>
  one.control === other.control && one.words === other.words

const isBack = ({ control }: Standing) => control?.getAttribute('aria-label') === '返回'

/**
 * To be called once by each product. The second of two taps on one spot is meant for what stood there
 * at the first: when a row has moved up since, or the next page has opened, it counts only once that
 * could be seen.
 */
export function tapOnlyWhatStood() {
  /** With all that lay there, the topmost first. */
  let last: { tap: MouseEvent; layers: Standing[] } | undefined
  let now: Standing
  let since: number
  let timer: number | undefined

  function look() {
    const { clientX, clientY } = last!.tap
    const seen = standing(document.elementFromPoint(clientX, clientY))
    if (isSame(now)(seen)) return
    now = seen
    since = performance.now()
  }

  function forget() {
    clearInterval(timer)
    last = undefined
  }

  function watch(tap: MouseEvent) {
    forget()
    const layers = document.elementsFromPoint(tap.clientX, tap.clientY).map(standing)
    last = { tap, layers }
    now = layers[0]!
    const end = performance.now() + IMPATIENT
    timer = window.setInterval(() => (performance.now() < end ? look() : forget()), 100)
  }

  /** Whether something else has come under the finger just now. */
  function isNewHere(tap: MouseEvent) {
    if (!last || isFar(tap, last.tap)) return false
    look()
    const [reached, ...under] = last.layers
    if (isSame(now)(reached!)) return false
    const isKnown = isBack(now) || under.some(isSame(now))
    // Who goes back several pages needn't see those between.
    const goesOn = isBack(now) && isBack(reached!)
    const time = goesOn ? tap.timeStamp - last.tap.timeStamp : performance.now() - since
    return time < (isKnown ? TO_SEE_AGAIN : TO_SEE)
  }

  const onClick = (event: MouseEvent) => {
    const { isTrusted, clientX, clientY } = event
    // Code may click too, and a label's click comes once more from its field.
    if (!isTrusted || (!clientX && !clientY)) return
    if (!isNewHere(event)) return watch(event)
    event.stopImmediatePropagation()
    event.preventDefault()
  }
  document.addEventListener('click', onClick, { capture: true })

  // A finger that has scrolled, or was elsewhere meanwhile, comes back on purpose.
  const onTouch = ({ changedTouches: [finger] }: TouchEvent) => {
    if (last && finger && isFar(finger, last.tap)) forget()
  }
  for (const touch of ['touchstart', 'touchend'] as const) {
    document.addEventListener(touch, onTouch, { capture: true, passive: true })
  }
}
