/*
 * Gives each case action its handler, working on the case that is shown. Most of them just open
 * another page with the case's or order's number in the query; withdrawing asks first, cancels
 * through the backend and then reloads the case.
 */
import type { Ref } from 'vue'
import { toast } from '@mall/dialogs/toast'
import { locate } from '@mall/locate'
import { confirmed } from '@shared/confirmed'
import { recordName } from '@shared/recordName'
import { useActions } from '@shared/useActions'
import type { Loading } from '@shared/useRecord'
import { openCaseChat } from '../../openCaseChat'
import { type AfterSalesCase, cancelCase } from '../api'
import type { CaseAction } from './caseActions'

export function useCaseActions([shown, loading]: [Ref<AfterSalesCase | undefined>, Loading]) {
  // Both ways of continuing open the same page by order number, and `PayType` alone tells them
  // apart: 2 for goods, 4 for freight.
  const apply = (orderNo: string, PayType: number) =>
    locate({ path: '/PayOutApply', query: { orderNo, PayType } })

  return useActions<AfterSalesCase, CaseAction>(
    () => recordName('afterSalesCase', shown.value?.afterSalesNo),
    [shown, loading],
    {
      // This page and the next take the number as `afterNo`, while the picture upload takes it as
      // `afterSalesNo`.
      fillLogistics: ({ afterSalesNo: afterNo }) =>
        locate({ path: '/PayOutAddress', query: { afterNo } }),
      sendBack: ({ afterSalesNo: afterNo }) =>
        locate({ path: '/PayOutDelivery', query: { afterNo } }),
      addPictures: ({ afterSalesNo }) =>
        locate({ path: '/MoreImgUpload', query: { afterSalesNo, type: 'aftersales' } }),
      returnGoods: ({ orderNo }) => apply(orderNo, 2),
      returnFreight: ({ orderNo }) => apply(orderNo, 4),
      askService: openCaseChat,

      // Resolves to undefined when the user declines, and otherwise to a function for what follows
      // the success. If `cancelCase` fails, that function is never returned, so there is neither a
      // success toast nor a reload.
      async withdraw({ afterSalesNo }) {
        const isSure = await confirmed({
          title: '确定撤销售后申请',
          message: '撤销后本次售后服务将直接关闭',
          confirmButtonText: '确认',
        })
        if (!isSure) return undefined
        const { message } = await cancelCase(afterSalesNo)
        return () => {
          toast(message || '撤销成功', { duration: 3000 })
          return loading.reload()
        }
      },
    },
  )
}
