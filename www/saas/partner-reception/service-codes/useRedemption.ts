import { type MaybeRefOrGetter, toValue, watch } from 'vue'
import { showFailToast } from 'vant'
import { confirmed } from '@shared/confirmed'
import { recordName } from '@shared/recordName'
import { isUnanswered, useChange } from '@shared/useChange'
import type { useRecord } from '@shared/useRecord'
import { core } from '@saas/frame/core'
import { leaveFor } from '@saas/frame/router/goBack'
import type { Id } from '@saas/frame/types'
import { type CodeInChannel, type ServiceCodeInfo, verifyServiceCode } from './api'

type Worth = Pick<ServiceCodeInfo, 'status' | 'num'>

/** What codes were worth when their redemption got no answer. The user may have left meanwhile. */
const inDoubt = new Map<string, Worth>()

/** Redeems the code that the page shows, and goes on to its order. */
export function useRedemption(
  serviceCode: MaybeRefOrGetter<string | undefined>,
  [info, loading]: ReturnType<typeof useRecord<CodeInChannel, ServiceCodeInfo | null>>,
) {
  /** The order that is installed by now, should its page have to be fetched once more. */
  let installed: Id | undefined
  const openOrder = () =>
    core.router.replace({ name: 'zelvoOrderDetail', params: { orderId: installed } })

  const redeem = useChange(
    () => recordName('serviceCode', toValue(serviceCode)),
    async () => {
      if (installed !== undefined) return openOrder
      const { status, num, ...code } = info.value!
      const answer = await verifyServiceCode(code).catch((failure: unknown) => {
        if (isUnanswered(failure)) inDoubt.set(code.serviceCode, { status, num })
        throw failure
      })
      const message = answer?.dialogModel?.message
      if (!answer?.result) return () => showFailToast(message || '核销失败')
      installed = answer.orderId
      return async () => {
        await confirmed({ title: message || '核销成功，订单已安装', showCancelButton: false })
        return openOrder()
      }
    },
    loading,
  )

  // After a lost answer the code is loaded again: only one that is worth as much as before may be
  // sent a second time.
  watch(info, async (now) => {
    const before = now && inDoubt.get(now.serviceCode)
    if (!before) return
    inDoubt.delete(now.serviceCode)
    if (now.status === before.status && now.num === before.num) {
      const title = '当前网络不好，请尝试重新核销'
      if (await confirmed({ title, confirmButtonText: '再次尝试' })) await redeem()
    } else {
      const seeRecords = await confirmed({
        title: '该服务码可能已核销',
        message: '上次提交没有收到回复，请在“验码记录”中查看',
        confirmButtonText: '验码记录',
      })
      if (seeRecords) await leaveFor({ name: 'verification' })
    }
  })

  return redeem
}
