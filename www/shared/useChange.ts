import { type MaybeRefOrGetter, onScopeDispose, reactive, type Ref, ref, toValue, watch } from 'vue'
import { showToast } from 'vant'
import { isNavigationFailure } from 'vue-router'
import { confirmed } from './confirmed'
import type { RecordName } from './recordName'
import { useIsShown } from './useIsShown'
import type { Reloadable } from './useRecord'

/** What happens once the change is made: toast, way back, next question. */
export type GoOn = (() => unknown) | void

interface Viewer {
  record: MaybeRefOrGetter<RecordName>
  /** A form that is being filled in has none: it isn't loaded again under the user's hands. */
  loading?: Reloadable
  /** Since the user last looked at the page. */
  hasLoaded: Ref<boolean>
}

/** The records that are being changed, by whichever page. */
const changing = reactive(new Set<RecordName>())

/** Those whose last change got no answer, until the user has seen them loaded again. */
const doubtful = new Set<RecordName>()

/** What forms have added without the user's seeing it, and perhaps will again. */
const addedUnseen = new Map<string, Fate>()

/** How an attempt ended: without an answer, or well, after the user had left. */
export type Fate = 'unanswered' | 'made'

/** The buttons on living pages that change a record. */
const viewers = new Set<Viewer>()
const viewersOf = (record: RecordName) =>
  [...viewers].filter((viewer) => toValue(viewer.record) === record)

/** What living pages load again when somebody else has changed something. */
const bystanders = new Set<() => unknown>()
const tellBystanders = () => Promise.all([...bystanders].map((learn) => learn()))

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

const failedReads = new WeakSet<object>()

/** For what an action asks before it sends: a question that gets no answer has changed nothing. */
export const beforehand = <Answer>(asked: Promise<Answer>) =>
  asked.catch((failure: object) => {
    failedReads.add(failure)
    throw failure
  })

/** A server that couldn't be heard, or that gave up waiting for another: the change may be made. */
export const isUnanswered = (failure: unknown) =>
  [408, 502, 504, 600].includes(Number((failure as { status?: unknown } | undefined)?.status)) &&
  !failedReads.has(failure as object)

/** Whether the user has tapped away what `tellToLook` said last. */
let hasRead = true

/** Until it is tapped away. The toast is there already, without a network too. */
function tellToLook(fate: Fate) {
  hasRead = false
  showToast({
    message: `刚才提交的内容${fate === 'made' ? '已经' : '可能已经'}保存，请先查看，以免重复提交`,
    duration: 0,
    overlay: true,
    closeOnClick: true,
    closeOnClickOverlay: true,
    onClose: () => {
      hasRead = true
    },
  })
}

const askBeforeRepeating = (fate: Fate) =>
  confirmed({
    title: '仍要再次提交吗？',
    message:
      fate === 'made'
        ? '刚才的提交已经成功。请先查看，以免重复提交。'
        : '上次提交没有收到回复，内容可能已经保存。请先查看，以免重复提交。',
    confirmButtonText: '再次提交',
  })

/** For a change that leads to a page that can't be fetched. */
const stuckNotice = {
  title: '已保存',
  message: '下一页没有加载出来，请检查网络后重试。',
  confirmButtonText: '重试',
}

/** Quietly: a list keeps its rows and the user's place by itself. */
const lookAgain = ({ state, refresh, reload }: Reloadable) =>
  state && refresh ? refresh() : reload()

/** Whoever shows the record has to learn what became of it, and so has a list beside its button. */
function catchUp(record: RecordName, fate: Fate, quietly = false) {
  const concerned = viewersOf(record)
  const loads = new Set(concerned.map(({ loading }) => loading))
  return Promise.all([
    tellBystanders(),
    ...[...loads].map(async (loading) => {
      if (!loading) return tellToLook(fate)
      const failure = await ((quietly && loading.refresh) || loading.reload)()
      if (failure || loading.state === 'failed') return
      for (const viewer of concerned) if (viewer.loading === loading) viewer.hasLoaded.value = true
    }),
  ])
}

/**
 * The way to change a record that the page shows: a button calls what this gives, and is busy with it.
 *
 *     const [order, loading] = useRecord(() => id, getOrder)
 *     const cancel = useChange(
 *       () => recordName('order', id),
 *       async () => {
 *         if (!(await confirmed({ title: '确定作废该订单吗？' }))) return
 *         await cancelOrder(id)
 *         return toastThen('已作废', goBack)
 *       },
 *       loading,
 *     )
 *
 *     <vk-page :loading-lock="cancel.busy">
 *
 * - What the action gives back happens only while the user is still on the page.
 * - One change of a record at a time, on whichever page. A page that is left while its change hangs,
 *   and opened again, has to wait too.
 * - After a refusal the record is loaded again, quietly: it isn't what the page has shown.
 * - No answer isn't a no: when none comes, the record is loaded again before anything can be sent.
 *   Until the user has seen it loaded, on whichever page, the next attempt asks first.
 * - What the action asks before it sends goes through `beforehand`, and a question that follows it
 *   through `useConfirmed`.
 */
export const useChange = <Args extends unknown[]>(
  record: MaybeRefOrGetter<RecordName>,
  action: (...args: Args) => Promise<GoOn>,
  loading: Reloadable,
) => useAttempts(record, action, { shown: loading })

export interface SubmitOptions {
  /**
   * What a second sending would add once more, as far as it tells two of them apart: `'payment'`, a new
   * customer's phone. Without it the form only overwrites.
   */
  adds?: MaybeRefOrGetter<string | false | undefined>
  /** The load of the record that the form changes: the user has seen it once it is there. */
  loading?: Reloadable
  /** After a failed attempt, for what stands beside the typed values: the amount due. */
  refresh?: () => Promise<unknown>
  /** The action itself says that it went well: whoever has left has read it. */
  hasTold?: boolean
  /** Puts the question before a repetition in the form's own way. */
  askAgain?: (fate: Fate) => Promise<boolean>
}

/**
 * The way to send what the user has typed or picked. As `useChange`, but the form is never loaded again
 * by itself, and what becomes of the last attempt decides on the next tap:
 *
 * | the last attempt | the next tap |
 * |---|---|
 * | was refused | sends |
 * | got no answer | asks first. A form that only overwrites doesn't, once the record was seen loaded |
 * | was made, but the user had left or couldn't be led on | asks first, when it would add the same again |
 */
export const useSubmit = <Args extends unknown[]>(
  record: MaybeRefOrGetter<RecordName>,
  send: (...args: Args) => Promise<GoOn>,
  options: SubmitOptions = {},
) => useAttempts(record, send, { form: options })

function useAttempts<Args extends unknown[]>(
  record: MaybeRefOrGetter<RecordName>,
  action: (...args: Args) => Promise<GoOn>,
  { shown, form }: { shown?: Reloadable; form?: SubmitOptions },
) {
  const isShown = useIsShown()
  const hasLoaded = ref(false)
  const viewer: Viewer = { record, loading: shown, hasLoaded }
  // Nobody can have typed into a form that was locked as soon as it opened.
  if (form?.loading && changing.has(toValue(record))) {
    viewer.loading = { reload: form.loading.reload }
  }
  viewers.add(viewer)
  onScopeDispose(() => viewers.delete(viewer))
  watch(
    () => (shown ?? form?.loading)?.state,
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

  /** This form's last attempt, whatever has been typed since. */
  let lastAdded: string | undefined

  function addition(name: RecordName) {
    const adds = toValue(form?.adds)
    return adds ? `${name} ${adds}` : undefined
  }

  /** What may have been done already. */
  function doubtAbout(name: RecordName, added: string | undefined) {
    const known = [added, lastAdded].find((one) => one && addedUnseen.has(one))
    if (known) return { known, fate: addedUnseen.get(known)! }
    return !added && doubtful.has(name) ? { fate: 'unanswered' as const } : undefined
  }

  // What stands beside the form may have been read before that was booked.
  if (addedUnseen.has(addition(toValue(record)) ?? '')) void form?.refresh?.()

  async function follow(goOn: GoOn, added?: string): Promise<void> {
    const failure = await goOn?.()
    const isStuck = form && failure instanceof Error && !isNavigationFailure(failure)
    if (!isStuck) return void (added && addedUnseen.delete(added))
    if (added) addedUnseen.set((lastAdded = added), 'made')
    if (await confirmed(stuckNotice)) await follow(goOn, added)
  }

  async function run(...args: Args): Promise<void> {
    const name = toValue(record)
    if (changing.has(name)) return
    changing.add(name)
    const added = addition(name)
    viewer.loading = shown
    try {
      const doubt = doubtAbout(name, added)
      if (doubt) {
        if (!(await (form?.askAgain ?? askBeforeRepeating)(doubt.fate))) return
        if (doubt.known) addedUnseen.delete(doubt.known)
      }
      const goOn = await action(...args)
      if (goOn) doubtful.delete(name)
      if (isShown.value) return await follow(goOn, added)
      // An action that only opened another page has changed nothing, and gives nothing back.
      if (!goOn) return
      if (form?.hasTold) return void (await tellBystanders())
      if (added) addedUnseen.set(added, 'made')
      await catchUp(name, 'made')
    } catch (failure) {
      // Of a failed request the user has been told, and nothing follows.
      if (failure instanceof Error) throw failure
      const isLost = isUnanswered(failure)
      if (isLost) {
        doubtful.add(name)
        if (added) addedUnseen.set(added, 'unanswered')
        lastAdded = added
        for (const other of viewersOf(name)) other.hasLoaded.value = false
        if (form) tellToLook('unanswered')
        await catchUp(name, 'unanswered', !!form)
      } else if (shown) {
        // The page offers what isn't possible any more. The reason stays on the screen.
        void lookAgain(shown)
      }
      await form?.refresh?.()
      // Without a network, loads that failed meanwhile have covered it.
      if (form && isLost && !hasRead) tellToLook('unanswered')
    } finally {
      changing.delete(name)
    }
  }

  return Object.defineProperty(run, 'busy', {
    get: () => changing.has(toValue(record)),
  }) as typeof run & { readonly busy: boolean }
}
