import { reactive, watch } from 'vue'
import type { Loading } from '@shared/useRecord'

/** Fetches what a picker offers: at once, and again whenever its sheet opens without any entries. */
export function useFetchedEntries(
  load: (() => Promise<unknown>) | undefined,
  isOpenAndEmpty: () => boolean,
) {
  const loading = reactive<Loading>({ state: 'ready', reload, refresh: reload })

  async function reload() {
    if (!load || loading.state === 'loading') return
    loading.state = 'loading'
    loading.state = await load().then(
      () => 'ready',
      () => 'failed',
    )
  }

  void reload()
  watch(isOpenAndEmpty, (missing) => {
    if (missing) void reload()
  })
  return loading
}
