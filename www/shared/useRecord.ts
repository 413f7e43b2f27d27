import { computed, type MaybeRefOrGetter, reactive, type Ref, ref, toValue, watch } from 'vue'
import { newest } from './newest'

export type LoadState = 'loading' | 'ready' | 'failed'

/** How a record's load goes. */
export interface Loading {
  state: LoadState
  reload: () => Promise<void>
}

/**
 * The record that the page's address names, and how its load goes:
 *
 *     const [order, loading] = useRecord(() => id, getOrder)
 *
 * While another record is on its way, or after a failed load, there is none: a page never shows,
 * or acts on, the record seen before. An answer without a record is a failure too. The record is
 * reactive: a form may write into it.
 * `key` is an id, or several by name; without one no request goes out.
 */
export function useRecord<Key extends string | number | object, Item>(
  key: MaybeRefOrGetter<Key | undefined>,
  load: (key: Key) => Promise<Item>,
): [record: Ref<NonNullable<Item> | undefined>, loading: Loading] {
  const begin = newest()
  const name = computed(() => JSON.stringify(toValue(key)))
  const loaded = ref() as Ref<{ name: string; item: NonNullable<Item> } | undefined>
  const loading = reactive<Loading>({ state: 'loading', reload })

  async function reload() {
    const isNewest = begin()
    const wanted = toValue(key)
    const wantedName = name.value
    loading.state = 'loading'
    if (wanted === undefined || wanted === '') return
    const item = await load(wanted).catch(() => undefined)
    if (!isNewest()) return
    loaded.value = item == null ? undefined : { name: wantedName, item }
    loading.state = loaded.value ? 'ready' : 'failed'
  }

  watch(name, reload, { immediate: true })

  const record = computed(() => {
    const { name: ofWhat, item } = loaded.value ?? {}
    return ofWhat === name.value ? item : undefined
  })
  return [record, loading]
}
