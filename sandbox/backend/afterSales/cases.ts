/*
 * Keeps the after-sales cases in one array in memory and answers the pages' queries and steps from
 * it. As the module loads, `addCase` fills the array with samples; later the applications and
 * complaints add to it in the same way. Handlers find a case by its number. Cancelling and sending
 * back go through `move`, which changes the case in place and puts the new step at the front of
 * its history.
 */
import { user } from '../../hosts/shop'
import { picture } from '../../pictures'
import { ago } from '../demands/samples'
import { type Handlers, refuse } from '../http'

interface Node {
  nodeStatus: string
  nodeStatusDesc: string
  nodeTime: string
}

interface AfterSalesCase {
  afterSalesNo: string
  orderNo: string
  type: string
  afterSalesStatus: string
  /**
   * Set only where goods are to be sent back. The delivery check goes by this field, not by
   * `afterSalesStatus`.
   */
  receiveStatus?: string
  /** The newest first. */
  process: Node[]
  /**
   * Null where no goods are concerned, as in the sample for freight.
   */
  items: { productName: string; num: number }[] | null
  imgs: string[] | null
  totalPrice: number
  applyTime: string
  [field: string]: unknown
}

/**
 * Cases store the code, and the text is looked up for each answer. Two codes share the text `换货`.
 */
const types: Record<string, string> = {
  RefundOnly: '仅退款',
  ReturnRefund: '退货退款',
  Exchange: '换货',
  Freight: '退运费',
  ExchangeV2: '换货',
  ReissueGoods: '补发',
}

const statuses: Record<string, string> = {
  WaitAudit: '待商家审核',
  WaitDelivery: '待寄回商品',
  WaitReceive: '待商家收货',
  Refunding: '退款中',
  Finished: '已完成',
  Refused: '已驳回',
  Canceled: '已撤销',
}

/** The tab under which a list shows a case. */
const tabOf = ({ afterSalesStatus: status }: AfterSalesCase) =>
  ['WaitDelivery', 'WaitReceive', 'Refunding'].includes(status) ? 'Approved' : status

/**
 * `minutes` counts back from now, so a step that a handler notes down has the present time.
 */
const node = (nodeStatus: string, nodeStatusDesc: string, minutes = 0): Node => ({
  nodeStatus,
  nodeStatusDesc,
  nodeTime: ago(minutes),
})

/**
 * Newest first. The list handler does not sort, so its order is the order in which cases were
 * added, reversed.
 */
const cases: AfterSalesCase[] = []
let lastNumber = 0

/** Lodges a case, as the applications do, and gives its number. */
export function addCase(
  fields: Partial<AfterSalesCase> & { orderNo: string; type: string },
  minutes = 0,
) {
  // The counter is padded to four digits: the first sample is `SH20270100001`, and the one after
  // the loop of twelve ends in `0013`.
  const afterSalesNo = `SH2027010${String(++lastNumber).padStart(4, '0')}`
  // `fields` come last and win over the defaults. A `process` given there replaces the first step
  // as well, which is why samples with a history pass all of it.
  cases.unshift({
    afterSalesNo,
    afterSalesStatus: 'WaitAudit',
    auditDueTime: 1000 * 60 * 60 * 48,
    process: [node('AFTERCALES_CREATED', '您提交了售后申请，等待商家审核', minutes)],
    traderName: '华东汽配旗舰仓',
    applyName: user.name,
    firApplyReason: '商品质量问题',
    secApplyReason: '配件与车型不符',
    items: [{ productName: '远驰 陶瓷刹车片 前轮 四片装', num: 1 }],
    imgs: null,
    totalPrice: 186,
    applyTime: ago(minutes),
    ...fields,
  })
  return afterSalesNo
}

const find = (number: unknown) => cases.find(({ afterSalesNo }) => afterSalesNo === number)

/** Moves a case on, and notes it down. */
function move(number: unknown, step: Node, fields: Partial<AfterSalesCase>) {
  const found = find(number)
  if (!found) return refuse(40001, '售后单不存在')
  // `process` stands after `fields` and is built from the old history, so no earlier step is lost.
  // The newest must be at the front, where the list reads the present state.
  Object.assign(found, fields, { process: [step, ...found.process] })
  return undefined
}

const afterSalesAddress = {
  name: '赵仓管',
  tel: '13700002345',
  address: '江苏省苏州市昆山市花桥镇物流园 6 号库华东汽配旗舰仓退货组',
  remark: '请保留原包装，并附上纸条写明订单编号',
}

/**
 * The application lies 300 minutes before the approval: `audited(400)` puts it 700 minutes back,
 * which agrees with the 700 given to that sample. `.slice(1)` leaves out the approval and keeps
 * the application, for cases that went another way.
 */
const audited = (minutes: number) => [
  node('AFTERCALES_AUDITED', '商家同意了申请，请寄回商品', minutes),
  node('AFTERCALES_CREATED', '您提交了售后申请，等待商家审核', minutes + 300),
]

const old = 'PO2026122001'
// Twelve finished cases, each an hour newer than the one before, from 30,000 down to 29,340
// minutes ago. The samples after them go on from old to new, so that the array stays newest first.
for (let index = 0; index < 12; index++) {
  addCase(
    {
      orderNo: `${old}${index}`,
      type: index % 2 ? 'RefundOnly' : 'ReturnRefund',
      afterSalesStatus: 'Finished',
      process: [node('AFTERSALES_COMPLETED', '退款已到账', 20_000 - index * 60)],
    },
    30_000 - index * 60,
  )
}

/**
 * Four samples share this order, so a query for its cases has several to give.
 */
const orderNo = 'PO20270101001'
addCase(
  {
    orderNo: 'PO2026123102',
    type: 'ReissueGoods',
    afterSalesStatus: 'Finished',
    extendJson: { reissueOrderNo: 'PO2027010188' },
    process: [node('AFTERSALES_COMPLETED', '补发订单已创建', 2800), ...audited(2900).slice(1)],
  },
  3000,
)
addCase(
  {
    orderNo: 'PO2026123102',
    type: 'ReturnRefund',
    afterSalesStatus: 'Refused',
    auditStatus: 'Refused',
    auditRemark: '商品已安装使用，外观有明显划痕，无法二次销售',
    process: [node('AFTERCALES_AUDITED', '商家驳回了申请', 2500), ...audited(2600).slice(1)],
  },
  2700,
)
addCase(
  {
    orderNo: 'PO2026123102',
    type: 'RefundOnly',
    afterSalesStatus: 'Refunding',
    process: [node('AFTERCALES_REFUND', '商家同意退款', 1900), ...audited(2000).slice(1)],
  },
  2100,
)
addCase(
  {
    orderNo: 'PO2026123101',
    type: 'Exchange',
    afterSalesStatus: 'Canceled',
    cancelReason: '与商家协商一致，不再换货',
    process: [node('AFTERCALES_CANCELED', '您撤销了申请', 1700), ...audited(1800).slice(1)],
  },
  1800,
)
addCase(
  {
    orderNo: 'PO2026123101',
    type: 'Exchange',
    afterSalesStatus: 'WaitDelivery',
    receiveStatus: 'WaitDelivery',
    logistics: { cquote: false, afterSalesAddress },
    process: audited(1200),
  },
  1500,
)
addCase(
  {
    orderNo,
    type: 'ReturnRefund',
    afterSalesStatus: 'WaitDelivery',
    receiveStatus: 'WaitDelivery',
    logistics: { cquote: false, afterSalesAddress },
    extendJson: { selfAndPurchase: true },
    process: audited(400),
  },
  700,
)
// This sample and the two after it name no status and so wait for the audit, the default. The last
// has 29.1 hours, in milliseconds, in place of the usual 48.
addCase({ orderNo, type: 'ExchangeV2', items: [{ productName: '静音雨刮器 24寸', num: 2 }] }, 90)
addCase({ orderNo, type: 'Freight', items: null, totalPrice: 8, auditDueTime: 0 }, 60)
addCase(
  {
    orderNo,
    type: 'ReturnRefund',
    auditDueTime: 1000 * 60 * 60 * 29.1,
    remark: '前轮刹车片的卡簧位置与原车不一致，装不上',
    imgs: [picture('brake-pads'), picture('box')],
  },
  30,
)

/**
 * Replaces the type's code by its text, adds the text of the status and takes the newest step as
 * the present state. This needs a history with at least one step, which `addCase` provides unless
 * it is given another.
 */
const inList = (one: AfterSalesCase) => ({
  ...one,
  afterSalesType: types[one.type],
  afterSalesStatusDesc: statuses[one.afterSalesStatus],
  nodeStatusDesc: one.process[0]!.nodeStatusDesc,
  itemList: one.items,
})

/**
 * The one way to send goods back, whether fetched by a courier or posted by the user. It moves
 * `receiveStatus` on, so the delivery check then says no. The address is copied before the
 * parcel's code and company are added, as the samples share the one object.
 */
const sendBack = (afterSalesNo: unknown, deliveryCode = '', deliveryCompany = '') =>
  move(afterSalesNo, node('AFTERCALES_DELIVERY', '商品已寄出，等待商家收货'), {
    afterSalesStatus: 'WaitReceive',
    receiveStatus: 'WaitReceive',
    logistics: {
      cquote: true,
      afterSalesAddress: { ...afterSalesAddress, deliveryCode, deliveryCompany },
    },
  })

const queries = '/prt-trade-shop/aftersales/query'

/** After-sales cases once they are lodged. */
export const afterSalesCases: Handlers = {
  [`POST ${queries}/getAfterSalesListForDraVik`]: ({ body }) => {
    const { pageNum, pageSize, searchInfo: text, afterSalesDraVikListStatus: status } = body
    const { totalPriceBegin: least, totalPriceEnd: most, afterSalesTypeName: kinds } = body
    // A filter that is empty or absent lets every case through. The text must be a whole order or
    // case number, not a part of one, and both price limits are inclusive. The `Approved` tab
    // holds three statuses, which `tabOf` brings together.
    const rows = cases
      .filter((one) => !status || tabOf(one) === status)
      .filter((one) => !text || [one.orderNo, one.afterSalesNo].includes(text))
      .filter(({ type }) => !kinds?.length || kinds.includes(type))
      .filter(({ totalPrice }) => totalPrice >= (least ?? 0) && totalPrice <= (most ?? Infinity))
    // Pages count from 1: page 2 of size 10 takes rows 10 to 19, counted from 0. A page past the
    // end is an empty list.
    return { results: rows.slice((pageNum - 1) * pageSize, pageNum * pageSize).map(inList) }
  },
  [`POST ${queries}/getOrderAfterSalesList`]: ({ body }) => {
    // Goes from one case to its order and then to all cases of that order, itself included. A
    // number that is not found leaves `order` undefined, which matches none and gives an empty
    // list.
    const order = find(body.afterSalesNo)?.orderNo
    return cases
      .filter((one) => one.orderNo === order)
      .map(({ afterSalesNo }) => ({ afterSalesNo }))
  },
  [`POST ${queries}/getAfterSalesInfo`]: ({ body }) => {
    const found = find(body.afterSalesNo)
    if (!found) return refuse(40001, '售后单不存在')
    return {
      ...found,
      typeDesc: types[found.type],
      afterSalesStatusDesc: statuses[found.afterSalesStatus],
    }
  },
  'POST /prt-aftersales/selectCategory/queryAfterSalesType': () =>
    Object.entries(types).map(([directoryId, directoryName]) => ({ directoryId, directoryName })),

  'POST /prt-aftersales/aftersalesinfo/user/cancelAfterSales': ({ body }) =>
    move(body.afterSalesNo, node('AFTERCALES_CANCELED', '您撤销了申请'), {
      afterSalesStatus: 'Canceled',
    }),
  'POST /prt-trade-shop/aftersales/supplementaryImages': ({ body }) => {
    const found = find(body.afterSalesNo)
    if (!found) return refuse(40001, '售后单不存在')
    // Adds to the pictures already there, or starts the list where it was null. No step is noted
    // in the history, so this does not go through `move`.
    found.imgs = [...(found.imgs ?? []), ...body.imageUrls]
    return undefined
  },

  // The answer is also no for a case that is not found or has nothing to send back, since only
  // `WaitDelivery` passes.
  [`POST ${queries}/checkAfterSalesDelivery`]: ({ body }) =>
    find(body.afterSalesNo)?.receiveStatus === 'WaitDelivery'
      ? { checkResult: true }
      : { checkResult: false, checkMessage: '该售后单已寄出商品，无需重复操作' },
  [`POST ${queries}/getDirectReturnReceiveInfo`]: () => ({
    receiverAddress: afterSalesAddress.address,
    receiverName: afterSalesAddress.name,
    receiverPhone: afterSalesAddress.tel,
  }),
  [`POST ${queries}/getDeliveryCompany`]: () =>
    ['顺达快递', '中驰速运', '恒通物流'].map((deliveryCompany, index) => ({
      deliveryCompany,
      deliveryCompanyId: `${index + 1}`,
    })),
  'POST /prt-trade-shop/aftersales/process/callPickUp': ({ body }) =>
    sendBack(body.afterSalesNo, 'SD88120034', '顺达快递'),
  'POST /prt-trade-shop/aftersales/process/directReturnUserDelivery': ({ body }) =>
    sendBack(body.afterSalesNo, body.deliveryCode, body.deliveryCompany),
  'POST /prt-aftersales/aftersalesinfo/user/userDeliver': ({ body }) =>
    sendBack(body.afterSalesNo, body.deliveryCode, body.deliveryCompany),
}
