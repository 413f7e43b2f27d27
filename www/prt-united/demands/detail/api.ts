import type { MallRequestOptions } from '@mall/request/createHttp'
import { apis } from '../../frame/apis'
import type { enums } from '../../frame/enums'
import { http, noLoading, silent } from '../../frame/http'
import type {
  CarPictures,
  ExplodedPicInfo,
  RelationFields,
  SpecialParameter,
  TireAuditPictures,
} from '../newDemand'
import type { AnyDemand } from '../states'

/** A purchase demand with its parts and what suppliers offer for them. */
export interface DemandDetail extends AnyDemand, CarPictures {
  enquiryId: number | string
  /** "TOOLSUPPLIES": consumables, which the mall can't show. */
  demandType?: string
  /** Why it was closed. */
  closeDescription?: string

  // What the shop may do now.
  isStartEnquiry?: boolean
  isReStartEnquiry?: boolean
  isAppend?: boolean
  isCloseDemand?: boolean
  isDelPart?: boolean
  /** Say that a quote is too dear. */
  priceHighEntrance?: boolean

  tid?: number | string
  /** With the letter that catalogues put before it: "B - 北辰". */
  carBrand?: string
  carSeries?: string
  carType?: string
  displacement?: string
  carNo?: string
  vinCode?: string
  vinImage?: string
  logoUrl?: string
  vehicleId?: number | string
  customerPhone?: string
  arrivalRecordId?: string
  items?: DemandItem[] | null
}

/** A part of a demand. */
export interface DemandItem extends Omit<RelationFields, 'partsRelationship'> {
  id: number | string
  /** By which requests name the part. */
  enquiryItemId: number | string
  /** Its running number. */
  orderBy: number
  /** What the shop typed, and the standard name that it was translated to. */
  itemName: string
  normItemName?: string
  itemOe?: string
  /** Pieces asked for, and pieces that the car needs. */
  itemAmount: number
  assemblyCount?: number
  assemblyUnit?: string | null
  /** Pieces, for its exploded pictures. */
  assemblyQuantity?: number
  partType?: 'TIRE' | (string & {})
  /** Of tyres. */
  specialParameterVos?: SpecialParameter[] | null
  /** "NotEnquiry" until suppliers are asked. */
  itemStatus?: 'NotEnquiry' | (string & {})
  frontEndStatus?: 'WaitTranslation' | 'WaitQuote' | 'Quoted' | (string & {})
  rearEndStatus?: 'NotEnquiry' | 'WaitManualTranslation' | (string & {})
  partStatus?: keyof typeof enums.partStatus
  explodedPicInfos?: ExplodedPicInfo[] | null
  partsRelationship?: string
  /** The shop's remark and photos. */
  itemDescription?: string
  itemImgs?: string[] | null
  showWorkOrderFlag?: boolean
  shopPartsWorkOrderInfo?: PartAuditInfo | null
  /** How many quotes show before the user asks for all. */
  productShowNum?: number
  items?: QuoteItem[] | null
}

/** The audit of a part, of a tyre size for instance. */
export interface PartAuditInfo extends Partial<TireAuditPictures> {
  workOrderDesc?: string
  status?: 'WAIT_APPROVAL' | 'APPROVAL_REFUSE' | (string & {})
  statusDesc?: string
  /** Why it was refused. */
  refuseMsg?: string
  taskId?: string
}

/** What a supplier offers for a part. Prices are in yuan, times in minutes. */
export interface QuoteItem {
  quoteItemInfoId: number | string
  /** The goods, for cart and freight. */
  metaId: number | string
  pname?: string
  /** 1: the mall's own stock; anything else comes from a supplier. */
  itemSrc?: number
  /** 1: own stock with an activity. */
  itemSrcActivityTag?: number
  /** Warnings. */
  productTipList?: string[] | null

  productTagDesc?: string
  marketingLabel?: string
  hotSellBrand?: boolean
  suggestProduct?: boolean
  brandTag?: 'Factory' | 'InternationalBrand' | 'DetachedPart' | 'DomesticBrand' | (string & {})
  warrantyItemList?: { value?: number | string; unit?: string }[] | null
  courierWay?: 'PrtWay' | (string & {})
  /** Whether a tyre runs without air; absent for other parts. */
  cpTireRof?: boolean | null
  productionCycle?: string
  /** The supplier has quoted a part that replaces the one asked for. */
  oeReplaceProductFlag?: boolean

  /** With tax. */
  sellPrice?: number
  zelvoPrice?: number
  /** The price by the number of tyres. */
  tireTakePriceModuleTypeList?: { num?: number; takePrice?: number }[] | null
  /** What the shop may ask of its customer. */
  pprice?: number

  /** In the small warehouse. */
  inventoryNum?: number
  /** In the shop. */
  distributionInventory?: number
  /** 1: in stock; 2: to be ordered. */
  itemArrivalAging?: number
  /** How long it takes to get goods that have to be ordered: told by the supplier, or reckoned. */
  prepareGoodTimespan?: number
  prepareGoodTimespanUnit?: 'HOUR' | 'DAY' | 'MINUTE' | (string & {})
  itemTimeArrivalMin?: number
  pointOfOrigin?: string
  distributionTime?: number
  distanceStr?: string

  orderTag?: 'Ordered' | (string & {})
  orderTagName?: string
  /** The supplier's remark and pictures. */
  pdescription?: string
  pimgs?: string[] | null
  supplierAliasName?: string
  isRefinedSupplier?: boolean
  supplierCallable?: boolean

  /** Chosen for the car owner's offer, and how many pieces. Both are the page's own. */
  checked?: boolean
  amount?: number
}

/** What the garage of the car's maker asks for the part. */
export interface Price4sInfo {
  quoteItemId: number | string
  /** In yuan. */
  price4s?: number
  oe?: string
}

/** Chosen options of a filter, by their keys. */
export interface QuoteFilterCondition {
  key: string
  /** How the options combine; the backend's own word. */
  rela?: string
  itemList: string[]
}

export interface QuoteFilterGroup {
  key: string
  value: string
  rela?: string
  itemList: { key: string; value: string }[]
}

export interface SortOption {
  dictionaryName: string
  dictionaryValue: string
}

export interface DemandDetailQuery {
  enquiryNo: string
  enquiryChannelType?: string
  /** "spot": only what is in stock. */
  itemArrivalAging: 'spot' | 'placeAnOrder' | ''
  orderBy: string
  queryDetaiParas: QuoteFilterCondition[]
  supplierIds?: string[]
}

export const queryDetailList = (query: DemandDetailQuery, options?: MallRequestOptions) =>
  http.ask<DemandDetail>(apis.queryDetailList, query, options)

export const getPrice4sByEnquiry = (enquiryNo: string, quoteItemIdList: (number | string)[]) =>
  http.ask<{ price4sInfoList?: Price4sInfo[] } | null>(
    apis.getPrice4sByEnquiry,
    { enquiryNo, quoteItemIdList },
    silent,
  )

export async function detailSelect(enquiryNo: string) {
  const groups = await http.ask<QuoteFilterGroup[] | null>(apis.detailSelect, { enquiryNo }, silent)
  return groups?.map((group) => ({
    ...group,
    itemList: (group.itemList ?? []).filter(({ value }) => value),
  }))
}

export const getSortOptions = () =>
  http.ask<SortOption[] | null>(apis.getDictionaryByTypeName, { typeName: 'draVikV3_sort' }, silent)

/** Whether shops may ask for more quotes. */
export const getAdditionalQuoteSwitch = () =>
  http.ask<boolean | null>(apis.getAdditionalQuoteSwitch, {}, silent)

export const startQuiry = (enquiryNo: string) => http.ask(apis.startQuiry, { enquiryNo })

export const closeDemand = (body: {
  enquiryNo: string
  technicianId?: string
  technicianName?: string
}) => http.ask(apis.closeDemand, body)

export const delParts = (enquiryNo: string, enquiryItemIds: DemandItem['enquiryItemId'][]) =>
  http.ask(apis.delParts, { enquiryNo, enquiryItemIds })

export interface PartNote {
  itemImgs?: string[]
  itemDescription?: string
}

export const saveNotesAndPhoto = (
  body: { enquiryNo: string; id: DemandItem['enquiryItemId'] } & PartNote,
) => http.ask(apis.saveNotesAndPhoto, body)

export const updateDemandItemNum = (body: {
  enquiryNo: string
  id: DemandItem['enquiryItemId']
  itemAmount: number
}) => http.ask(apis.updateDemandItemNum, body, noLoading)

/** A number that connects the caller with the supplier. */
export const getSupplierCallNumber = (body: {
  callerPhone: string
  quoteItemId: QuoteItem['quoteItemInfoId']
  enquiryNo: string
}) =>
  http.post<{ virtualPhone: string }>(apis.getSupplierCallNumber, body, {
    preventDefaultErrorHandler: true,
  })

/** How a request for more quotes goes. */
export interface AdditionalQuoteTask {
  taskStatus: 'ERROR' | 'COMPLETED' | (string & {})
  quoteResultList?: { translationName: string; supplierIdList?: string[] | null }[] | null
}

export const getAdditionalQuoteTaskInfo = (enquiryNo: string, taskId: string) =>
  http.ask<AdditionalQuoteTask>(apis.getAdditionalQuoteTaskInfo, { enquiryNo, taskId }, silent)
