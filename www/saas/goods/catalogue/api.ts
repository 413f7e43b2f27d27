import { BIZ } from '@saas/frame/apiPrefixes'
import { post, request } from '@saas/frame/request/requestFactory'
import type { PageData, PageQuery } from '@saas/frame/store/pagedList'
import type { Id } from '@saas/frame/types'
import type { Fen, Yuan } from '@saas/frame/utils/money'

/** What goods are filed under: two levels of business, as their field picks them. */
interface BusinessCategory {
  preBusinessCategoryCode?: string
  preBusinessCategoryName?: string
  businessCategoryCode?: string
  businessCategoryName?: string
}

/** Up to five levels of the goods-category tree, from the top. */
interface CategoryPath {
  firstCategory?: Id
  firstCategoryName?: string
  secondCategory?: Id
  secondCategoryName?: string
  thirdCategory?: Id
  thirdCategoryName?: string
  fourthCategory?: Id
  fourthCategoryName?: string
  fifthCategory?: Id
  fifthCategoryName?: string
}

/** What their form shows. */
export interface GoodsFields extends BusinessCategory {
  code: string
  name: string
  brand?: string
  model?: string
  unit: string
  specification: string
  oeCode?: string
  productOrigin?: string
  /** One of `PARAT_STANDARD`, with its label. */
  partsStandard?: number
  partsStandardStr?: string
  /** 0 is valid, 1 isn't. */
  status: 0 | 1
  purchasePrice: Fen
  sellPrice: Fen
  wholesalePrice?: Fen
  remark?: string
  /** The code of the cloud goods that they were taken over from. */
  spuCode?: string
}

/** Goods of the shop. Rows of the list have the main fields only. */
export interface GoodsRecord extends GoodsFields, CategoryPath {
  id: Id
  /** Taken over from the cloud catalogue. */
  sourceFlag?: boolean | number | null
}

/** New goods, or changed ones with their id. */
export interface GoodsSaveRequest extends GoodsFields, CategoryPath {
  id?: Id
  /** The last level of the path. */
  categoryId?: Id
  spuCategoryCode?: ''
  /** Of goods that are taken over from the cloud: the catalogue's id and name. */
  spuId?: Id
  spuName?: string
  categoryName?: string
}

/** Goods of the platform's cloud catalogue. Rows of the list have the main fields only. */
export interface SpuRecord extends BusinessCategory {
  /** The code by which it is fetched and taken over. */
  pid: string
  id: Id
  name: string
  brand?: string
  model?: string
  oeCode?: string
  remark?: string
  unit?: string
  specification?: string
  /** To buy. */
  price?: Yuan
  /** To sell. */
  marketingPrice?: Yuan
  status?: 0 | 1
  spuCategoryResp?: { id: Id } | null
  /** The shop has a copy. */
  isDownload?: boolean
}

/** What goods sell for that were bought at one price; only where stock is costed by batch. */
export interface GoodsPriceItem {
  priceItemId: Id
  purchasePrice?: Fen | null
  sellPrice?: Fen | null
}

export type GoodsQuery = PageQuery & {
  /** A text to look for in names, brands and codes. */
  search?: string
  status?: 0 | 1 | null
  preBusinessCategoryCode?: string
}

/** The page's number is `pageIndex`, its size `pageNum`. */
export interface SpuQuery {
  pageIndex: number
  pageNum: number
  /** A text to look for. */
  search?: string
}

const PRODUCT = `${BIZ.STORE_PRODUCT}/product`
const GOODS = `${PRODUCT}/mini/goods`

const codes = { status: Number, partsStandard: Number }

export const getGoodList = (query: GoodsQuery) =>
  post<PageData<GoodsRecord>>(
    `${GOODS}/listV3`,
    { goodsSource: '', search: '', ...query },
    { codes },
  )

export const toEdit = (id: Id) => request<GoodsRecord>(`${GOODS}/toEdit`, { params: { id }, codes })

/** Saved goods have their prices as texts. Of stored ones a price may be missing. */
const withPriceTexts = (goods: GoodsSaveRequest) => ({
  ...goods,
  purchasePrice: String(goods.purchasePrice ?? 0),
  sellPrice: String(goods.sellPrice ?? 0),
  wholesalePrice: goods.wholesalePrice?.toString(),
})

export const addGood = (goods: GoodsSaveRequest) => post(`${GOODS}/add`, withPriceTexts(goods))

export const editGood = (goods: GoodsSaveRequest) => post(`${GOODS}/edit`, withPriceTexts(goods))

/** The names of the units that goods are counted in. */
export async function getUintList() {
  const answer = await request<{ unitList?: string[] | null } | null>(`${PRODUCT}/mini/uint/list`)
  return answer?.unitList ?? []
}

export const brandQuery = (data: PageQuery & { search?: string }) =>
  post<PageData<{ brandName: string }>>(`${GOODS}/brand/query`, { search: '', ...data })

/** The next free code: "SPBD" for goods of the shop's own, "SP" for those from the cloud. */
export async function newCode(series: 'SPBD' | 'SP') {
  const params = { queryGoodsListReq: series }
  const answer = await request<{ newCode: string }>(`${PRODUCT}/autoCode/new`, { params })
  return answer.newCode
}

export async function getSpuPageList({
  search = '',
  ...page
}: SpuQuery): Promise<PageData<SpuRecord>> {
  const answer = await post<{ dataList?: SpuRecord[] | null; totalNum?: number } | null>(
    `${PRODUCT}/baseProduct/getSpuPageList`,
    { ...page, param: { search, type: 'good' } },
    { codes },
  )
  return { list: answer?.dataList, total: answer?.totalNum }
}

/** The cloud catalogue has a tenant of its own. */
const catalogueTenant = 1062

export const getSpuByPid = (pid: string) =>
  request<SpuRecord>(`${PRODUCT}/baseProduct/getSpuByPid`, {
    params: { pid, tenantId: catalogueTenant },
    codes,
  })

export const getGoodsPriceByGoodsId = async (goodsId: Id) =>
  (await post<GoodsPriceItem[] | null>(`${PRODUCT}/item/getGoodsPriceByGoodsId`, { goodsId })) ?? []

export const editGoodsPriceItemList = (
  goodsId: Id,
  itemList: Pick<GoodsPriceItem, 'priceItemId' | 'sellPrice'>[],
) => post(`${PRODUCT}/item/editGoodsPriceItemList`, { itemList, goodsId })
