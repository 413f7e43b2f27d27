import { useIsShown } from '@shared/useIsShown'

/**
 * For what is done with all rows of a list: gives them once the pages that the user hasn't scrolled to
 * are there, too. It gives nothing when one fails, or when the page is left, since the next page may
 * fill the same list with something else.
 */
export function useAllRows<Row>(store: {
  readonly list: Row[]
  readonly finished: boolean
  next(): Promise<unknown>
}) {
  const isShown = useIsShown()
  return async () => {
    while (!store.finished) {
      const failure = await store.next()
      if (failure || !isShown.value) return undefined
    }
    return store.list
  }
}
