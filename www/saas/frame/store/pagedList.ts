import { type Ref, ref, toRefs } from 'vue'
import { usePages } from '@shared/usePages'

/** What the store backend answers to a page's request. */
export interface PageData<Row> {
  list?: Row[] | null
  total?: number | null
  /** From backends that tell this in place of a total. */
  hasNextPage?: boolean | null
}

/** What every page's request tells, beside the list's own filters. */
export type PageQuery = {
  pageNum: number
  pageSize: number
}

/** With the one that is waited for as many as browsers send at a time. */
const PAGES_AHEAD = 5

type RowOf<Data> = Data extends PageData<infer Row extends object> ? Row : never

export interface PagedListOptions<Query, Data, Row> {
  /** Filters that the list always has; a page has 20 rows unless told otherwise here. */
  search?: Partial<Query>
  /** The number by which the backend knows the first page; 0 by default. */
  firstPage?: number
  /** The request's field for the page's number, `pageNum` by default. */
  pageKey?: keyof Query & string
  /** The request's field for the number of rows in a page, `pageSize` by default. */
  sizeKey?: keyof Query & string
  /** The field that tells rows apart, `id` by default. */
  rowKey?: keyof NoInfer<Row> & string
  /** Finds an answer's rows and their total, when they don't lie in its `list` and `total`. */
  read?: (data: Data) => PageData<Row>
}

/**
 * A list that loads page by page, to be the whole of a store or a part of it:
 *
 *     export const useGroupListStore = defineStore('customerGroup/groupList', () =>
 *       usePagedList(getCustomerGroupList),
 *     )
 *
 * A list component loads it, by the filters that its page has. After a change call `reload()`: the
 * rows that are shown are loaded again, and the user keeps the place. `usePages` explains the rest;
 * none of its functions rejects.
 */
export function usePagedList<Query extends object, Data, Row extends object = RowOf<Data>>(
  load: (query: Query) => Promise<Data | null>,
  options: PagedListOptions<Query, Data, Row> = {},
) {
  const { firstPage = 0, pageKey = 'pageNum', sizeKey = 'pageSize' } = options
  const rowKey = options.rowKey ?? ('id' as keyof Row & string)
  const read = options.read ?? ((data: Data) => data as PageData<Row>)

  const own = { [sizeKey]: 20, ...options.search } as Partial<Query>
  const search = ref({ ...own }) as Ref<Partial<Query>>
  /** Every row seen so far, whatever was searched for since: pickers look up what was ticked. */
  const byId = ref({}) as Ref<Record<string, Row>>
  /** The newest answer, for what it tells beside its rows. */
  const rest = ref({}) as Ref<Partial<Data>>

  async function loadPage(page: number) {
    const data = await load({ ...search.value, [pageKey]: page } as Query)
    const { list, total, hasNextPage } = (data && read(data)) || {}
    const hasNext = total == null ? (hasNextPage ?? undefined) : undefined
    return { rows: list ?? [], total: total ?? undefined, hasNext, data }
  }

  /** All that the filters find, outside the list. While a page is read, the next ones are on their way. */
  function aside() {
    const ahead: ReturnType<typeof loadPage>[] = []
    return usePages(
      async (page: number, rows: Row[]) => {
        const answer = await (ahead.shift() ?? loadPage(page))
        const size = answer.rows.length
        const left = (answer.total ?? 0) - rows.length - size
        while (size && ahead.length < PAGES_AHEAD && ahead.length * size < left) {
          const next = loadPage(page + ahead.length + 1)
          // A failure counts when its turn comes.
          next.catch(() => {})
          ahead.push(next)
        }
        return answer
      },
      { firstPage, rowKey },
    )
  }

  const pages = usePages(loadPage, {
    firstPage,
    rowKey,
    onPage({ rows, data }) {
      for (const row of rows) byId.value[String(row[rowKey])] = row
      rest.value = data ?? {}
    },
  })

  /**
   * Shows what these filters find. When the list has them already it is brought up to date: all of
   * it for a user who comes back to it (`isBack`), else from the top.
   */
  async function find(filters: Partial<Query> = {}, isBack = false) {
    const wanted = { ...own, ...filters }
    if (JSON.stringify(wanted) === JSON.stringify(search.value)) {
      return isBack ? pages.reload() : pages.refresh()
    }
    search.value = wanted
    return pages.restart()
  }

  // A reset reaches only what a store gives back.
  const { rows, total, page, loading, failed, finished, task } = toRefs(pages)
  const list = rows as Ref<Row[]>
  const { next, refresh, reload, retry, lookAt } = pages
  const state = { list, total, page, task, loading, failed, finished, search, byId, rest }
  return { ...state, rowKey, find, next, refresh, reload, retry, lookAt, aside }
}
