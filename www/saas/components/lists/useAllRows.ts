import { useIsShown } from '@shared/useIsShown'

/**
 * For what is done with all rows of a list, also those that the user hasn't scrolled to: loads them
 * without showing them. It gives nothing when a page fails, or when the user leaves.
 */
export function useAllRows<Row>(store: {
  aside(): { rows: Row[]; finished: boolean; next(): Promise<unknown> }
}) {
  const isShown = useIsShown()
  return async () => {
    const all = store.aside()
    do {
      const failure = await all.next()
      if (failure || !isShown.value) return undefined
    } while (!all.finished)
    return all.rows
  }
}
