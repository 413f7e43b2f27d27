import { cardDeduction, orderPrices } from '../amounts/prices'
import { serviceEntry } from '../lines/entries'
import { removedLines } from '../lines/line'
import type { WashOrder } from './api'

/** A wash order in a form, new or changed: its lines are there from the start. */
export type WashOrderDraft = Partial<WashOrder> & Pick<WashOrder, 'serviceOrderItemResps'>

export type WashOrderSubmission = ReturnType<typeof washOrderSubmission>

/** Forms write "无" where nobody is named. */
const named = (name?: string) => (name === '无' ? '' : name)

/**
 * The draft as the backend saves it. Of a changed order it needs the one before, `saved`, and the
 * user's name; of a new one the record of its car.
 */
export function washOrderSubmission(
  draft: WashOrderDraft,
  { saved, userName, car }: { saved?: WashOrder; userName?: string; car?: object } = {},
) {
  const { serviceOrderItemResps: lines, ...order } = draft
  const cardDeductedAmount = cardDeduction(lines)
  const prices = orderPrices({ ...order, cardDeductedAmount }, lines)
  return {
    carWashServiceOrderReq: {
      ...order,
      amount: String(prices.fullPrice),
      totalAmount: String(prices.servicePrice),
      discountAmount: String(prices.serviceDiscount),
      actualAmount: String(prices.totalPrice),
      cardDeductedAmount: String(cardDeductedAmount),
      adviserName: named(order.adviserName),
      businessCategoryCode: 'XM',
      businessCategoryName: '洗美',
      platformSource: 'H5',
      ...(saved && { assigneeName: userName }),
    },
    carWashOrderItemReqs: [
      ...lines
        .map((line) => serviceEntry(line, order))
        .map((entry, index) => ({
          ...entry,
          id: saved && entry.id,
          sorting: index + 1,
          productSource: entry.goodsSource === 'CLOUD' ? 'jv' : 'distributor',
          assigneeName: named(entry.assigneeName),
          adviserName: named(entry.adviserName),
        })),
      ...removedLines(lines, saved?.serviceOrderItemResps),
    ],
    carWashServiceOrderVehicleReq: saved ? order : { ...order, id: order.vehicleId, ...car },
  }
}
