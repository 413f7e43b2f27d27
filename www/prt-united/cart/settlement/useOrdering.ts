import { ref } from 'vue'
import { until } from '@vueuse/core'
import dayjs from 'dayjs'
import { toast } from '@mall/dialogs/toast'
import { isDraVikHost } from '@mall/host/ua'
import { useBackButton, useLeave } from '@mall/router/pageHooks'
import { closesOnBack } from '@shared/closesOnBack'
import { newest } from '@shared/newest'
import { recordName } from '@shared/recordName'
import { isUnanswered, useSubmit } from '@shared/useChange'
import { useHostDialog } from '@shared/useHostDialog'
import { useIsShown } from '@shared/useIsShown'
import type { Loading } from '@shared/useRecord'
import { goNative } from '../../frame/nativeApi'
import { openPurchaseOrders } from '../../frame/openPurchaseOrders'
import { cartWasOrdered } from '../shopping-cart/cart'
import { draVikCashier, getCashier, hasCashier } from './cashier'
import { type OrderStage, tellOfOrder } from './tellOfOrder'

interface Steps {
  /** Of what is ordered. */
  loading: Loading
  /** Orders the goods; gives the orders' numbers. */
  place: () => Promise<string[] | null | undefined>
  /** Else it is paid on delivery. */
  isPaidOnline: () => boolean
  /** Whether to do again what may have been done already. */
  askAgain: (step: '提交' | '支付') => Promise<boolean>
  isOlder?: boolean
}

/**
 * One order, however often the user taps: once it is placed, further taps only pay it. In the end the
 * host shows the shop's purchase orders in place of this page; whoever leaves earlier reads where the
 * order is.
 */
export function useOrdering({ loading, place, isPaidOnline, askAgain, isOlder }: Steps) {
  const isShown = useIsShown()
  const leave = useLeave()
  // Its own payment is younger than the older settlement.
  const paysInDraVik = !isOlder && isDraVikHost()

  const orderNos = ref<string[]>()
  /** None before there is an order, and once the user is done with it. */
  const stage = ref<OrderStage>()

  /** The user reads it first: from the page that was opened first, the whole web view closes. */
  async function tellAndLeave() {
    const left = stage.value
    stage.value = undefined
    if (left) await tellOfOrder(left)
    leave()
  }
  useBackButton(tellAndLeave)
  closesOnBack(() => stage.value, tellAndLeave)

  /** Whoever looks at the freight just now sees them when they come back. */
  async function showOrders() {
    await until(isShown).toBe(true)
    if (!stage.value) return
    stage.value = undefined
    if (paysInDraVik) {
      void goNative({ url: '/prt/purchase/list?index=2', closePage: true })
      return
    }
    void openPurchaseOrders()
    leave()
  }

  /** Times of delivery hold on the day on which they were told. */
  let loadedOn = dayjs()

  /** Shows what has changed, and says whether that went well. */
  async function lookAgain() {
    if (await loading.refresh()) return false
    loadedOn = dayjs()
    return true
  }

  // When nobody answers, the order may exist: the user decides whether to place it once more, here
  // and in every later settlement.
  const order = useSubmit(
    recordName('order'),
    async () => {
      if (!loadedOn.isSame(dayjs(), 'day')) {
        if (await lookAgain()) toast('配送时间已更新，请重新确认')
        return
      }
      stage.value = 'sending'
      const placed = await place().catch(async (failure: unknown) => {
        stage.value = undefined
        if (isUnanswered(failure)) cartWasOrdered()
        // Prices or stocks have changed: without the new ones every further attempt would be refused.
        else await lookAgain()
        throw failure
      })
      if (!placed?.length) {
        stage.value = undefined
        return void toast('订单提交失败')
      }
      orderNos.value = placed
      cartWasOrdered()
      if (!stage.value) return
      stage.value = 'unpaid'
      void pay()
    },
    { adds: 'order', askAgain: () => askAgain('提交') },
  )

  const begin = newest()
  const pay = useHostDialog(async () => {
    const isNewest = begin()
    stage.value ??= 'unpaid'
    if (!isPaidOnline()) {
      toast('下单成功！')
      return showOrders()
    }
    if (!hasCashier()) return tellAndLeave()
    const openCashier = await (paysInDraVik ? draVikCashier : getCashier)(orderNos.value!)
    if (!openCashier || !isNewest() || !stage.value || !isShown.value) return
    stage.value = 'paying'
    const isPaid = await openCashier()
    if (isPaid) await showOrders()
    // Of two cashiers the older one doesn't know whether the user has paid at the other.
    else if (isPaid === false && isNewest() && stage.value) stage.value = 'unpaid'
  })

  return {
    orderNos,
    isBusy: () => order.busy || pay.busy,
    async submit() {
      if (!orderNos.value) await order()
      else if (pay.busy) return
      else if (stage.value !== 'paying' || (await askAgain('支付'))) await pay()
    },
  }
}
