import { ref, watch } from 'vue'

/** Fetches what a picker offers: at once, and again whenever its sheet opens without any entries. */
export function useFetchedEntries(
  load: (() => Promise<unknown>) | undefined,
  isOpenAndEmpty: () => boolean,
) {
  const loading = ref(false)

  async function fetch() {
    if (!load || loading.value) return
    loading.value = true
    await load().catch(() => {
      // The request layer has told the user.
    })
    loading.value = false
  }

  void fetch()
  watch(isOpenAndEmpty, (missing) => {
    if (missing) void fetch()
  })
  return loading
}
