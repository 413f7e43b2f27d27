import type { UserEnv } from '@mall/host/ua'

type ByHost = Partial<Record<UserEnv, string>>

/** The mall's fixed value tables: codes as the backend spells them, and their texts. */
export const enums = {
  /** Purchase demands. */
  demandStatus: {
    NOT_QUOTED: '未报价',
    SECTION_QUOTED: '部分报价',
    ALL_QUOTED: '全部报价',
    PLACE_AN_ORDER: '已下单',
    CLOSE: '已关闭',
    INVALIDATION: '已失效',
  },
  /** Parts of a demand. */
  partStatus: {
    WaitEnquiry: '待询价',
    Translationing: '译码中',
    Quoteing: '报价中',
    Quoted: '已报价',
    Ordered: '已下单',
    Deleted: '已删除',
    WAIT_APPROVAL: '审核中',
    APPROVAL_REFUSE: '审核不通过',
  },
  partDataStatus: {
    WaitTranslation: '待译码',
    WaitQuote: '待报价',
    Quoted: '已报价',
    Ordered: '已下单',
    Deleted: '删除',
  },
  partActionStatus: {
    NotEnquiry: '未询价',
    WaitManualTranslation: '待人工译码',
    WaitManualQuote: '待人工报价',
    ManualQuoted: '已人工报价',
    Ordered: '已下单',
    Deleted: '已删除',
  },
  tireAndBatteryObj: { tire: '轮胎', battery: '蓄电池' },
  deliveryTimeType: {
    SEND_IMMEDIATELY: '立即送',
    TODAY: '今天',
    TOMORROW: '明天',
    AFTER_TOMORROW: '后天',
  },
  weeks: ['日', '一', '二', '三', '四', '五', '六'],
  deliveryType: {
    SPEEDY: '快速配送',
    COMMON: '普通配送',
    DELIVERY: '配送',
    SELF_DELIVERY: '自提',
  },
  activityType: { FREE_DELIVERY: '包邮', REDUCE_DELIVERY: '运费减免' },
  /** Sent when a demand is created or extended; the Partora app has no code. */
  enquiryChannelType: { olvane: 'OLVANE_YUN', dravik: 'DRA_VIK' } as ByHost,
  /** Sent with part searches, VIN checks and spec look-ups. */
  enquirySearchSource: {
    olvane: 'OLVANE_YUN',
    dravik: 'ZELVO_DRAVIK',
    prt: 'PARTORA',
  } as ByHost,
  cartGroupType: {
    User: 'user',
    Merchants: 'merchants',
    Car: 'car',
    Enquiry: 'enquiry',
    Promotion: 'promotion',
    Product: 'product',
  },
  arrivalAgingType: { Current: 1, Order: 2 },
  productChannel: { Self: 1, OutStandard: 2, OutNonStandard: 3 },
  /** Why a cart line can or cannot be bought. */
  productStatus: {
    Normal: 0,
    ProductInvalid: 1,
    ActiveProductOffShelf: 2,
    ExpiredActive: 3,
    ActiveProductZeroStock: 4,
    ExceedLimit: 5,
    UnderStartPurchase: 6,
    ProductOffShelf: 7,
    LessStock: 8,
    NoStock: 9,
    CloseEnqiury: 10,
  },
  /** Where a cart line comes from. */
  productSource: { NormalShop: 0, EnquirySelf: 1, EnquiryOut: 2, PRTActive: 3 },
  /** Sources whose goods are the mall's own and need stock. */
  selfProductSource: [0, 1, 3],
}
