import { useIsShown } from '@shared/useIsShown'

/**
 * For what is done with all rows of a list: gives them once the pages that the user hasn't scrolled to
 * are there, too. It waits for rows that are being loaded again, and gives nothing when a page fails,
 * or when the user leaves, since the next page may fill the same list with something else.
 */
export function useAllRows<Row>(store: {
  readonly list: Row[]
  readonly finished: boolean
  next(): Promise<unknown>
}) {
  const isShown = useIsShown()
  return async () => {
    do {
      const failure = await store.next()
      if (failure || !isShown.value) return undefined
    } while (!store.finished)
    return store.list
  }
}
