import { type PageQuery, usePagedList } from '@saas/frame/store/pagedList'

/** What every list request of the warehouse service tells, beside its own filters. */
export interface WmsPaging {
  pagination: {
    /** Counted from 1. */
    current: number
    size: number
  }
}

/** What it answers. */
export interface WmsPage<Row> {
  records?: Row[] | null
  /** Not always sent: 0 beside rows is none. */
  total?: number | null
}

/**
 * `usePagedList` as the warehouse service has it:
 *
 *     export const useStockStore = defineStore('…', () => {
 *       const shop = useWarehouseStore()
 *       return wmsPagedList({
 *         request: getInventoryList,
 *         ready: shop.awaitWareHouseId,
 *         body: ({ skuName = '' }: { skuName?: string }) => ({
 *           sku: { skuName },
 *           sourceWarehouseIds: shop.sourceWarehouseIds,
 *         }),
 *       })
 *     })
 *
 * `body` makes the request of the page's filters, once `ready` is over: by then the shop's
 * warehouses are known. `show` makes of an answer's row what the list has in its place. Each visit
 * starts with an empty list.
 */
export function wmsPagedList<
  Body extends object,
  Row extends object,
  Filters extends object,
  Shown extends object = Row,
>({
  request,
  show = (row) => row as object as Shown,
  body,
  ready,
  size = 20,
}: {
  request: (data: Body & WmsPaging) => Promise<WmsPage<Row> | null>
  show?: (row: Row) => Shown
  body: (filters: Filters) => NoInfer<Body>
  ready?: () => Promise<unknown>
  size?: number
}) {
  async function load({ pageNum, pageSize, ...filters }: Filters & PageQuery) {
    await ready?.()
    const pagination = { current: pageNum, size: pageSize }
    const page = await request({ ...body(filters as unknown as Filters), pagination })
    return { list: (page?.records ?? []).map(show), total: page?.total || undefined }
  }

  const list = usePagedList(load, {
    firstPage: 1,
    search: { pageSize: size } as Partial<Filters & PageQuery>,
  })

  function find(filters?: Partial<Filters>, isBack = false) {
    // Without the filters of the last time the rows go too.
    if (!isBack) list.search.value = {}
    return list.find(filters as Partial<Filters & PageQuery>, isBack)
  }

  return { ...list, find }
}
