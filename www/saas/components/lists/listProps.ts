/** What a load lays over the list's query: its page, a text to search for. */
export type LoadParams = Record<string, unknown>

export interface ListProps<Row> {
  dataSource?: readonly Row[]
  finished?: boolean
  /**
   * Loads what the given params ask for; without any, the next page. Written as a method, so that
   * functions with a query type of their own fit too.
   */
  action?(params: object): Promise<unknown>
  /** Under the last row: a text, or the usual "- 到底啦 -". */
  finishedText?: boolean | string
  errorText?: string
  /** An empty text leaves an empty list blank. */
  emptyText?: string
  /** Whether the list asks for rows as soon as it is shown. */
  immediateCheck?: boolean
}

export interface PagedListProps<Row> extends ListProps<Row> {
  /** Pull to refresh. */
  refresh?: boolean
  /** How the list's query names its page, and the first page's number. */
  pageNumKey?: string
  pageNum?: number
}

/** A store of `@saas/frame/store/pagedList`, as far as list pages need it. */
export interface PagedListStore<Row> {
  list: readonly Row[]
  finished: boolean
  /** The query's filters. */
  search?: object
  getList(params: object): Promise<unknown>
}
