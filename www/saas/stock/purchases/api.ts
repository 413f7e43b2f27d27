import type { Payment } from '@saas/components/money-form/payment'
import { BIZ } from '@saas/frame/apiPrefixes'
import { post, request } from '@saas/frame/request/requestFactory'
import type { PageData, PageQuery } from '@saas/frame/store/pagedList'
import type { Id } from '@saas/frame/types'
import type { Fen } from '@saas/frame/utils/money'
import { parseTime2Str } from '@saas/frame/utils/timeUtils'
import { totalsOf } from './lines'

/** What a form fills in. */
export interface PurchaseDraft {
  supplierId?: Id
  supplierName?: string
  supplierContactName?: string
  supplierContactPhone?: string
  orderDate?: string | null
  /** The purchaser. */
  operatorId?: Id
  operatorName?: string
  /** A remark. */
  description?: string
  /** Freight. */
  freginhtAmount?: Fen
  goodsList: PurchaseGoodsLine[]
  /** The work or sale order that lacks these goods. */
  serviceOrderId?: Id | null
  /** The purchase that has them already: nobody buys them again. */
  boughtBy?: Id
}

/** What an order from the parts mall comes to, and why. */
export interface MallAmounts {
  allGoodsAmount?: Fen
  freginhtAmount?: Fen
  discountAmount?: Fen
  couponAmount?: Fen
  /** The whole order; `orderAmount` where it is missing or 0. */
  amountExpect?: Fen
  orderAmount?: Fen
}

export interface PurchaseOrder extends PurchaseDraft, MallAmounts {
  id: Id
  orderCode: string
  /** Where it comes from, see `originOf`. */
  type: number
  orderStatus: 'EDITING' | 'FINISH' | 'FORCE_FINISH' | 'OBSOLETE'
  inventoryStatus: '未入库' | '部分入库' | '已入库'
  amountStatus: '未付款' | '部分付款' | '已付款'
  /** A return can be started: none is unfinished. */
  returnFlag?: boolean
  /** Paid so far. */
  amountRelease?: Fen
  /** Still to pay. */
  amountUnpaid?: Fen
  /** What a new return may refund. */
  refundableAmount?: Fen
}

export interface PurchaseGoodsLine {
  /** Only saved lines have one. */
  cgdGoodsId?: Id | null
  goodsId: Id
  goodsName: string
  /** For one. Empty while it has still to be typed. */
  goodsPrice: Fen | ''
  quantityExpect: number | ''
  /** In stock by now. */
  quantityRelease?: number
  /** How many a new return can send back. */
  quantityLimit?: number
  goodsUnit?: string
  goodsSpecification?: string
  /** The place on a shelf that they go to. */
  warehouseLocationId?: Id | null
  locationCode?: string
}

/** Goods that the shop can buy. */
export interface PurchaseGoods {
  goodsId: Id
  goodsName: string
  purchasePrice: Fen
  /** In stock, and how many of these are promised already. */
  totalNum: number
  occupyNum: number
  specification?: string
  unit?: string
  /** Where they are kept. */
  locationId?: Id | null
}

export type PurchaseGoodsQuery = PageQuery & {
  /** A text to look for in codes, names and brands. */
  goodsInfo?: string
  businessCode?: string
}

/** An order, or a return, as the list shows it. */
export interface PurchaseSummary {
  id: Id
  type: number
  orderCode: string
  /** Of a return: the number of its purchase order. */
  sourceCode?: string
  supplierName?: string
  orderDate?: string
  /** How many lines it has. */
  relatedNum?: number
  /** Orders have the words, returns codes: see `stateWord`. */
  inventoryStatus: string
  amountStatus: string
  /** What an order comes to. */
  amountExpect?: Fen
  /** What a return brings back. */
  amountRelease?: Fen
}

export type PurchaseQuery = PageQuery & {
  /** As the last page has told it. */
  total: number
  type: 'PurchaseOrder' | 'PurchaseReturnOrder'
  orderStatus: 'EDITING' | 'FINISH'
  orderStatusList: string[]
  /** A text to look for in numbers and suppliers' names. */
  search?: string
}

/** A place on a shelf; what isn't told otherwise goes to one of type 0. */
export interface StoreLocation {
  id: Id
  code: string
  type: number
}

/** A warehouse that can take goods in. */
export interface ReceivingWarehouse {
  warehouseId: Id
  warehouseName: string
  storeLocationRespList: StoreLocation[]
}

/** Goods that come in: of each line as many as `quantityRelease` says, to one place. */
export interface Receipt {
  cgdOrderId: Id
  orderCode: string
  operatorId?: Id
  operatorName?: string
  operateTime: string
  inInventoryVOList: (PurchaseGoodsLine & { warehouseId: Id; warehouseLocationId: Id })[]
}

const ORDER = `${BIZ.STORE_PRODUCT}/purchase/mini/order`

const codes = {
  type: Number,
  goodsPrice: Number,
  purchasePrice: Number,
  freginhtAmount: Number,
  orderAmount: Number,
  amountExpect: Number,
  amountRelease: Number,
  amountUnpaid: Number,
  allGoodsAmount: Number,
  discountAmount: Number,
  couponAmount: Number,
  refundableAmount: Number,
  quantityExpect: Number,
  quantityRelease: Number,
  quantityLimit: Number,
}

export const getPurchaseGoodList = (query: PurchaseGoodsQuery) =>
  post<PageData<PurchaseGoods>>(`${BIZ.STORE_ORDER}/inventory/goods/query/authenticated`, {
    goodsSource: 'LOCAL',
    returnLocation: true,
    ...query,
  })

export async function getPurchaseList(data: PurchaseQuery) {
  const pages = await post<{
    cgdOrderListResp?: PageData<PurchaseSummary>
    returnPage?: PageData<PurchaseSummary>
  } | null>(`${ORDER}/getPurchaseOrderPageList`, data, { codes })
  return (data.type === 'PurchaseOrder' ? pages?.cgdOrderListResp : pages?.returnPage) ?? null
}

export const getPurchaseDetail = (cgdOrderId: Id) =>
  request<PurchaseOrder>(`${ORDER}/detail`, {
    params: { cgdOrderId },
    codes,
    whole: { goodsList: [] },
  })

/**
 * Saves a new order, or the changes of one that has an id, and gives its id. Lines without a place
 * of their own go to `location`.
 */
export async function savePurchase(
  draft: PurchaseDraft & { id?: Id },
  location: Id | null = null,
): Promise<Id> {
  const { id } = draft
  const data = {
    ...draft,
    ...totalsOf(draft),
    cgdOrderId: id,
    // A day alone: today, until another one is chosen.
    orderDate: parseTime2Str(draft.orderDate, 'YYYY-MM-DD 00:00:00'),
    goodsList: draft.goodsList.map((line) => ({
      ...line,
      cgdGoodsId: line.cgdGoodsId ?? null,
      warehouseLocationId: line.warehouseLocationId || location,
    })),
  }
  const url = `${ORDER}/${id ? 'edit' : 'new'}`
  const saved = await post<PurchaseOrder>(url, data)
  return id ?? saved.id
}

/** Voids an order. */
export const purchaseObsolete = (cgdOrderId: Id) =>
  post(`${BIZ.STORE_PRODUCT}/purchase/order/obsolete`, { cgdOrderId })

/** Ends an order of which not all has come. */
export const manualTerminate = (cgdOrderId: Id) =>
  post(`${BIZ.STORE_PRODUCT}/purchase/order/manualTerminate`, { cgdOrderId })

export const getWarehouseList = () =>
  request<ReceivingWarehouse[]>(`${BIZ.STORE_PRODUCT}/product/item/getWarehouseList`, {
    codes,
    whole: [{ storeLocationRespList: [] }],
  })

export const submitWarehouse = (data: Receipt) => post(`${ORDER}/inInventory`, data)

/** Records what the shop has paid for the order of that number. */
export const payOrder = (orderNo: string, { amount: payAmount, ...payment }: Payment) =>
  post(`${BIZ.STORE_ORDER}/finance/nonpayment/pay`, { ...payment, orderNo, payAmount })
