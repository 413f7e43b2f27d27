/*
 * Going back from the page that was opened first leaves the document: nobody is told, and nothing
 * that is open could close instead. There the page lies in the history twice while something is
 * open, and back takes only the upper entry away.
 */

interface Entry {
  position: number
  /** The router notes what lies below. */
  back?: unknown
}

let isTwice = false
/** While the page itself takes the upper entry away. */
let leaving: { done: Promise<void>; end: () => void } | undefined

export function layTwice() {
  const entry = history.state as Entry | null
  if (isTwice || entry?.back !== null) return
  history.pushState({ ...entry, position: entry.position + 1 }, '')
  isTwice = true
}

/** To be awaited before anything else moves in the history. */
export function layOnce(): Promise<void> | undefined {
  if (isTwice && !leaving) {
    let end = () => {}
    const done = new Promise<void>((resolve) => {
      end = resolve
    })
    leaving = { done, end }
    history.back()
  }
  return leaving?.done
}

/** Who took the upper entry away, when that is what a step in the history did. */
export function upperTakenBy(): 'user' | 'page' | undefined {
  if (!isTwice) return undefined
  isTwice = false
  if (!leaving) return 'user'
  leaving.end()
  leaving = undefined
  return 'page'
}
