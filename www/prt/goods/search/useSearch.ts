/*
 * Holds the state of a search: the query, its list of goods, the typed word and the synonym
 * searched in its place. A new word first goes to the backend for a synonym, and show then writes
 * the query from which useGoods loads the list. Whatever starts a search calls begin, so that an
 * older synonym still under way can no longer take effect.
 */
import { ref } from 'vue'
import { toast } from '@mall/dialogs/toast'
import { useGoods } from '@mall/goods/useGoods'
import { usePageQuery } from '@mall/router/query'
import { newest } from '@shared/newest'
import { getSynonym, type GoodsSearch, searchGoods } from './api'

type Terms = Pick<GoodsSearch, 'searchWord' | 'traderId' | 'filterCondition' | 'queryCondition'>

/** The goods that the page's address asks for, until the user searches for another word. */
export function useSearch() {
  const { searchWord = '', couponId = null, traderId, brandId, categoryId } = usePageQuery()

  const typed = ref(searchWord)
  /** What the backend searches in place of the typed word. */
  const synonym = ref('')
  // False until the first query is settled; it holds the list back, so no goods are requested for
  // a word whose synonym is still awaited.
  const isKnown = ref(false)

  const terms: Terms = {
    traderId,
    filterCondition: {
      couponId,
      hourReach: false,
      pids: [],
      promotionOnly: false,
      selfOnly: false,
      stockOnly: false,
    },
    queryCondition: { category: [], brand: [], attr: [], tid: null },
  }
  const [query, list] = useGoods(terms, searchGoods, () => isKnown.value)
  // The starting point for each new word. The functions here replace query.value as a whole, which
  // leaves this object as it was.
  const atFirst = query.value
  const begin = newest()

  /** Filters and order begin anew with each word. */
  function show(changes: Partial<Terms>) {
    // The address is no filter, so it outlives the change of word.
    const { addressId } = query.value
    query.value = { ...atFirst, addressId, ...changes }
    isKnown.value = true
  }

  async function search(text: string) {
    if (!text) return void toast('请输入关键词')
    const isNewest = begin()
    typed.value = text
    synonym.value = ''
    // A failed request counts as no synonym, and the typed word is searched.
    const found = await getSynonym(text).catch(() => '')
    if (!isNewest()) return
    synonym.value = found
    show({ searchWord: found || text })
  }

  function searchTyped() {
    // Called only to outdate a pending search; its result is not needed.
    begin()
    synonym.value = ''
    query.value = { ...query.value, searchWord: typed.value }
  }

  if (searchWord && !brandId && !categoryId) void search(searchWord)
  else {
    const category = categoryId ? [categoryId] : []
    const brand = brandId ? [brandId] : []
    show({
      searchWord: searchWord || undefined,
      queryCondition: { ...terms.queryCondition, category, brand },
    })
  }

  return { query, list, isKnown, typed, synonym, search, searchTyped }
}
