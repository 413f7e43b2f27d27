import { type Ref, ref, watch } from 'vue'
import { usePages } from '@shared/usePages'
import { useMallStore } from '../store'
import type { GoodsPage, GoodsQuery } from './goods'

/**
 * A list of goods and its query, which the filter bar changes. Whatever changes the query begins the
 * list anew, another delivery address too:
 *
 *     const [query, list] = useGoods({ searchWord }, (body) =>
 *       http.ask<GoodsPage>(apis.searchProduct, body, silent),
 *     )
 */
export function useGoods<Own extends object>(
  own: Own,
  search: (body: GoodsQuery & Own) => Promise<GoodsPage>,
) {
  const store = useMallStore()
  const query = ref({
    addressId: store.addressInfo.addressId,
    sortType: 'COMPOSITE',
    filterCondition: { hourReach: false },
    queryCondition: { category: [], brand: [], attr: [] },
    pageNum: 1,
    pageSize: 10,
    ...own,
  }) as Ref<GoodsQuery & Own>

  const list = usePages(
    async (pageNum) => {
      const { results, hasNext = false } = await search({ ...query.value, pageNum })
      return { rows: results ?? [], hasNext }
    },
    { rowKey: 'uid' },
  )

  watch(
    () => store.addressInfo.addressId,
    (addressId) => (query.value = { ...query.value, addressId }),
  )
  watch(query, () => list.restart(), { immediate: true })

  return [query, list] as const
}
