import { ref, watch } from 'vue'
import { onReturn } from '@mall/router/pageHooks'
import { useLateChanges } from '@shared/useChange'
import { usePages } from '@shared/usePages'

const pageSize = 10

/**
 * Cases or complaints, and the query for them: each `ask` begins the list anew. It learns of what
 * the user has changed on other pages.
 */
export function useQueriedList<Query extends object, Row>(
  own: Query,
  load: (query: Query & { pageNum: number; pageSize: number }) => Promise<Row[]>,
  rowKey: keyof Row & string,
) {
  const query = ref(own)
  const list = usePages(
    async (pageNum) => {
      const rows = await load({ ...(query.value as Query), pageNum, pageSize })
      return { rows, hasNext: rows.length === pageSize }
    },
    { rowKey },
  )
  watch(query, () => list.restart(), { immediate: true })
  onReturn(list.reload)
  useLateChanges(list.reload)

  function ask(changes: Partial<Query>) {
    query.value = { ...query.value, ...changes }
  }

  return { query, ask, list }
}
