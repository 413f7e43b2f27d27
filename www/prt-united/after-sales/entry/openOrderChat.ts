import { env } from '../../frame/env'
import { openServiceChat } from '../../frame/openServiceChat'
import { scTrack } from '../../frame/scTrack'

/** The chat's scenes, by deployment. */
const scenes: Partial<Record<string, string>> = {
  work: 'enquiry_3_0_test_after_sale',
  test: 'enquiry_3_0_test_after_sale',
  ut: 'enquiry_3_0_prd_after_sale',
  prod: 'enquiry_3_0_prd_after_sale',
}

interface Goods {
  productName?: string
}

const goodsSummary = (goods: Goods[]) =>
  goods
    .slice(0, 2)
    .map(({ productName }) => productName)
    .join() + (goods.length > 2 ? `等${goods.length}种商品` : '')

/** Opens the chat with the mall's service about an order of the mall, and the shop's own for it. */
export function openOrderChat(orderNo: string, purId: string, goods: Goods[]) {
  void openServiceChat({
    orderNo,
    title: '咨询采购订单',
    itemDesc: `采购单:${purId}/PRT订单:${orderNo}`,
    imgUrl: env.orderPicture || undefined,
    secondaryInfo: goodsSummary(goods),
    detailUrl: `zoradazed:///prt/purchase/detail?purId=${purId}&orderNo=${orderNo}`,
    btName: '查看更多',
    isAutoShow: true,
    isAutoSend: false,
    id: scenes[env.envName],
  })
  scTrack('咨询客服')
}
