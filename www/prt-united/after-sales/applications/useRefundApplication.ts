import { computed, reactive, type Ref } from 'vue'
import { toast } from '@mall/dialogs/toast'
import { price } from '@mall/filters'
import { useLeave } from '@mall/router/pageHooks'
import { useConfirmed } from '@shared/confirmed'
import { recordName } from '@shared/recordName'
import type { Loading } from '@shared/useRecord'
import { chosenIn, priceOf } from '../goods-sets/goodsSets'
import type { CaseType } from '../kinds'
import { type Reason, reasonNames } from '../reasons/reasons'
import { apply, hostOperator, type Refundable } from './api'
import { chosenItems } from './applyItems'
import { useApplying } from './useApplying'
import { withGifts } from './withGifts'

/** What the shop fills in to get money back, or other goods, and how it is sent. */
export function useRefundApplication(
  orderNo: string,
  type: CaseType | undefined,
  [order, loading]: [Ref<Refundable | undefined>, Loading],
) {
  const leave = useLeave()
  const ask = useConfirmed()
  const draft = reactive({
    reason: undefined as Reason | undefined,
    remark: '',
    photos: [] as string[],
    noPhysicalItem: false,
  })

  const items = computed(() => (order.value ? chosenItems(order.value) : []))

  /** In yuan; nothing while no goods are chosen. Gifts alone bring no money back. */
  const refund = computed(() => {
    if (!order.value) return undefined
    const { sets, mostRefund, freightRefund } = order.value
    if (type === 'Freight') return freightRefund
    return chosenIn(sets).length ? price(Math.min(priceOf(sets), mostRefund)) : undefined
  })

  async function itemsToSend(chosenFrom: Refundable) {
    if (type === 'Freight') return []
    if (!items.value.length) {
      toast('请选择商品数量')
      return undefined
    }
    if (!refund.value) {
      toast('请输入正确的退款金额')
      return undefined
    }
    const { splitsOrder, gifts } = chosenFrom
    const mayLoseGifts = type === 'ReturnRefund' && !splitsOrder && gifts.length
    return mayLoseGifts ? withGifts(orderNo, chosenFrom, items.value, ask) : items.value
  }

  async function send() {
    const applyItemList = await itemsToSend(order.value!)
    if (!applyItemList) return undefined
    const operator = await hostOperator()
    if (!operator) {
      toast('系统异常，请稍后再试')
      return undefined
    }
    return apply({
      afterSalesType: type!,
      applyItemList,
      applyPrice: refund.value!,
      applyRemark: draft.remark,
      orderNo,
      urlList: draft.photos,
      ...reasonNames(draft.reason!),
      noPhysicalItem: draft.noPhysicalItem,
      ...operator,
    })
  }

  const submit = useApplying(
    recordName('order', orderNo),
    { adds: type!, loading },
    send,
    async ({ message, data: afterNo }) => {
      await ask({
        title: '申请售后提示',
        message,
        confirmButtonText: '确定',
        showCancelButton: false,
      })
      leave({ path: '/PayOutDetail', query: { afterNo } })
    },
  )

  return { draft, refund, submit }
}
