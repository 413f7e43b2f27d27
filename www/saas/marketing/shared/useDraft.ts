import { watch } from 'vue'
import { useIsShown } from '@shared/useIsShown'
import { useRecord } from '@shared/useRecord'

/**
 * What is written on several pages: they find it in a store, by what it is of.
 *
 *     const { draft, loading, end } = useDraft(useSeckillStore(), () => ({ id }), beginSeckill)
 *
 * Whichever of them is opened first begins it, also after a reload. It stays until its form calls
 * `end`: once it is saved, also when the user has left meanwhile, or, for an edit, when it is left
 * (`onDrop` of `useKeptPage`). A page that still shows it begins another one.
 */
export function useDraft<Task extends object, Draft extends object>(
  store: { drafts: Record<string, Draft> },
  task: () => Task,
  begin: (task: Task) => Promise<Draft | undefined>,
) {
  const isShown = useIsShown()
  const name = () => JSON.stringify(task())
  const [draft, loading] = useRecord(task, async (of) => store.drafts[name()] ?? begin(of))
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
  return { draft, loading, end }
}
