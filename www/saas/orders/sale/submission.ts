import type { Id } from '@saas/frame/types'
import { goodsSums, orderPrices } from '../amounts/prices'
import { removedLines } from '../lines/line'
import type { SaleOrder } from './api'

/** A sale order in a form, new or changed. */
export type SaleOrderDraft = Partial<SaleOrder>

export type SaleOrderSubmission = ReturnType<typeof saleOrderSubmission>

/**
 * The draft as the backend saves it. Of a changed order it needs the one before, `saved`, and the
 * voided cargo-rights sheet when it is edited for that.
 */
export function saleOrderSubmission(
  draft: SaleOrderDraft,
  { saved, cargoRightsId }: { saved?: SaleOrder; cargoRightsId?: Id } = {},
) {
  const { goodsInfoList, ...order } = draft
  const goods = goodsInfoList ?? []
  const savedQuantities = new Map(
    saved?.goodsInfoList?.map(({ id, quantity }) => [String(id), quantity]),
  )
  const lines = goods.map((line, index) => ({
    ...line,
    orginal_num: savedQuantities.get(String(line.id)),
    priceType: line.priceType ?? 0,
    showRetailPrice: true,
    wholesalePrice: line.wholesalePrice ?? 0,
    actualAmount: String(goodsSums(line).subtotal),
    sorting: index + 1,
  }))
  return {
    ...order,
    actualAmount: String(orderPrices(order, [], goods).totalPrice),
    platformSource: 'H5',
    ...(saved
      ? {
          modifySellOrderItemReqs: [...lines, ...removedLines(goods, saved.goodsInfoList)],
          cargoRightsId,
        }
      : { addSellOrderItemReqs: lines }),
  }
}
