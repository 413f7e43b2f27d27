import type { PagedListStore } from './listProps'

/** For a list that draws all its rows in the place of the first one, and needs no room for the others. */
export const asOneRow = <Row, Query extends object>(
  store: PagedListStore<Row, Query>,
): PagedListStore<Row, Query> =>
  Object.create(store, { list: { get: () => store.list.slice(0, 1) } })
