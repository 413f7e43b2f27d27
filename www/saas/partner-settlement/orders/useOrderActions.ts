/*
 * Builds what can be done with one platform order and runs it through `useActions`, on the order's
 * record and its `loading`. Dispatching and taking photos wait for `isBound`; installing, with or
 * without payment, goes through `mayInstall`, which looks for missing steps before it binds. Two
 * actions may stop halfway: `sign` can just fill `parcels`, and the `pay` action only sets
 * `isPaying`, which leaves the payment itself to the returned `pay` of `payInHost`. Both ways to
 * install end in `batchInstallOrder`, and a reload after an installation waits a moment first.
 */
import { ref } from 'vue'
import { showFailToast, showSuccessToast, showToast } from 'vant'
import { useConfirmed } from '@shared/confirmed'
import { confirmThenSend } from '@shared/confirmThenSend'
import { recordName } from '@shared/recordName'
import { toastThen } from '@shared/toastThen'
import { useActions } from '@shared/useActions'
import { beforehand } from '@shared/useChange'
import type { useRecord } from '@shared/useRecord'
import { core } from '@saas/frame/core'
import { payInHost } from '@saas/frame/host/payInHost'
import { delay } from '@saas/frame/utils/commonUtils'
import { addConstruct } from '@saas/orders/construction/api'
import { useArriveBind } from '@saas/partner-reception/arrivals/useArriveBind'
import { batchInstallOrder, getOrderPayStatus, orderPay } from '../payment/platformOrder'
import { getDispatchState, queryDeliveryCode, signOrderByOrderID } from './api'
import { type PlatformOrder, servicesOf } from './order'
import { missingForInstall } from './states'

/** All that the shop can do with an order of the platform. */
export function useOrderActions(
  orderId: string,
  [order, loading]: ReturnType<typeof useRecord<string, PlatformOrder | null>>,
) {
  const record = recordName('order', orderId)
  const { bindStoreRecord } = useArriveBind(loading.reload)
  const ask = useConfirmed()
  const isPaying = ref(false)
  /** The numbers of the parcels that the user is about to sign for. */
  const parcels = ref<string[]>([])

  // The actions stop when this resolves to something falsy, so it has to be awaited before any
  // request or navigation that relies on the binding. `label` is the word for the action that is
  // waiting.
  const isBound = ({ orderCar, orderBindReceive }: PlatformOrder, label: string) =>
    bindStoreRecord(
      {
        orderId,
        type: 'plate',
        recId: orderBindReceive.recId,
        userTel: orderCar.buyerTel,
        carPlate: orderCar.plateNumber,
      },
      label,
    )

  async function mayInstall(current: PlatformOrder, label: string) {
    // A status already on the order is used as it stands, even 0, since `??` asks
    // `getDispatchState` only for null or undefined.
    const dispatched = current.dispatchStatusVal ?? (await beforehand(getDispatchState(current)))
    const missing = missingForInstall(current, dispatched)
    // Binding comes after the check, so an order that lacks something gets a toast and no binding
    // is begun for it.
    if (!missing) return isBound(current, label)
    showToast(missing)
    return false
  }

  /** The platform shows only after a moment that an order has been installed. */
  async function reloadLater() {
    await delay(2000)
    await loading.reload()
  }

  const pay = payInHost({
    record,
    loading,
    start: orderPay,
    query: getOrderPayStatus,
    async onPaid() {
      // A refusal comes back as an answer and gets its toast, while an exception skips both
      // toasts. `finally` reloads in either case and then lets the exception go on.
      try {
        const answer = await batchInstallOrder([orderId])
        if (answer?.success) showSuccessToast('安装成功！')
        else showFailToast(answer?.message || '安装失败')
      } finally {
        // Installed or not, it is paid.
        await reloadLater()
      }
    },
  })

  const act = useActions(record, [order, loading], {
    async sign() {
      // Without `?? {}` an empty answer would throw here; with it, the order counts as one without
      // a list of parcels.
      const { notSigned } = (await beforehand(queryDeliveryCode(orderId))) ?? {}
      // With parcels left to sign for, nothing is sent from here: `['A', 'A', 'B']` puts `['A',
      // 'B']` into `parcels`. Otherwise the order is signed for as a whole, by its id.
      if (notSigned?.length) {
        // Several deliveries may have come in one parcel.
        parcels.value = [...new Set(notSigned)]
        return undefined
      }
      return confirmThenSend({
        ask,
        question: '确定收货吗？',
        send: () => signOrderByOrderID(orderId),
        toast: '订单签收成功!',
        goOn: loading.reload,
      })
    },
    async dispatch(current) {
      if (!(await isBound(current, '派工'))) return undefined
      const { orderNo, orderCar } = current
      const { serviceOrderId, serviceWorkNo } = await addConstruct({
        orderId,
        orderNo,
        customerName: orderCar.buyerName,
        customerPhoneNumber: orderCar.buyerTel,
        licensePlateNo: orderCar.plateNumber,
        orderItems: servicesOf(current).map(({ skuId, name }) => ({ pid: skuId, name })),
      })
      // The navigation is handed back as a function and not run here, so `useActions` decides when
      // it happens.
      return () =>
        core.router.push({
          name: 'dispathTransfer',
          params: { type: 'construction', id: serviceOrderId },
          query: { operate: 'self', cId: serviceWorkNo },
        })
    },
    async pay(current) {
      // No money moves yet. If the order may not be installed, `isPaying` keeps its value.
      if (await mayInstall(current, '付款安装')) isPaying.value = true
    },
    async install(current) {
      // The checks come before the question, so nobody confirms an installation that is then
      // stopped by a missing step.
      if (!(await mayInstall(current, '安装'))) return undefined
      if (!(await ask({ title: '是否确认安装订单' }))) return undefined
      const answer = await batchInstallOrder([orderId])
      // Without `success` the order isn't reloaded, and the platform's own message is preferred to
      // the general one.
      if (!answer?.success) return () => showFailToast(answer?.message || '安装失败')
      return toastThen('安装成功！', reloadLater)
    },
    async shoot(current) {
      if (!(await isBound(current, '拍照'))) return undefined
      return () => core.router.push({ name: 'constructionShooting', query: { orderId } })
    },
    reconcile: ({ orderNo }) =>
      core.router.push({ name: 'reconciliationDetail', params: { orderNo } }),
    statement: ({ orderNo }) => core.router.push({ name: 'settlementDetail', params: { orderNo } }),
  })

  return { act, pay, isPaying, parcels }
}
