import { TO_SEE } from './onlyWhatStood'

/**
 * For the kit's uploader, as its `before-delete`: it draws the next picture into the place of the one
 * that is gone, with the same button, and the second of two taps would delete that too.
 */
export function oneDeletion() {
  let last = -Infinity
  return () => {
    const now = performance.now()
    if (now - last < TO_SEE) return false
    last = now
    return true
  }
}
