type Amount = number | string | null

/** What a warehouse has of the goods. */
export interface WarehouseOffer {
  /** "preWareHouse": a front warehouse near the shop; any other is a central one. */
  type?: string
  inventory?: number | null
  /** Minutes until the goods arrive. */
  arrivedTime?: Amount
  /** In km. */
  ridingDistance?: Amount
}

export interface GoodsActivity {
  /** "isPro": a rebate activity, with a page of its own. */
  type?: string
  activityNo?: string
  name?: string
  /** A short word for a tag. */
  typeWord?: string
}

/** One of the goods that a search of the malls finds. */
export interface Goods {
  uid: string
  image?: string | null
  productName: string
  /** Sold by the platform itself. */
  isSelf?: boolean
  /** How many the car needs. */
  unitCount?: Amount
  /** In yuan. */
  productPrice?: { salesPrice?: Amount } | null
  salesVolume?: Amount
  warehousePerformances?: WarehouseOffer[] | null
  marketingActivities?: GoodsActivity[] | null
}

export type SortType = 'COMPOSITE' | 'SALES_DESC' | 'PRICE_ASC' | 'PRICE_DESC'

export const goodsOptions = {
  selfOnly: '仅看自营',
  stockOnly: '仅看有货',
  promotionOnly: '仅看促销',
} as const

type GoodsOption = keyof typeof goodsOptions

/** The facets that the user has chosen, by their codes. */
export interface ChosenFacets {
  /** One at most. */
  category: string[]
  brand: string[]
  attr: { key: string; value: string }[]
}

/** A search as its body goes to the backend. Pages add what they search by. */
export interface GoodsQuery {
  addressId?: string
  sortType: SortType
  filterCondition: {
    couponId?: string | null
    /** Only what arrives within hours. */
    hourReach: boolean
  } & { [Option in GoodsOption]?: boolean }
  queryCondition: ChosenFacets
  pageNum: number
  pageSize: number
}

/** What a search answers. */
export interface GoodsPage {
  results?: Goods[] | null
  hasNext?: boolean
}

/** Big counts only say that there are many. */
export const shortCount = (count?: number | null, most = 999) =>
  (count ?? 0) > most ? `${most}+` : String(count ?? 0)

/** With stocks as numbers: the backend may send the text "0", which would pass for some. */
export const stockCounted = <Item extends Pick<Goods, 'warehousePerformances'>>(
  goods: Item,
): Item => ({
  ...goods,
  warehousePerformances: (goods.warehousePerformances ?? []).map((offer) => ({
    ...offer,
    inventory: Math.max(Number(offer.inventory), 0) || 0,
  })),
})
