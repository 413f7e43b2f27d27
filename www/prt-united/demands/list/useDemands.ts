import { ref, watch } from 'vue'
import { newest } from '@shared/newest'
import { usePages } from '@shared/usePages'
import {
  type DemandCounts,
  type DemandQuery,
  demandStatusCount,
  type DemandSummary,
  queryList,
} from './api'

/** The shop's demands, and the query for them: whatever changes it begins the list anew. */
export function useDemands(own: Partial<DemandQuery>) {
  const query = ref<DemandQuery>({
    status: 'ALL',
    likeContent: '',
    beginTime: '',
    endTime: '',
    originators: [],
    pageSize: 10,
    ...own,
  })
  /** What stands in the search box. */
  const text = ref(query.value.likeContent)

  /** Changes the query, which takes the searched text along. */
  function ask(changes: Partial<DemandQuery> = {}) {
    query.value = { ...query.value, likeContent: text.value.trim(), ...changes }
  }

  const list = usePages(
    async (_page, shown: DemandSummary[]) => {
      const { endTime, pageSize } = query.value
      const asked = { ...query.value, endTime: shown.at(-1)?.creatime ?? endTime }
      const rows = (await queryList(asked)) ?? []
      return { rows, hasNext: rows.length === pageSize }
    },
    // The next page begins with the last one's second: demands of that second come twice.
    { rowKey: 'enquiryNo', onPage: count },
  )
  watch(query, () => list.restart(), { immediate: true })

  const counts = ref<DemandCounts>({})
  const begin = newest()

  async function count() {
    const isNewest = begin()
    const { beginTime, endTime, originators, likeContent } = query.value
    const filter = { beginTime, endTime, originators, likeContent }
    const counted = await demandStatusCount(filter).catch(() => undefined)
    if (counted && isNewest()) counts.value = counted
  }

  return { query, text, ask, list, counts }
}
