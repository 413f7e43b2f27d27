import { type Ref, ref, watch } from 'vue'
import { useIsShown } from '@shared/useIsShown'
import { usePages } from '@shared/usePages'
import { useMallStore } from '../store'
import { type GoodsPage, type GoodsQuery, stockCounted } from './goods'

/**
 * A list of goods and its query, which the filter bar changes. Whatever changes the query begins the
 * list anew, another delivery address too:
 *
 *     const [query, list] = useGoods({ searchWord }, (body) =>
 *       http.ask<GoodsPage>(apis.searchProduct, body, silent),
 *     )
 *
 * A page that has yet to learn what it searches for says so by `isKnown`: nothing is asked before.
 */
export function useGoods<Own extends object>(
  own: Own,
  search: (body: GoodsQuery & Own) => Promise<GoodsPage | null>,
  isKnown: () => boolean = () => true,
) {
  const store = useMallStore()
  const query = ref({
    addressId: store.addressId,
    sortType: 'COMPOSITE',
    filterCondition: { hourReach: false },
    queryCondition: { category: [], brand: [], attr: [] },
    pageNum: 1,
    pageSize: 10,
    ...own,
  }) as Ref<GoodsQuery & Own>

  const list = usePages(
    async (pageNum) => {
      const found = await search({ ...query.value, pageNum })
      // An answer without data is a failure: "nothing found" would be wrong.
      if (!found) return Promise.reject({})
      const { results, hasNext = false } = found
      return { rows: (results ?? []).map(stockCounted), hasNext }
    },
    { rowKey: 'uid' },
  )

  // A new address would make all covered pages load at once: they wait until they are shown again.
  const isShown = useIsShown()
  watch([isShown, () => store.addressId], ([shown, addressId]) => {
    if (shown && addressId !== query.value.addressId) query.value = { ...query.value, addressId }
  })
  watch([query, isKnown], () => isKnown() && list.restart(), { immediate: true })

  return [query, list] as const
}
