import type { ConfirmProduct, OrderConfirmInfo } from '../../cart/settlement/delivery/api'
import { deliveryDetailOf, type OrderGroup } from '../../cart/settlement/delivery/useOrderGroups'
import { apis } from '../../frame/apis'
import { http, silent } from '../../frame/http'
import { closePage, goNative } from '../../frame/nativeApi'

/** A quote with what the offer has to know of its demand. */
interface QuotedProduct extends ConfirmProduct {
  /** The demand's number. */
  enquiryNo?: string
  quoteItemId?: number | string
}

/** Quotes with how many pieces of each, grouped as they would be sent. */
export async function getQuotesOrder(
  quoteItemReqList: { metaId: number | string; itemNum: number }[],
): Promise<OrderConfirmInfo<OrderGroup> | null> {
  const path = apis.quoteDeliveryFeeConfirmPage
  const order = await http.ask<Partial<OrderConfirmInfo> | null>(path, { quoteItemReqList }, silent)
  return (
    order && {
      ...order,
      orderSource: order.orderSource ?? 'ENQUIRY_SOURCE',
      productGroups: order.productGroups ?? [],
    }
  )
}

/** The products as the host's offer takes them, each with its group's delivery. */
export const offerItems = (groups: OrderGroup[]) =>
  groups.flatMap((group) => {
    const { fulfillmentGroupCode, timeType } = deliveryDetailOf(group)
    return group.productList.map((product: QuotedProduct) => ({
      pid: product.userSku ?? '',
      price: product.listPrice ?? 0,
      productName: product.productName ?? '',
      num: product.productCount ?? 1,
      sourceRelationId: product.enquiryNo ?? '',
      sourceItemRelationId: String(product.quoteItemId || ''),
      groupId: fulfillmentGroupCode ?? '',
      deliveryType: timeType ?? '',
    }))
  })

const offerSheet = 'zoradazed:///prt/businessQuotation/createOfferSheetAndToQuotationDetail'

/** Hands the products to the host: for a new offer, or back to the page of its own that waits for them. */
export function offerToOwner(
  items: ReturnType<typeof offerItems>,
  {
    operateOrigin,
    vinCode = '',
    tid = '',
    arrivalRecordId = '',
  }: Record<string, string | undefined>,
) {
  if (!items.length) return undefined
  if (operateOrigin !== 'detail') return closePage({ products: items })
  return goNative({
    url: offerSheet,
    additionalParams: {
      type: 'goNativeFunction',
      data: { items, vinCode, tid, recordId: arrivalRecordId, adapterSource: '13' },
    },
  })
}
