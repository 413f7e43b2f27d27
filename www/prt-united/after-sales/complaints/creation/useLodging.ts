/*
 * Sends a complaint from the form's draft and then opens its detail page. `send` checks the goods,
 * gathers who complains and from which app, and creates the complaint; its result goes to the
 * second callback, which shows the success and any word on the return before leaving. Both are
 * handed to `useApplying`, keyed by the order or demand.
 */
import type { Ref } from 'vue'
import { promiseTimeout } from '@vueuse/core'
import { toast } from '@mall/dialogs/toast'
import { isDraVikHost, isOlvaneHost, isPrtHost } from '@mall/host/ua'
import { useLeave } from '@mall/router/pageHooks'
import { useMallStore } from '@mall/store'
import { useConfirmed } from '@shared/confirmed'
import { recordName } from '@shared/recordName'
import { useApplying } from '../../applications/useApplying'
import { currentActor } from '../../currentActor'
import type { OrderSets } from '../../goods-sets/goodsSets'
import type { Reason } from '../../reasons/reasons'
import type { ComplaintTarget } from '../api'
import { type ComplaintGoods, createComplaint } from './api'
import { complainedGoods } from './complainedGoods'

export const newDraft = () => ({
  reason: undefined as Reason | undefined,
  content: '',
  photos: [] as string[],
  /** The goods go back for their money. */
  sendsBack: false,
})

/**
 * A reason with a parent gives the parent as type and itself as the finer one: id 12 under 5
 * becomes type 5 and second type 12. Without a parent, 12 is the type and the second stays empty.
 */
export function typeOf(reason: Reason) {
  const { directoryId, directoryName, parentDirectoryId, parentDirectoryName } = reason
  return {
    complainType: parentDirectoryId || directoryId,
    complainTwoType: parentDirectoryId ? directoryId : '',
    complainTypeName: parentDirectoryName || directoryName,
    complainTwoTypeName: parentDirectoryName ? directoryName : '',
  }
}

/**
 * The first host that matches wins, so the order of the checks matters if more than one can hold.
 */
function source() {
  if (isOlvaneHost()) return 'h5-olvane'
  if (isDraVikHost()) return 'h5-dravik'
  return isPrtHost() ? 'h5-prtapp' : 'dravik'
}

/**
 * Called at sending time, so it reads the user from the store as it is then. Absent fields become
 * null.
 */
function sender() {
  const { accountId = null, technicianName = null } = useMallStore().userInfo
  return { operateId: accountId, operateName: technicianName }
}

/** Lodges a complaint, whose detail then takes the form's place. */
export function useLodging(
  target: ComplaintTarget,
  draft: ReturnType<typeof newDraft>,
  /** Whether the complaint has to name goods. */
  mustNameGoods: () => Promise<boolean>,
  /** Where they are chosen. */
  order: Ref<OrderSets<ComplaintGoods> | undefined>,
) {
  const { targetBillType, complainTargetNo } = target
  const isOfOrder = targetBillType === 'order'
  const ask = useConfirmed()
  const leave = useLeave()

  async function send() {
    // Awaited before `order` is read, so the goods are those chosen at that point.
    const namesGoods = await mustNameGoods()
    const goods = namesGoods && order.value ? complainedGoods(order.value) : []
    // Also stops here when the order hasn't loaded, since the goods are then an empty list.
    // Nothing has been sent yet.
    if (namesGoods && !goods.length) {
      toast('请选择投诉商品！')
      return undefined
    }
    // The wish to send goods back counts only where goods are named; a tick left over from another
    // type of complaint is ignored.
    const sendsBack = namesGoods && draft.sendsBack
    const { name, phone } = await currentActor()
    // A reason must have been chosen by now: `typeOf` takes it apart and would throw on undefined.
    const { data: id, message } = await createComplaint({
      ...target,
      ...typeOf(draft.reason!),
      complainContent: draft.content,
      complainImage: draft.photos,
      complainProductItemInfoList: goods,
      autoCreateAfterSales: sendsBack ? 1 : 0,
      ...(sendsBack ? sender() : { operateId: null, operateName: null }),
      complainSource: source(),
      complainantName: name,
      complainantPhone: phone,
      createdName: name,
    })
    // The backend's message is passed on only for a return; for a plain complaint it is dropped.
    return { id, notice: sendsBack ? message : undefined }
  }

  return useApplying(
    recordName(isOfOrder ? 'order' : 'demand', complainTargetNo),
    { adds: 'complaint' },
    send,
    async ({ id, notice }) => {
      toast('投诉提交成功', { type: 'success' })
      // Leaves the success toast on screen for two seconds before a dialog or the next page
      // follows.
      await promiseTimeout(2000)
      if (notice) {
        await ask({
          title: '提示',
          message: notice,
          confirmButtonText: '确认',
          showCancelButton: false,
        })
      }
      // Comes last, after the notice has been answered, so that the user doesn't lose it to the
      // page change.
      leave({
        path: '/ComplaintDetail',
        query: { [isOfOrder ? 'orderNo' : 'inquiryNo']: complainTargetNo, id },
      })
    },
  )
}
