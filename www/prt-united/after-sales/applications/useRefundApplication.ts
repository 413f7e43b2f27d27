import { computed, reactive, type Ref } from 'vue'
import { toast } from '@mall/dialogs/toast'
import { price } from '@mall/filters'
import { useLeave } from '@mall/router/pageHooks'
import { confirmed } from '@shared/confirmed'
import { recordName } from '@shared/recordName'
import { priceOf } from '../goods-sets/goodsSets'
import { type Reason, reasonNames } from '../reasons/reasons'
import { apply, hostOperator, type Refundable } from './api'
import { chosenItems } from './applyItems'
import type { kinds } from './kinds'
import { useApplying } from './useApplying'
import { withGifts } from './withGifts'

/** What the shop fills in to get money back, or other goods, and how it is sent. */
export function useRefundApplication(
  orderNo: string,
  type: NonNullable<(typeof kinds)[string]>['type'] | undefined,
  order: Ref<Refundable | undefined>,
) {
  const leave = useLeave()
  const draft = reactive({
    reason: undefined as Reason | undefined,
    remark: '',
    photos: [] as string[],
    noPhysicalItem: false,
  })

  const items = computed(() => (order.value ? chosenItems(order.value) : []))

  function refundOf({ sets, mostRefund, freightRefund }: Refundable) {
    return type === 'Freight' ? freightRefund : price(Math.min(priceOf(sets), mostRefund))
  }

  async function itemsToSend(chosenFrom: Refundable) {
    if (type === 'Freight') return []
    if (!items.value.length) {
      toast('请选择商品数量')
      return undefined
    }
    const { splitsOrder, gifts } = chosenFrom
    const mayLoseGifts = type === 'ReturnRefund' && !splitsOrder && gifts.length
    return mayLoseGifts ? withGifts(orderNo, chosenFrom, items.value) : items.value
  }

  async function send() {
    const refundable = order.value!
    const applyItemList = await itemsToSend(refundable)
    if (!applyItemList) return undefined
    const operator = await hostOperator()
    if (!operator) {
      toast('系统异常，请稍后再试')
      return undefined
    }
    return apply({
      afterSalesType: type!,
      applyItemList,
      applyPrice: refundOf(refundable),
      applyRemark: draft.remark,
      orderNo,
      urlList: draft.photos,
      ...reasonNames(draft.reason!),
      noPhysicalItem: draft.noPhysicalItem,
      ...operator,
    })
  }

  const submit = useApplying(
    () => recordName('order', orderNo),
    send,
    async ({ message, data: afterNo }) => {
      await confirmed({
        title: '申请售后提示',
        message,
        confirmButtonText: '确定',
        showCancelButton: false,
      })
      leave({ path: '/PayOutDetail', query: { afterNo } })
    },
  )

  /** In yuan; nothing while no goods are chosen. */
  const refund = computed(() => items.value.length && order.value && refundOf(order.value))

  return { draft, refund, submit }
}
