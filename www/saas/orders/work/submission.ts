import type { Id } from '@saas/frame/types'
import { cardDeduction, orderPrices } from '../amounts/prices'
import { goodsEntry, removedGoods, removedService, serviceEntry } from '../lines/entries'
import { removedLines } from '../lines/line'
import type { WorkOrder } from './api'

/** A work order in a form, new or changed: its lines are there from the start. */
export type WorkOrderDraft = Partial<WorkOrder> &
  Pick<WorkOrder, 'serviceOrderItemResps' | 'goodsItemResps'>

export type WorkOrderSubmission = ReturnType<typeof workOrderSubmission>

/**
 * The draft as the backend saves it. Of a changed order it needs the one before, `saved`; of a new
 * one the record of its car. `cargoRightsId` is the voided sheet for which the order is edited.
 */
export function workOrderSubmission(
  draft: WorkOrderDraft,
  { saved, car, cargoRightsId }: { saved?: WorkOrder; car?: object; cargoRightsId?: Id } = {},
) {
  const { serviceOrderItemResps: services, goodsItemResps: goods, ...header } = draft
  const cardDeductedAmount = cardDeduction([...services, ...goods])
  const order = { ...header, cardDeductedAmount, platformSource: 'H5' }
  const { totalPrice, fullPrice, lineDiscount } = orderPrices(order, services, goods)
  const ofSheet = (cargoRightsId && saved?.zelvoMdCargoRightsItemList) || []
  return {
    serviceOrderReq: {
      ...order,
      actualAmount: String(totalPrice),
      amount: String(fullPrice),
      discountAmount: String(lineDiscount),
    },
    serviceOrderItemResps: [
      ...services.map((line) => serviceEntry(line, order)),
      ...removedLines(services, saved?.serviceOrderItemResps).map(removedService),
    ],
    goodsItemResps: [
      ...goods.map((line) => goodsEntry(line, order)),
      ...removedLines(goods, saved?.goodsItemResps).map(removedGoods),
      ...ofSheet.map(({ srvServiceOrderItemId: id }) => removedGoods({ id })),
    ],
    serviceOrderVehicleReq: { ...order, ...car },
    ...(cargoRightsId && { cargoRightsId }),
  }
}
