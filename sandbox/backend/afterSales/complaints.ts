/*
 * Keeps complaints about orders and inquiries in one in-memory array and answers the requests that
 * list, cancel, rate and extend them. The array is filled while the module loads, through the same
 * addComplaint that is exported for new ones. Handlers look a record up and change it in place, so
 * later requests see the result. Once a complaint is lodged, its status changes through move,
 * which can also put a step at the front of its history. The order of the sample calls matters,
 * because ids come from the array's length and the list order from where each record is inserted.
 */
import { picture } from '../../pictures'
import { ago } from '../demands/samples'
import { type Handlers, refuse } from '../http'

interface Step {
  operationType: string
  operationTypeDesc: string
  operationTime: string
  noticeMsg?: string
}

interface Complaint {
  id: number
  complainNo: string
  targetBillType: string
  complainTargetNo: string
  processStatus: string
  /** The newest first. */
  processList: Step[]
  complainImageList: string[] | null
  /**
   * Lets further fields travel into the replies undeclared; reading one gives unknown, hence the
   * bracket access further down.
   */
  [field: string]: unknown
}

const step = (
  operationType: string,
  operationTypeDesc: string,
  minutes = 0,
  noticeMsg?: string,
): Step => ({ operationType, operationTypeDesc, operationTime: ago(minutes), noticeMsg })

const complaints: Complaint[] = []

/** Lodges a complaint, as the form does, and gives its id. */
export function addComplaint(
  fields: Partial<Complaint> & { complainTargetNo: string },
  minutes = 0,
  later: Step[] = [],
) {
  // Nothing is taken out of the array, a cancelled complaint included, so its length yields a
  // fresh id: 501 for the first, 502 for the next. Removing records would hand an id out twice.
  const id = 501 + complaints.length
  // Inserting at the front keeps the array newest first without sorting, so the samples below run
  // from the oldest to the newest. The caller's fields are spread last and beat the defaults, even
  // with null or undefined.
  complaints.unshift({
    id,
    complainNo: `TS20270101${id}`,
    targetBillType: 'order',
    orderNo: fields.complainTargetNo,
    complainTypeDesc: '商品质量',
    complainTwoTypeDesc: '质疑真伪',
    complainSourceDesc: '门店端',
    complainContent: '包装上的防伪码查不到，刹车片的背板也没有厂家标记',
    complainImageList: [picture('brake-pads')],
    complainProductItemInfoList: [{ productName: '远驰 陶瓷刹车片 前轮 四片装', complainNum: 1 }],
    complainTraderShopName: '华东汽配旗舰仓',
    processStatus: 'WaitProcess',
    createdTime: ago(minutes),
    processList: [...later, step('ComplainCreate', '投诉已提交', minutes)],
    ...fields,
  })
  return id
}

const service = { complainTypeDesc: '服务态度', complainTwoTypeDesc: '' }

// Indexes 0, 3, 6 and 9 give a remainder of 0 and so take the service wording; the other seven
// keep the default one. Each is completed 2,000 minutes after it was lodged.
for (let index = 0; index < 11; index++) {
  addComplaint(
    {
      complainTargetNo: `PO2026122001${index}`,
      processStatus: 'Finished',
      isEvaluate: true,
      complainProductItemInfoList: null,
      ...(index % 3 ? {} : service),
    },
    30_000 - index * 60,
    [step('Completed', '投诉已完结', 28_000 - index * 60, '商家已向您致歉并补偿代金券')],
  )
}
addComplaint({ complainTargetNo: 'PO2026123102', processStatus: 'WaitEvaluate' }, 4000, [
  step('Completed', '投诉已完结', 3000, '经核实为正品，已向您提供厂家授权书'),
])
// The explicit undefined is needed here: without it, orderNo would default to the inquiry's
// number.
addComplaint(
  {
    complainTargetNo: 'XQ2027010102',
    targetBillType: 'inquiry',
    orderNo: undefined,
    complainProductItemInfoList: null,
    complainImageList: null,
    ...service,
  },
  900,
)
/**
 * The id is kept because handlers below return to this very complaint. After eleven samples from
 * the loop and two more it is 514, and the next one is 515.
 */
const wrong = addComplaint({ complainTargetNo: 'PO2026123101', processStatus: 'Processing' }, 800, [
  step('Accepted', '客服已受理', 700, '客服小周正在与商家核实，请保持电话畅通'),
])
const compensated = addComplaint(
  {
    complainTargetNo: 'PO20270101001',
    processStatus: 'CalimWaiteSubmit',
    claimantNo: 'PF2027010101',
  },
  300,
  [step('pushWaitShopConfirm', '赔付方案待确认', 60), step('Accepted', '客服已受理', 200)],
)
addComplaint({ complainTargetNo: 'PO20270101001', ...service }, 40)

/**
 * Comparing as strings lets 514 and '514' find the same record. The result is undefined for an
 * unknown id.
 */
const find = (id: unknown) => complaints.find((one) => String(one.id) === String(id))

/**
 * Refuses an unknown id before anything is changed. On success it returns undefined, which the
 * answering code turns into a reply with null data.
 */
function move(id: unknown, processStatus: string, next?: Step) {
  const found = find(id)
  if (!found) return refuse(50001, '投诉单不存在')
  found.processStatus = processStatus
  if (next) found.processList = [next, ...found.processList]
  return undefined
}

/**
 * One shared object, handed out when the claim number matches that of the compensated complaint.
 * The amounts belong together: 320 in total less a coupon of 50 leaves 270. Confirming the plan
 * changes pushShopConfirm from 1 to 2 in place.
 */
const plan: Record<string, unknown> = {
  claimType: '1',
  totalPrice: 320,
  couponPrice: 50,
  claimPrice: 270,
  claimItemDtoList: [{ productName: '远驰 陶瓷刹车片 前轮 四片装' }],
  faultPhenomenon: '制动异响',
  orderNo: 'PO20270101001',
  orderCreateTime: '2026-12-30T10:12:00',
  complainDate: '2027-01-01 08:00:00',
  claimRemark: '客户装车后行驶 20 公里出现制动异响，返厂重新拆装',
  bankName: '城东银行',
  bankBranchName: '城东银行川沙支行',
  bankAccount: '6222 **** **** 0188',
  bankAccountName: '城东汽车服务中心',
  pushShopConfirm: 1,
}

const ofShop = '/prt-aftersales/complain/shop'

/** Complaints once they are lodged. */
export const afterSalesComplaints: Handlers = {
  [`POST ${ofShop}/h5/getComplainInfo4ShopH5`]: ({ body }) => {
    const orderComplainList = complaints.filter(
      (one) =>
        one.targetBillType === body.targetBillType &&
        one.complainTargetNo === body.complainTargetNo,
    )
    // An empty list counts as finished, since every holds for no elements. PO20270101001 has two
    // open complaints and gives false.
    const isFinished = orderComplainList.every(({ processStatus }) =>
      ['Finished', 'WaitEvaluate', 'Canceled'].includes(processStatus),
    )
    return { orderComplainList, isFinished }
  },
  [`POST ${ofShop}/h5/getComplainList4ShopH5`]: ({ body }) => {
    // Filtering comes before slicing, so pages count matches only; page 2 of size 10 is slice(10,
    // 20). The text must equal a whole number, as includes searches an array here. Each row then
    // takes over the fields of its newest step, and the history itself is left out.
    const { keyWords: text, draVikStatus: status, pageNum, pageSize } = body
    return complaints
      .filter((one) => !status || one.processStatus === status)
      .filter((one) => !text || [one.complainTargetNo, one.complainNo].includes(text))
      .slice((pageNum - 1) * pageSize, pageNum * pageSize)
      .map((one) => ({ ...one, ...one.processList[0], processList: undefined }))
  },
  'POST /prt-trade-shop/complain/cancelComplain': ({ body }) =>
    move(body.complainId, 'Canceled', step('Canceled', `${body.operatorName}撤销了投诉`)),
  [`POST ${ofShop}/h5/submitSatisfactionForShop`]: ({ body }) => {
    const found = find(body.complainId)
    // An unknown id is skipped here and refused by move in the next line.
    if (found) found['isEvaluate'] = true
    return move(body.complainId, 'Finished')
  },
  'POST /prt-trade-shop/complain/supplementaryImages': ({ body }) => {
    const found = complaints.find(({ complainNo }) => complainNo === body.complainNo)
    if (!found) return refuse(50001, '投诉单不存在')
    // Null counts as no pictures yet, and the new ones go after those already there.
    found.complainImageList = [...(found.complainImageList ?? []), ...body.imageUrls]
    return undefined
  },

  'POST /prt-aftersales/prtClaim/queryClaimantInfoByClaimNoForDraVik': ({ body }) =>
    body.claimNo === find(compensated)!['claimantNo'] ? plan : null,
  'POST /prt-trade-shop/complain/getNeedCancelRelationErrorComplainList': () =>
    [find(wrong)!]
      .filter(({ processStatus }) => processStatus !== 'Canceled')
      .map(({ id: complainId, ...one }) => ({ ...one, complainId })),
  // Works on the two remembered complaints whatever the body says. Cancelling the first also
  // empties the list of complaints that still need cancelling; the reply is the outcome of the
  // second move.
  [`POST ${ofShop}/shopConfirmClaimFinish`]: () => {
    plan['pushShopConfirm'] = 2
    move(wrong, 'Canceled', step('Canceled', '系统撤销了投诉'))
    return move(compensated, 'Processing', step('ClaimConfirmed', '您确认了赔付方案'))
  },
}
