import { computed, type MaybeRefOrGetter, reactive, type Ref, ref, toValue, watch } from 'vue'
import { newest } from './newest'
import { onUserBack } from './onUserBack'

export type LoadState = 'loading' | 'ready' | 'failed'

/** A record or a list that can be loaded again. Resolves with the failure, if there was one. */
export interface Reloadable {
  state?: LoadState
  reload: () => Promise<unknown>
  /** Behind the page. */
  refresh?: () => Promise<unknown>
}

/** How a record's load goes. */
export interface Loading extends Reloadable {
  state: LoadState
  /** Why the backend has refused it, in its own words. */
  refusal?: string
  /** The page wasn't told which record: to load again can't help. */
  isUnnamed?: boolean
  /** Loads the record again. When that fails there is none: nobody acts on what may be old. */
  reload: () => Promise<unknown>
  /** Loads it again behind the page. When that fails, the record stays on the screen. */
  refresh: () => Promise<unknown>
}

/** Servers and hosts answer with status 200, or none, when they refuse. */
function refusalIn(failure: unknown) {
  const answer = (failure ?? {}) as { status?: number; message?: string; msg?: string }
  const { status = 200, message, msg } = answer
  return status === 200 ? message || msg : undefined
}

/**
 * The record that the page's address names, and how its load goes:
 *
 *     const [order, loading] = useRecord(() => id, getOrder)
 *
 * While another record is on its way, or after a failed load, there is none: a page never shows,
 * or acts on, the record seen before. An answer without a record is a failure too. The record is
 * reactive: a form may write into it.
 * `key` is an id, or several by name. Without one the load fails; `null` is a key that is yet to come.
 */
export function useRecord<Key extends string | number | object, Item>(
  key: MaybeRefOrGetter<Key | null | undefined>,
  load: (key: Key) => Promise<Item>,
): [record: Ref<NonNullable<Item> | undefined>, loading: Loading] {
  const begin = newest()
  const name = computed(() => JSON.stringify(toValue(key)))
  const loaded = ref() as Ref<{ name: string; item: NonNullable<Item> } | undefined>
  const record = computed(() => {
    const { name: ofWhat, item } = loaded.value ?? {}
    return ofWhat === name.value ? item : undefined
  })
  const loading: Loading = reactive({
    state: 'loading',
    reload: () => ask(false),
    refresh: () => ask(loading.state === 'ready'),
  })

  async function ask(isQuiet: boolean) {
    const isNewest = begin()
    const wanted = toValue(key)
    const wantedName = name.value
    if (!isQuiet) loading.state = 'loading'
    if (wanted === null) return undefined
    const isUnnamed = wanted === undefined || wanted === ''
    const { item, failure } = isUnnamed ? {} : await find(wanted)
    if (!isNewest()) return undefined
    if (isQuiet && item == null) return failure
    loaded.value = item == null ? undefined : { name: wantedName, item }
    Object.assign(loading, {
      state: loaded.value ? 'ready' : 'failed',
      refusal: refusalIn(failure),
      isUnnamed,
    })
    return failure
  }

  async function find(wanted: Key): Promise<{ item?: Item; failure?: unknown }> {
    try {
      const item = await load(wanted)
      return item == null ? { failure: {} } : { item }
    } catch (failure) {
      // Of a failed request the user has been told; a fault of the program goes where all others go.
      if (!(failure instanceof Error)) return { failure }
      void Promise.reject(failure)
      return { failure: {} }
    }
  }

  watch(name, loading.reload, { immediate: true })
  onUserBack(() => loading.state === 'failed' && !loading.isUnnamed && loading.reload())
  return [record, loading]
}
