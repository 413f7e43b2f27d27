import { watch } from 'vue'
import { defineStore } from 'pinia'
import { useIsShown } from '@shared/useIsShown'
import { useRecord } from '@shared/useRecord'

/** A store, so that a sign-out leaves nothing behind. */
const useDrafts = defineStore('promotionDrafts', {
  state: () => ({ drafts: {} as Record<string, object> }),
})

/**
 * What is written on several pages: these find it by its kind and by what it is of.
 *
 *     const { draft, loading, end, drop } = useDraft('seckill', () => ({ id }), beginSeckill)
 *
 * Whichever of them is opened first begins it, also after a reload. Its form calls `end` once the change
 * is made, also when the user has left meanwhile: a page that still shows it begins another one. What was
 * begun with nothing waits until then. Anything else can be begun again, and goes when its form is left:
 * `drop` is for `useKeptPage`.
 */
export function useDraft<Task extends object, Draft extends object>(
  kind: string,
  task: () => Task,
  begin: (task: Task) => Promise<Draft | undefined>,
) {
  const store = useDrafts()
  const isShown = useIsShown()
  const name = () => `${kind} ${JSON.stringify(task())}`
  const waits = () => !Object.values(task()).some(Boolean)

  const [draft, loading] = useRecord(
    task,
    async (of) => (store.drafts[name()] as Draft | undefined) ?? begin(of),
  )
  // Not where it is loaded: whoever has left by then would find it next time, and not what is stored.
  watch(draft, (begun) => {
    if (begun) store.drafts[name()] = begun
  })
  const stop = watch(
    () => !!store.drafts[name()],
    (isThere) => !isThere && loading.reload(),
  )

  function end() {
    // The user is about to leave: an empty form would flash up.
    if (isShown.value) stop()
    delete store.drafts[name()]
  }
  return { draft, loading, end, drop: () => waits() || end() }
}
