import { ref } from 'vue'
import { useIsShown } from '@shared/useIsShown'

/**
 * For what is done with all rows of a list, also those that the user hasn't scrolled to: loads them
 * without showing them, and tells how far it has come. It gives nothing when a page fails, or when the
 * user leaves.
 *
 *     const [loadAll, progress] = useAllRows(store)
 *
 *     <vk-page :loading-lock="save.busy" :loading-text="progress">
 */
export function useAllRows<Row>(store: {
  aside(): { rows: Row[]; total?: number; finished: boolean; next(): Promise<unknown> }
}) {
  const isShown = useIsShown()
  const progress = ref('')

  async function loadAll() {
    const all = store.aside()
    try {
      do {
        const failure = await all.next()
        if (failure || !isShown.value) return undefined
        progress.value = all.total ? `正在读取 ${all.rows.length}/${all.total}` : ''
      } while (!all.finished)
      return all.rows
    } finally {
      progress.value = ''
    }
  }

  return [loadAll, progress] as const
}
