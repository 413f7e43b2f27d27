/*
 * Sends the service a summary of the case as the chat opens: the goods numbered from 1, then the
 * order and case numbers, a line each. The chat goes by the case's number, not the order's.
 */
import { env } from '../frame/env'
import { openServiceChat } from '../frame/openServiceChat'
import { type CaseType, kindOf } from './kinds'

interface CaseInTalk {
  afterSalesNo: string
  orderNo: string
  /**
   * The title relies on `kinds` having an entry for every `CaseType`.
   */
  type: CaseType
  items: { productName?: string }[]
}

/** Opens the chat with the mall's service about an exchange or a reissue. */
export const openCaseChat = ({ afterSalesNo, orderNo, type, items }: CaseInTalk) =>
  openServiceChat({
    orderNo: afterSalesNo,
    title: `${kindOf(type)!.name}申请`,
    itemDesc: '',
    secondaryInfo: [
      ...items.map(({ productName }, index) => `${index + 1}、${productName}`),
      `订单号：${orderNo}`,
      `售后单号：${afterSalesNo}`,
    ].join('\n'),
    detailUrl: env.pageUrl('PayOutDetail', { afterNo: afterSalesNo }),
    isAutoShow: false,
    isAutoSend: true,
  })
