import { computed, shallowRef, toValue, watch, type MaybeRefOrGetter } from 'vue'
import { newest } from './newest'

export type LoadState = 'loading' | 'ready' | 'failed'

/**
 * The record that the page's address names. While another id's record is on its way, or after a
 * failed load, there is none: a page never shows, or acts on, the record seen before.
 * No request goes out while the id is empty.
 */
export function useRecord<Id extends string | number, Item>(
  id: MaybeRefOrGetter<Id | undefined>,
  load: (id: Id) => Promise<Item>,
) {
  const begin = newest()
  const loaded = shallowRef<{ id: Id; item: Item }>()
  const state = shallowRef<LoadState>('loading')

  async function reload() {
    const isNewest = begin()
    const wanted = toValue(id)
    if (loaded.value?.id !== wanted) loaded.value = undefined
    state.value = 'loading'
    if (wanted === undefined || wanted === '') return
    try {
      const item = await load(wanted)
      if (!isNewest()) return
      loaded.value = { id: wanted, item }
      state.value = 'ready'
    } catch {
      if (!isNewest()) return
      loaded.value = undefined
      state.value = 'failed'
    }
  }

  watch(() => toValue(id), reload, { immediate: true, flush: 'sync' })

  return { record: computed(() => loaded.value?.item), state, reload }
}
