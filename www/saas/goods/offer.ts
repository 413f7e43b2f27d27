import { BIZ } from '@saas/frame/apiPrefixes'
import { post } from '@saas/frame/request/requestFactory'
import type { PageData, PageQuery } from '@saas/frame/store/pagedList'
import type { Id } from '@saas/frame/types'
import type { HourHundredths } from '@saas/frame/utils/hours'
import type { Fen } from '@saas/frame/utils/money'

/** A service that the shop offers. */
export interface ServiceItem {
  id: Id
  serviceName: string
  serviceCode: string
  /** For an hour. */
  hourPrice: Fen | null
  /** What it usually takes on a car of the class asked for; without a class it may be missing. */
  costHour?: HourHundredths
}

/** Goods that the shop can sell. */
export interface GoodsItem {
  /** The same as `goodsId`. */
  id: Id
  goodsId: Id
  goodsName: string
  brandName?: string
  specification?: string
  model?: string
  goodsCode?: string
  /** The catalogue's id. */
  pid?: Id
  /** A code of `PARAT_STANDARD`, or its text. */
  partsStandard?: number | string
  unit?: string
  sellPrice: Fen
  /** The shop's own stock. */
  usedNum: number
  /** What the parts mall holds for the shop. */
  zelvoAvailableNum: number
  /** Both together. */
  showUsedNum: number
}

/** What the pickers look for. */
export type ItemQuery = PageQuery & {
  keywords?: string
  /** Services: the car's class. Goods: their state. */
  condition?: string | number
  businessCode?: string
}

const ITEM = `${BIZ.STORE_PRODUCT}/product/mini/item/market`

export const getServiceList = ({ keywords, condition, ...query }: ItemQuery) =>
  post<PageData<ServiceItem>>(`${ITEM}/serviceGoods`, {
    ...query,
    goodsName: keywords,
    vehicleType: condition,
  })

export const getServiceGoodsByCode = (
  data: PageQuery & { vehicleType?: string; codeList: (string | undefined)[] },
) => post<ServiceItem[] | null>(`${ITEM}/getServiceGoodsByCode`, data)

export async function getGoodsList({
  keywords,
  condition,
  ...query
}: ItemQuery & { goodsIdList?: (Id | undefined)[] }): Promise<PageData<GoodsItem>> {
  const page = await post<PageData<Omit<GoodsItem, 'id' | 'showUsedNum'>> | null>(
    `${BIZ.STORE_ORDER}/inventory/mini/goods/query`,
    { ...query, goodsInfo: keywords, status: condition },
    {
      codes: {
        sellPrice: Number,
        usedNum: Number,
        zelvoAvailableNum: Number,
        partsStandard: Number,
      },
    },
  )
  const list = page?.list?.map((goods) => {
    const [usedNum, zelvoAvailableNum] = [goods.usedNum || 0, goods.zelvoAvailableNum || 0]
    const showUsedNum = usedNum + zelvoAvailableNum
    return { ...goods, id: goods.goodsId, usedNum, zelvoAvailableNum, showUsedNum }
  })
  return { ...page, list }
}
