import { ref } from 'vue'
import { useGoods } from '@mall/goods/useGoods'
import { getGoodsCategories, type GoodsCategory, searchGoods } from '../api'

/** The goods that count towards an activity, one of its categories at a time. */
export function useActivityGoods(activityNo: string) {
  const categories = ref<GoodsCategory[]>()
  const [query, list] = useGoods(
    { activityNo, categoryId: '', filterCondition: { couponId: '', hourReach: false } },
    searchGoods,
    () => !!categories.value,
  )
  const atFirst = query.value

  const shows = ref(0)

  /** Filters and order begin anew with each category, also with the same one. */
  function show({ categoryId }: GoodsCategory) {
    shows.value++
    const { addressId } = query.value
    query.value = { ...atFirst, addressId, categoryId }
  }

  async function start() {
    // Without categories the goods come all together.
    const found = await getGoodsCategories(activityNo).catch(() => [])
    if (found[0]) show(found[0])
    categories.value = found
  }
  void start()

  return {
    categories,
    query,
    list,
    show,
    /** How many categories have been shown. */
    shows,
  }
}
