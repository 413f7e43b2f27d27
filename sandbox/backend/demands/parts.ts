/*
 * Builds the parts and quotes of which the sample demands are made. `quote` fills in an outside
 * supplier's offer, `own` lays the mall's own values over it, and `part` wraps offers and derives
 * the statuses from whether there are any. In all three the `fields` argument is applied last and
 * wins. The exported makers are functions because demands change their parts in place, so each
 * call must give new objects with new ids.
 */
import { picture } from '../../pictures'

/**
 * Shared by parts and quotes, so an id isn't used twice among them. Quotes are built before the
 * part that holds them: on a first call `brakePads` would give its quotes 101 to 103 and the part
 * 104.
 */
let lastId = 100

export type Fields = Record<string, unknown>

export interface Quote extends Fields {
  quoteItemInfoId: number
  /**
   * 2 for an offer made by `quote`, 1 for one made by `own`.
   */
  itemSrc: number
  sellPrice: number
  supplierAliasName: string
}

export interface Part extends Fields {
  id: number
  /**
   * Starts equal to `id`; changes to a part look it up by this one.
   */
  enquiryItemId: number
  /**
   * May be the user's word, such as 前刹车皮, while `normItemName` holds the standard 前刹车片 by which
   * quotes are matched.
   */
  itemName: string
  normItemName: string
  itemAmount: number
  /**
   * While this is `NotEnquiry` the part can still be changed or deleted.
   */
  itemStatus: string
  partStatus: string
  items: Quote[]
}

export const quote = (pname: string, sellPrice: number, fields: Fields = {}): Quote => {
  const id = ++lastId
  return {
    quoteItemInfoId: id,
    metaId: `M${id}`,
    translationId: id,
    pname,
    sellPrice,
    brandTag: 'DomesticBrand',
    warrantyItemList: [{ value: 12, unit: '个月' }],
    itemSrc: 2,
    itemArrivalAging: 1,
    pointOfOrigin: '上海',
    distributionTime: 125,
    distanceStr: '8.2km',
    supplierAliasName: '东港汽配城',
    supplierCallable: true,
    ...fields,
  }
}

/**
 * Its values replace those of `quote` and are themselves replaced by `fields`: the wipers have 12
 * in stock instead of 3.
 */
const own = (pname: string, sellPrice: number, fields: Fields = {}) =>
  quote(pname, sellPrice, {
    itemSrc: 1,
    productTagDesc: '自营',
    courierWay: 'PrtWay',
    inventoryNum: 3,
    distributionInventory: 1,
    distributionTime: 45,
    distanceStr: '2.1km',
    supplierAliasName: 'Partora自营',
    supplierCallable: false,
    isRefinedSupplier: true,
    ...fields,
  })

/**
 * An empty list of quotes makes a part that hasn't been asked for. A caller that wants quotes on
 * such a part has to set the statuses back through `fields`, as `wipers` does.
 */
const part = (normItemName: string, items: Quote[], fields: Fields = {}): Part => {
  const id = ++lastId
  return {
    id,
    enquiryItemId: id,
    itemName: normItemName,
    normItemName,
    itemOe: `OE${80_000 + id}`,
    itemAmount: 1,
    itemStatus: items.length ? 'Enquiried' : 'NotEnquiry',
    frontEndStatus: items.length ? 'Quoted' : 'WaitQuote',
    rearEndStatus: items.length ? 'ManualQuoted' : 'NotEnquiry',
    partStatus: items.length ? 'Quoted' : 'WaitEnquiry',
    productShowNum: 2,
    items,
    ...fields,
  }
}

export const brakePads = () =>
  part(
    '前刹车片',
    [
      own('远驰 陶瓷刹车片 前轮 四片装', 186, { hotSellBrand: true, pprice: 268 }),
      quote('原厂 前刹车片', 428, {
        brandTag: 'Factory',
        oeReplaceProductFlag: true,
        pimgs: [picture('brake-pads'), picture('box')],
        pdescription: '原包装，带感应线',
      }),
      quote('恒峰 前刹车片', 152.5, {
        itemArrivalAging: 2,
        prepareGoodTimespan: 2,
        prepareGoodTimespanUnit: 'DAY',
      }),
    ],
    {
      itemName: '前刹车皮',
      assemblyCount: 1,
      assemblyUnit: '套',
      assemblyQuantity: 1,
      partsRelationship: 'ASSEMBLY',
      partsRelationshipValue: '总成',
      partsRelationshipDesc: '含左右两侧刹车片与消音片',
      itemDescription: '要陶瓷的',
      itemImgs: [picture('brake-pads')],
      explodedPicInfos: [
        {
          picNo: '34-116',
          orderNo: '2',
          picUrl: picture('brake-pads'),
          picHotspots: [{ minX: 120, minY: 120, maxX: 220, maxY: 200 }],
        },
      ],
    },
  )

export const tyre = () =>
  part(
    '轮胎',
    [
      own('恒达 225/55R17 静音轮胎', 560, {
        cpTireRof: false,
        zelvoPrice: 599,
        tireTakePriceModuleTypeList: [
          { num: 2, takePrice: 545 },
          { num: 4, takePrice: 520 },
        ],
        inventoryNum: 12,
      }),
    ],
    {
      partType: 'TIRE',
      itemAmount: 2,
      specialParameterVos: [{ propertyName: '规格', propertyValue: '225/55R17' }],
    },
  )

/**
 * Without quotes the part counts as not asked for, and only its `partStatus` tells of the refusal.
 */
export const refusedTyre = () =>
  part('轮胎', [], {
    partType: 'TIRE',
    itemAmount: 2,
    partStatus: 'APPROVAL_REFUSE',
    specialParameterVos: [{ propertyName: '规格', propertyValue: '235/45R18' }],
    showWorkOrderFlag: true,
    shopPartsWorkOrderInfo: {
      workOrderDesc: '自选轮胎规格 235/45R18',
      status: 'APPROVAL_REFUSE',
      statusDesc: '审核不通过',
      refuseMsg: '看不清轮胎上的规格，请重新拍照',
      taskId: 'GD20270101008',
      frontImage: picture('car'),
      tailImage: picture('car'),
      tireImage: picture('speed'),
    },
  })

/** Goes with the brake pads whether one wants it or not. */
export const grease = () =>
  part('刹车消音膏', [quote('恒峰 消音膏', 12, { productionCycle: '3天' })], {
    repairRelationship: 'COMPULSORY_CHOOSE',
    repairRelationshipValue: '必选',
    repairRelationshipItemName: '前刹车片',
  })

/**
 * Has no quotes, so it starts as not asked for, and `letQuotesComeIn` falls back to a made-up
 * quote for it.
 */
export const filter = () => part('机油滤清器', [])

/** The mall offers what it has in stock before suppliers are asked. */
export const wipers = () =>
  part('雨刮器', [own('无骨雨刮器 24寸/18寸', 58, { inventoryNum: 12 })], {
    itemStatus: 'NotEnquiry',
    rearEndStatus: 'NotEnquiry',
  })
