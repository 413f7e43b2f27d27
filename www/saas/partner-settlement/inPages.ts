import { newest } from '@shared/newest'
import type { PageData, PageQuery } from '@saas/frame/store/pagedList'

/**
 * For requests that answer with all rows at once, thousands in a large shop: a list draws every row
 * that it gets.
 *
 *     usePagedList(inPages(getBillLines))
 */
export function inPages<Query extends object, Row>(loadAll: (query: Query) => Promise<Row[]>) {
  const begin = newest()
  let rows: Row[] = []

  return async ({ pageNum, pageSize, ...query }: PageQuery & Query): Promise<PageData<Row>> => {
    if (pageNum === 0) {
      const isNewest = begin()
      const loaded = await loadAll(query as unknown as Query)
      if (isNewest()) rows = loaded
    }
    const first = pageNum * pageSize
    return { list: rows.slice(first, first + pageSize), total: rows.length }
  }
}
