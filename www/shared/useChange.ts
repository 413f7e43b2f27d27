import { type MaybeRefOrGetter, onScopeDispose, reactive, type Ref, ref, toValue, watch } from 'vue'
import { showToast } from 'vant'
import { confirmed } from './confirmed'
import type { RecordName } from './recordName'
import { useIsShown } from './useIsShown'
import type { Reloadable } from './useRecord'

/** What happens once the change is made: toast, way back, next question. */
type GoOn = (() => unknown) | void

interface Viewer {
  record: MaybeRefOrGetter<RecordName>
  loading?: Reloadable
  /** Since the user last looked at the page. */
  hasLoaded: Ref<boolean>
}

/** The records that are being changed, by whichever page. */
const changing = reactive(new Set<RecordName>())

/** Those whose last change got no answer, until the user has seen them loaded again. */
const doubtful = new Set<RecordName>()

/** The buttons on living pages that change a record. */
const viewers = new Set<Viewer>()
const viewersOf = (record: RecordName) =>
  [...viewers].filter((viewer) => toValue(viewer.record) === record)

/** What living pages load again when somebody else has changed something. */
const bystanders = new Set<() => unknown>()

/**
 * Tells a page of changes that were made after the user had left for it. Lists do this by themselves:
 * a saved order that isn't on them would be typed in again.
 */
export function useLateChanges(reload: () => unknown) {
  const isShown = useIsShown()
  const learn = () => isShown.value && reload()
  bystanders.add(learn)
  onScopeDispose(() => bystanders.delete(learn))
}

/** A server that couldn't be heard, or that gave up waiting for another: the change may be made. */
export const isUnanswered = (failure: unknown) =>
  [408, 502, 504, 600].includes(Number((failure as { status?: unknown } | undefined)?.status))

/** Until it is tapped away. The toast is there already, without a network too. */
const tellThatItMayBeSaved = () =>
  void showToast({
    message: '刚才提交的内容可能已经保存，请先查看，以免重复提交',
    duration: 0,
    overlay: true,
    closeOnClick: true,
    closeOnClickOverlay: true,
  })

const askBeforeRepeating = () =>
  confirmed({
    title: '仍要再次提交吗？',
    message: '上次提交没有收到回复，内容可能已经保存。请先查看，以免重复提交。',
    confirmButtonText: '再次提交',
  })

/** Whoever shows the record has to learn what became of it, and so has a list beside its button. */
function catchUp(record: RecordName) {
  const concerned = viewersOf(record)
  const loads = new Set(concerned.map(({ loading }) => loading))
  return Promise.all([
    ...[...bystanders].map((learn) => learn()),
    ...[...loads].map(async (loading) => {
      if (!loading) return tellThatItMayBeSaved()
      const failure = await loading.reload()
      if (failure || loading.state === 'failed') return
      for (const viewer of concerned) if (viewer.loading === loading) viewer.hasLoaded.value = true
    }),
  ])
}

/**
 * The way to change a record: a button calls what this gives, and is busy with it.
 *
 *     const [order, loading] = useRecord(() => id, getOrder)
 *     const cancel = useChange(
 *       () => recordName('order', id),
 *       async () => {
 *         if (!(await confirmed({ title: '确定作废该订单吗？' }))) return
 *         await cancelOrder(id)
 *         return () => {
 *           showSuccessToast('已作废')
 *           goBack()
 *         }
 *       },
 *       loading,
 *     )
 *
 *     <vk-page :loading-lock="cancel.busy">
 *
 * - What the action gives back happens only while the user is still on the page.
 * - One change of a record at a time, on whichever page. A page that is left while its change hangs,
 *   and opened again, has to wait too.
 * - No answer isn't a no: when none comes, the record is loaded again before anything can be sent.
 *   Without `loading` the user is told that it may have been saved. Until they have seen it loaded
 *   again, on whichever page, the next attempt asks first (`askAgain`), also after the page was left.
 */
export function useChange<Args extends unknown[]>(
  record: MaybeRefOrGetter<RecordName>,
  action: (...args: Args) => Promise<GoOn>,
  loading?: Reloadable,
  askAgain: () => Promise<boolean> = askBeforeRepeating,
) {
  const isShown = useIsShown()
  const hasLoaded = ref(false)
  const viewer = { record, loading, hasLoaded }
  viewers.add(viewer)
  onScopeDispose(() => viewers.delete(viewer))
  watch(
    () => loading?.state,
    (state) => {
      if (state === 'ready') hasLoaded.value = true
    },
  )
  // A page under a form loads unseen.
  watch(
    () => isShown.value && hasLoaded.value,
    (isSeen) => {
      if (!isSeen) return
      doubtful.delete(toValue(record))
      hasLoaded.value = false
    },
    { flush: 'sync' },
  )

  async function run(...args: Args): Promise<void> {
    const name = toValue(record)
    if (changing.has(name)) return
    changing.add(name)
    try {
      if (doubtful.has(name) && !(await askAgain())) return
      const goOn = await action(...args)
      if (goOn) doubtful.delete(name)
      if (isShown.value) await goOn?.()
      // An action that only opened another page has changed nothing, and gives nothing back.
      else if (goOn) await catchUp(name)
    } catch (failure) {
      // Of a failed request the user has been told, and nothing follows.
      if (failure instanceof Error) throw failure
      if (!isUnanswered(failure)) return
      doubtful.add(name)
      for (const other of viewersOf(name)) other.hasLoaded.value = false
      if (!loading) tellThatItMayBeSaved()
      await catchUp(name)
    } finally {
      changing.delete(name)
    }
  }

  return Object.defineProperty(run, 'busy', {
    get: () => changing.has(toValue(record)),
  }) as typeof run & { readonly busy: boolean }
}
