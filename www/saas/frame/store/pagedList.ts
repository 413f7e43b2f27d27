import { type Ref, ref, toRefs } from 'vue'
import { usePages } from '@shared/usePages'

/** What the store backend answers to a page's request. */
export interface PageData<Row> {
  list?: Row[] | null
  total?: number | null
}

/** What every page's request tells, beside the list's own filters. */
export interface PageQuery {
  pageNum: number
  pageSize: number
}

type RowOf<Data> = Data extends PageData<infer Row extends object> ? Row : never

export interface PagedListOptions<Query, Data, Row> {
  /** The list's own filters as they are at first; a page has 20 rows unless told otherwise here. */
  search?: Partial<Query>
  /** Filters that several lists have in common: they travel with every request, but stay where they are. */
  shared?: () => Partial<Query>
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
  /** The filter that says whose list this is. Once it changes, nobody sees the rows of before. */
  owner?: keyof Query & string
}

/**
 * A list that loads page by page, to be the whole of a store or a part of it:
 *
 *     export const useGroupListStore = defineStore('customerGroup/groupList', () =>
 *       usePagedList(getCustomerGroupList),
 *     )
 *
 * `getList()` loads the next page; with the first page's number, or other filters, it begins again.
 * The filters given to it stay for the pages that follow. It rejects when the request fails.
 */
export function usePagedList<Query extends object, Data, Row extends object = RowOf<Data>>(
  load: (query: Query) => Promise<{ data: Data | null }>,
  options: PagedListOptions<Query, Data, Row> = {},
) {
  const { firstPage = 0, pageKey = 'pageNum', sizeKey = 'pageSize', owner, shared } = options
  const rowKey = options.rowKey ?? ('id' as keyof Row & string)
  const read = options.read ?? ((data: Data) => data as PageData<Row>)

  const search = ref({ [sizeKey]: 20, ...options.search }) as Ref<Partial<Query>>
  /** Every row seen so far, whatever was searched for since: pickers look up what was ticked. */
  const byId = ref({}) as Ref<Record<string, Row>>
  /** The newest answer, for what it tells beside its rows. */
  const rest = ref({}) as Ref<Partial<Data>>

  const filters = () => ({ ...shared?.(), ...search.value })

  const pages = usePages(
    async (page, before: Row[]) => {
      const { data } = await load({ ...filters(), [pageKey]: page } as Query)
      const { list, total } = (data && read(data)) || {}
      // New rows at the top push others from one page to the next.
      const known = new Set(before.map((row) => row[rowKey] as unknown))
      known.delete(undefined)
      const rows = (list ?? []).filter((row) => !known.has(row[rowKey]))
      return { rows, total: total ?? 0, data }
    },
    {
      firstPage,
      onPage({ rows, data }) {
        for (const row of rows) byId.value[String(row[rowKey])] = row
        rest.value = data ?? {}
      },
    },
  )

  let asked = filters()

  async function getList(extra: Partial<Query> = {}) {
    const { [pageKey as keyof Query]: page, ...more } = extra
    Object.assign(search.value, more)
    const before = asked
    asked = filters()
    const isOther = JSON.stringify(asked) !== JSON.stringify(before)
    if (owner && asked[owner] !== before[owner]) pages.rows = []
    const isFirst = page !== undefined && Number(page) <= firstPage
    const failure = await (isOther ? pages.restart() : isFirst ? pages.refresh() : pages.next())
    if (failure) throw failure
  }

  // A reset reaches only what a store gives back.
  const { rows, total, page, loading, failed, finished } = toRefs(pages)
  const list = rows as Ref<Row[]>
  return { list, total, finished, search, byId, rest, page, loading, failed, getList }
}
