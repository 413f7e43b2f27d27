/*
 * Plays the backend for the time before an after-sales case exists: what an order offers, which
 * reasons can be chosen, and the lodging of applications and complaints. Handlers that concern one
 * order mostly go through `ofOrder`, which looks it up first. An application is checked by `apply`
 * and handed to `addCase`, a complaint to `addComplaint`. The reasons are built once, as the
 * module loads, and the lodging handlers check against the same lists that the queries give out.
 */
import { picture } from '../../pictures'
import { envelope, type Handlers, insist, refuse } from '../http'
import { addCase } from './cases'
import { addComplaint } from './complaints'
import { goodsOf, type Order, orderOf } from './orders'

/**
 * Turns an answer about an order into a handler. An order number that is not found is refused with
 * 40001, so the answer itself can count on an order.
 */
const ofOrder =
  (answer: (order: Order, body: Record<string, unknown>) => unknown): Handlers[`POST /`] =>
  ({ body }) => {
    const order = orderOf(body.orderNo)
    return order ? answer(order, body) : refuse(40001, '订单不存在')
  }

const kinds = {
  ReturnRefund: '退货退款',
  RefundOnly: '仅退款',
  ExchangeV2: '换货',
  ReissueGoods: '补发',
  Freight: '退运费',
}

/**
 * An order without gifts sends `null`, not an empty list. Refunds and complaints both use this
 * form.
 */
const refundable = ({ sets, gifts, splitsOrder }: Order) => ({
  orderRefundInfoList: sets,
  promotionalGift: gifts.length ? gifts : null,
  splitsOrder,
})

interface Reason {
  directoryId: string
  directoryName: string
  [field: string]: unknown
}

let lastReason = 100

/**
 * The parent takes its number before its children: the first call below gives 101 to the reason
 * and 102 and 103 to the two under it. The numbers come from one counter, so a reason put in
 * between shifts those after it. `fields` go to the children alone.
 */
const reason = (directoryName: string, children: string[] = [], fields: object = {}): Reason => {
  const directoryId = `${++lastReason}`
  const childDirectoryList = children.map((name) => ({
    directoryId: `${++lastReason}`,
    directoryName: name,
    parentDirectoryId: directoryId,
    parentDirectoryName: directoryName,
    ...fields,
  }))
  return { directoryId, directoryName, childDirectoryList }
}

const withExamples = {
  tips: '请确认商品包装完好，配件齐全',
  imageTips: '请拍摄商品正面、标签以及有问题的部位',
  imageList: [picture('brake-pads'), picture('box')],
}

const reasons = [
  reason('商品质量问题', ['外观破损', '配件与车型不符'], withExamples),
  reason('物流问题', ['配送超时', '包装破损']),
  reason('其他'),
]

/**
 * Has a name of its own because two handlers below need its number: one gives it out, the other
 * asks for goods when it is chosen.
 */
const aboutGoods = reason('商品问题', ['疑似假货', '质量差'], withExamples)
const complaintReasons = [aboutGoods, reason('服务问题', ['态度差', '处理慢']), reason('其他')]

/** A reason that has more exact ones goes with one of them. */
function insistOnReason(known: Reason[], first: unknown, second: unknown, by: keyof Reason) {
  const found = known.find((one) => one[by] === first)
  const exact = found?.['childDirectoryList'] as Reason[] | undefined
  // With more exact reasons, the second must be one of them. Without any, the first must be known
  // and the second empty: `其他` passes alone, but not together with `配送超时`.
  insist(exact?.length ? exact.some((one) => one[by] === second) : found && !second, '原因有误')
}

interface Item {
  orderItemId: string
  productName: string
  amount: number
  price?: number
}

const apply: Handlers[`POST /`] = ({ body }) => {
  const items: Item[] = body.applyItemList
  // An item without a price counts as zero, so it adds nothing to what can be refunded.
  const worth = items.reduce((sum, { amount, price = 0 }) => sum + amount * price, 0)
  const most = body.afterSalesType === 'Freight' ? orderOf(body.orderNo)?.freight : worth
  // The small margin takes up rounding in the sum: 0.7 and 0.1 add up to 0.7999999999999999, and a
  // request for 0.8 must still pass. A price that is not a number fails the comparison.
  insist(Number(body.applyPrice) <= (most ?? 0) + 0.001, '退款金额超过可退金额')
  const { sets, gifts } = orderOf(body.orderNo)!
  // Gifts can belong to the order or to a set in it, and both kinds can be applied for.
  const ordered = [
    ...gifts,
    ...sets.flatMap((one) => [...one.productList, ...(one.giftList ?? [])]),
  ]
  insist(
    items.every((item) =>
      ordered.some((one) => one.orderItemId === item.orderItemId && one.num >= item.amount),
    ),
    '商品数量有误',
  )
  // A reissue is taken without a check of its reasons.
  if (body.afterSalesType !== 'ReissueGoods') {
    insistOnReason(reasons, body.firApplyReason, body.secApplyReason, 'directoryName')
  }
  // `addCase` spreads these over its defaults, so a key that is undefined here still replaces the
  // default.
  return addCase({
    orderNo: body.orderNo,
    type: body.afterSalesType,
    totalPrice: Number(body.applyPrice),
    remark: body.applyRemark,
    firApplyReason: body.firApplyReason,
    secApplyReason: body.secApplyReason,
    imgs: body.urlList,
    items: items.map(({ productName, amount: num }) => ({ productName, num })),
  })
}

/** An order's after-sales page, and what can be applied for from there. */
export const applications: Handlers = {
  'POST /prt-trade-shop/order/query/baseOrderDetail': ofOrder(({ orderStatus }) => ({
    orderStatus,
  })),
  'POST /prt-trade-shop/order/query/appOrderProductList': ofOrder(goodsOf),
  'POST /prt-trade-shop/order/receive': ofOrder((order) => {
    order.orderStatus = 8
  }),
  'POST /prt-aftersales/afterSalesCommon/checkAfterSalesApply': ofOrder(({ orderStatus }) =>
    orderStatus === 9 ? refuse(40002, '订单已取消，不支持售后') : undefined,
  ),
  'POST /prt-aftersales/aftersalesinfo/user/queryApplyAfterSalesButtons': () =>
    Object.entries(kinds).map(([code, desc]) => ({ code, desc })),
  'POST /prt-trade-shop/selectCategory/queryDictionary': ({ body }) =>
    body.module === 'COMPLAIN' ? complaintReasons : reasons,

  'POST /prt-aftersales/afterSalesCommon/getOrderRefundInfo': ofOrder((order, body) => ({
    ...refundable(order),
    bigReturnPrice: body['afterSalesType'] === 'Freight' ? order.freight : 450,
    originalPrice: order.freight,
    showNoItemButton: body['afterSalesType'] === 'ReturnRefund',
    rebatesInfoTip: '退货后，对应金额将从返利活动的业绩中扣除',
  })),
  'POST /prt-aftersales/afterSalesCommon/getPresentInfo': ofOrder(({ gifts }) =>
    gifts.map(({ productName, orderItemId }) => ({
      giftProductName: productName,
      returnGiftNum: 1,
      orderItemId,
    })),
  ),
  'POST /prt-aftersales/aftersalesinfo/user/afterSalesApply': async (call) =>
    envelope({
      code: 10000,
      success: true,
      data: await apply(call),
      message: '商家将在48小时内处理',
    }),
  'POST /prt-aftersales/aftersalesinfo/user/afterSalesApplyV2': async (call) => ({
    afterSalesNo: await apply(call),
    applyReturnRefundAfterSalesRes: 'Success',
  }),

  'POST /prt-aftersales/complain/queryOrderCanComplainProductInfo': ofOrder(refundable),
  'POST /prt-aftersales/selectCategory/specialComplainDirectory': () => [
    { directoryId: aboutGoods.directoryId },
  ],
  'POST /prt-aftersales/complain/shop/h5/createComplain': ({ body }) => {
    const { complainTargetNo, complainProductItemInfoList: goods, autoCreateAfterSales } = body
    const { complainType, complainTwoType, complainTypeName, complainTwoTypeName } = body
    // Numbers and names are each checked as a pair: the rule on goods below goes by the number,
    // while the complaint is stored with the names.
    insistOnReason(complaintReasons, complainType, complainTwoType, 'directoryId')
    insistOnReason(complaintReasons, complainTypeName, complainTwoTypeName, 'directoryName')
    // Goods must be chosen only if the complaint is about goods and its target is an order;
    // otherwise the list may be empty.
    insist(
      goods.length || complainType !== aboutGoods.directoryId || body.targetBillType !== 'order',
      '请选择投诉商品',
    )
    insist(body.complainContent && body.complainImage.length, '请填写投诉内容并上传图片')
    // Only the order and the type are given, so the case takes its item, price and reasons from
    // the defaults in `addCase`.
    if (autoCreateAfterSales) addCase({ orderNo: complainTargetNo, type: 'ReturnRefund' })
    const data = addComplaint({
      complainTargetNo,
      targetBillType: body.targetBillType,
      complainTypeDesc: body.complainTypeName,
      complainTwoTypeDesc: body.complainTwoTypeName,
      complainContent: body.complainContent,
      complainImageList: body.complainImage,
      complainProductItemInfoList: goods,
    })
    return envelope({ code: 10000, data, message: '已为您自动生成退货退款申请' })
  },
}
