/*
 * A page can't hold up the phone's back button: when it hears of it, the browser has gone already,
 * and from the page that was opened first it has left the document. So the shown page lies in the
 * history twice while something is open over it, and back takes only the upper entry away.
 */

/** The upper entry is a copy of the lower one, with this mark: it outlives a reload. */
export const isUpper = (entry: unknown) => !!(entry as { isUpper?: true } | null)?.isUpper

/** With the upper entry on top. Pages in frames add entries of their own. */
let length = history.length

let leaving: { done: Promise<void>; end: () => void } | undefined
let timer: number | undefined

export function layTwice() {
  if (isUpper(history.state)) return
  history.pushState({ ...history.state, isUpper: true }, '')
  length = history.length
}

/** To be awaited before anything else moves in the history. */
export function layOnce(): Promise<void> | undefined {
  if (isUpper(history.state) && !leaving) {
    let end = () => {}
    const done = new Promise<void>((resolve) => {
      end = resolve
    })
    leaving = { done, end }
    stepBack(history.length - length)
  }
  return leaving?.done
}

function stepBack(stepsInFrames: number) {
  history.back()
  // The browser tells nobody of a step inside a frame. Should it be silent for another reason, no
  // navigation waits for ever: an upper entry that stays goes when the user comes back to it.
  timer = window.setTimeout(
    () => (stepsInFrames > 0 ? stepBack(stepsInFrames - 1) : endLeaving()),
    stepsInFrames > 0 ? 500 : 3000,
  )
}

/** To be told of every step in the history. Says whether it was `layOnce` that went. */
export function endLeaving(): boolean {
  const isOurs = !!leaving
  clearTimeout(timer)
  leaving?.end()
  leaving = undefined
  return isOurs
}
