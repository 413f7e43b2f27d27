import type { InjectionKey } from 'vue'
import type { ListTask } from '@shared/usePages'

/**
 * A store of `@saas/frame/store/pagedList`, as far as lists need it. For rows that are all there,
 * `{ list: rows }` is enough.
 */
export interface PagedListStore<Row, Query extends object = object> {
  /** The store's name. */
  $id?: string
  list: readonly Row[]
  /** The field that tells rows apart, `id` by default. */
  rowKey?: string
  finished?: boolean
  loading?: boolean
  failed?: boolean
  task?: ListTask
  /** Methods, so that stores with a query type of their own fit wherever the type doesn't matter. */
  find?(filters?: Partial<Query>, isBack?: boolean): Promise<unknown>
  next?(): Promise<unknown>
  refresh?(): Promise<unknown>
  retry?(): Promise<unknown>
  /** Learns which row the user sees. */
  lookAt?(index: number): void
}

export interface ListProps<Row, Query extends object = object> {
  store: PagedListStore<Row, Query>
  /** Under the last row: a text, or the usual "- 到底啦 -". */
  finishedText?: boolean | string
  errorText?: string
  /** An empty text leaves an empty list blank. */
  emptyText?: string
}

export interface PagedListProps<Row, Query extends object = object> extends ListProps<Row, Query> {
  /**
   * The filters to load by, at once and whenever they change. Without a query (`''`, `false`,
   * `null`) the list stays blank: `:query="keyword && { keyword }"` waits for a text.
   */
  query?: Partial<NoInfer<Query>> | '' | false | null
  /** Pull to refresh. */
  refresh?: boolean
}

/** The filters in the header of status tabs, for the lists under them. */
export const tabsQueryKey: InjectionKey<() => PagedListProps<unknown>['query']> =
  Symbol('filters of the tabs')
