import { withoutCardLines } from '@saas/finance/cards/items/orderLines'
import { goodsSums, type OrderPriceSummary, serviceSums } from '../amounts/prices'
import type { WorkOrderDraft } from './submission'

/** Why a work order can't be saved as it stands; nothing when it can. */
export function faultOf(
  { serviceOrderItemResps: services, goodsItemResps: goods }: WorkOrderDraft,
  { unPayPrice }: OrderPriceSummary,
): string | undefined {
  if (!services.length && !goods.length) return '需要选择一项服务或者商品'
  // A line below 0 would be paid by the others.
  if (withoutCardLines(services).some((line) => serviceSums(line).subtotal < 0)) {
    return '服务优惠不能大于工时费'
  }
  if (withoutCardLines(goods).some((line) => goodsSums(line).subtotal < 0)) {
    return '优惠金额不能大于售价'
  }
  if (goods.some(({ quantity }) => !(quantity > 0))) return '商品数量需要大于0'
  if (services.some(({ quantity }) => !(quantity > 0))) return '服务工时需要大于0'
  return unPayPrice < 0 ? '优惠金额不得大于订单总金额' : undefined
}
