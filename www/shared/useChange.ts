import { type MaybeRefOrGetter, onScopeDispose, reactive, toValue } from 'vue'
import { showToast } from 'vant'
import { useIsShown } from './useIsShown'
import type { Reloadable } from './useRecord'

/** What happens once the change is made: toast, way back, next question. */
type GoOn = (() => unknown) | void

interface Viewer {
  record: MaybeRefOrGetter<string>
  loading?: Reloadable
}

/** The records that are being changed, by whichever page. */
const changing = reactive(new Set<string>())

/** The buttons on living pages that change a record. */
const viewers = new Set<Viewer>()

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

/** Whoever shows the record has to learn what became of it. */
function catchUp(record: string) {
  const shown = [...viewers].filter((viewer) => toValue(viewer.record) === record)
  if (!shown.length) return Promise.all([...bystanders].map((learn) => learn()))
  const loads = new Set(shown.map(({ loading }) => loading))
  return Promise.all(
    [...loads].map((loading) => (loading ? loading.reload() : tellThatItMayBeSaved())),
  )
}

/**
 * The way to change a record: a button calls what this gives, and is busy with it.
 *
 *     const [order, loading] = useRecord(() => id, getOrder)
 *     const cancel = useChange(
 *       () => `order/${id}`,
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
 * - One change of a record at a time: `record` names it, by one name on all pages (`order/12`,
 *   `supplier/new`). A page that is left while its change hangs, and opened again, has to wait too.
 * - No answer isn't a no: when none comes, the record is loaded again before anything can be sent.
 *   Without `loading` the user is told that it may have been saved.
 */
export function useChange<Args extends unknown[]>(
  record: MaybeRefOrGetter<string>,
  action: (...args: Args) => Promise<GoOn>,
  loading?: Reloadable,
) {
  const isShown = useIsShown()
  const viewer = { record, loading }
  viewers.add(viewer)
  onScopeDispose(() => viewers.delete(viewer))

  async function run(...args: Args): Promise<void> {
    const name = toValue(record)
    if (changing.has(name)) return
    changing.add(name)
    try {
      const goOn = await action(...args)
      if (isShown.value) await goOn?.()
      // An action that only opened another page has changed nothing, and gives nothing back.
      else if (goOn) await catchUp(name)
    } catch (failure) {
      // Of a failed request the user has been told, and nothing follows.
      if (failure instanceof Error) throw failure
      if (!isUnanswered(failure)) return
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
