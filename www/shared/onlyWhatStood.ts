/** So long it takes to see a thing before a finger can be meant for it. Nobody has to read "back" again. */
const timeToSee = ({ control }: Standing) =>
  control?.getAttribute('aria-label') === '返回' ? 400 : 850

/** So long after a tap impatient fingers come back. */
const IMPATIENT = 4000

interface Spot {
  clientX: number
  clientY: number
}

/** What takes a tap as a whole, whatever of it was hit or has changed. */
const controls =
  'button, a, label, .van-cell, [role=button], [role=tab], [role=checkbox], [role=radio]'

const isFar = (one: Spot, other: Spot) =>
  Math.hypot(one.clientX - other.clientX, one.clientY - other.clientY) > 30

/** What a tap here reaches. A button that says something else by now is another one. */
function standingAt({ clientX, clientY }: Spot) {
  const element = document.elementFromPoint(clientX, clientY)
  const control = element?.closest(controls) ?? element
  return { control, words: control?.matches('button') ? control.textContent : undefined }
}

type Standing = ReturnType<typeof standingAt>

const isSame = (one: Standing, other: Standing) =>
  one.control === other.control && one.words === other.words

/**
 * To be called once by each product. The second of two taps on one spot is meant for what stood there
 * at the first: when a row has moved up since, or the next page has opened, it counts only once that
 * could be seen.
 */
export function tapOnlyWhatStood() {
  let last: { spot: Spot; reached: Standing } | undefined
  let now: Standing
  let since: number
  let timer: number | undefined

  function look() {
    const standing = standingAt(last!.spot)
    if (isSame(standing, now)) return
    now = standing
    since = performance.now()
  }

  function forget() {
    clearInterval(timer)
    last = undefined
  }

  function watch(spot: Spot) {
    forget()
    now = standingAt(spot)
    last = { spot, reached: now }
    const end = performance.now() + IMPATIENT
    timer = window.setInterval(() => (performance.now() < end ? look() : forget()), 100)
  }

  /** Whether something else has come under the finger just now. */
  function isNewHere(spot: Spot) {
    if (!last || isFar(spot, last.spot)) return false
    look()
    return !isSame(now, last.reached) && performance.now() - since < timeToSee(now)
  }

  const onClick = (event: MouseEvent) => {
    const { isTrusted, clientX, clientY } = event
    // Code may click too, and a label's click comes once more from its field.
    if (!isTrusted || (!clientX && !clientY)) return
    if (!isNewHere(event)) return watch({ clientX, clientY })
    event.stopImmediatePropagation()
    event.preventDefault()
  }
  document.addEventListener('click', onClick, { capture: true })

  // A finger that has scrolled, or was elsewhere meanwhile, comes back on purpose.
  const onLift = ({ changedTouches: [finger] }: TouchEvent) => {
    if (last && finger && isFar(finger, last.spot)) forget()
  }
  document.addEventListener('touchend', onLift, { capture: true, passive: true })
}
