import type { ChosenFacets, GoodsQuery } from '../../../www/mall/goods/goods'
import { type Call, type Handlers, refuse } from '../http'
import { goods, type MallGoods, traders } from './goods'

interface Search extends GoodsQuery {
  searchWord?: string
  traderId?: string
  /** Of the maintenance goods for a car. */
  adaptationCategoryId?: string
  adaptationAttributeReqs?: { propertyName: string; propertyValue: string }[]
}

const categoryNames: Record<string, string> = {
  301: '轮胎',
  402: '雨刮器',
  501: '机油',
  502: '滤清器',
  601: '防冻液',
}

/** Words that the backend knows better ones for. */
const synonyms: Record<string, string | undefined> = { 车胎: '轮胎', 润滑油: '机油' }

const tyreKeys = ['30101', '30102', '30103']

const hasAttribute = (item: MallGoods, { key, value }: ChosenFacets['attr'][number]) => {
  const part = tyreKeys.indexOf(key)
  return part < 0 ? item.attributes[key] === value : item.size?.[part] === value
}

function found(search: Search) {
  const { searchWord = '', traderId, adaptationCategoryId, adaptationAttributeReqs = [] } = search
  // Each may be left out, as the developers' page does.
  const { hourReach, selfOnly, stockOnly, promotionOnly } = search.filterCondition ?? {}
  const { category = [], brand = [], attr = [] } = search.queryCondition ?? {}
  return goods.filter((item) => {
    const offers = item.warehousePerformances ?? []
    return (
      `${item.productName} ${categoryNames[item.category]}`.includes(searchWord) &&
      (!traderId || item.traderId === traderId) &&
      (!adaptationCategoryId || item.fittedTo?.startsWith(adaptationCategoryId)) &&
      adaptationAttributeReqs.every(
        ({ propertyName, propertyValue }) => item.attributes[propertyName] === propertyValue,
      ) &&
      (!hourReach || offers.some(({ type }) => type === 'preWareHouse')) &&
      (!selfOnly || item.isSelf) &&
      (!stockOnly || offers.some(({ inventory }) => Number(inventory))) &&
      (!promotionOnly || item.marketingActivities?.length) &&
      (!category.length || category.includes(item.category)) &&
      (!brand.length || brand.includes(item.brand)) &&
      attr.every((chosen) => hasAttribute(item, chosen))
    )
  })
}

const priceOf = ({ productPrice }: MallGoods) => Number(productPrice?.salesPrice ?? 0)

const orders: Record<string, (one: MallGoods, other: MallGoods) => number> = {
  SALES_DESC: (one, other) => Number(other.salesVolume) - Number(one.salesVolume),
  PRICE_ASC: (one, other) => priceOf(one) - priceOf(other),
  PRICE_DESC: (one, other) => priceOf(other) - priceOf(one),
}

function pageOf(search: Search) {
  const rows = found(search).sort(orders[search.sortType])
  const end = search.pageNum * search.pageSize
  return { results: rows.slice(end - search.pageSize, end), hasNext: end < rows.length }
}

const counted = (items: MallGoods[], codeOf: (item: MallGoods) => string) =>
  [...new Set(items.map(codeOf))].map((codeId) => ({
    codeId,
    codeName: categoryNames[codeId] ?? codeId,
    productCount: items.filter((item) => codeOf(item) === codeId).length,
  }))

const unique = (texts: (string | undefined)[]) =>
  [...new Set(texts)].filter((text) => text !== undefined).sort()

function attributes({ catalogId }: Search & { catalogId: string }) {
  const items = goods.filter(({ category }) => category === catalogId)
  const names = unique(items.flatMap((item) => Object.keys(item.attributes)))
  const tyres = items.flatMap(({ size }) => (size ? [size] : []))
  return {
    attrGroups: names.map((attrName) => ({
      attrName,
      items: unique(items.map((item) => item.attributes[attrName])).map((attributeValue) => ({
        attributeId: attrName,
        attributeValue,
      })),
    })),
    tireSizes: unique(tyres.map(([width]) => width)).map((width) => {
      const ofWidth = tyres.filter((size) => size[0] === width)
      return {
        width,
        aspectRatioList: unique(ofWidth.map(([, ratio]) => ratio)).map((aspectRatio) => ({
          aspectRatio,
          rimList: unique(
            ofWidth.filter(([, ratio]) => ratio === aspectRatio).map(([, , rim]) => rim),
          ).map((rim) => ({ rim })),
        })),
      }
    }),
  }
}

const category = (id: string, categoryName: string, childrenList: object[] = []) => ({
  id,
  categoryName,
  childrenList,
})

const fittedCategories = [
  {
    ...category('1', '保养', [
      category('111', '滤清器', [category('1111', '机油滤清器'), category('1112', '空气滤清器')]),
      category('112', '机油'),
      category('121', '防冻液与冷却液'),
    ]),
    image: '/sandbox/pictures/boiler.svg',
  },
  {
    ...category('2', '易损件', [category('211', '雨刮器'), category('212', '火花塞')]),
    image: '/sandbox/pictures/car.svg',
  },
  { ...category('3', '轮胎', [category('311', '轮胎')]), image: '/sandbox/pictures/speed.svg' },
]

const specification = (propertyName: string, ...values: string[]) => ({
  propertyName,
  propertyValues: values.map((propertyValue) => ({
    propertyValue,
    selectPropertyValues: [{ partType: '机油', propertyName, propertyValue, relationId: 1 }],
  })),
})

/** Oil is only found once its grade and volume are known. */
const oilSpecifications = [
  specification('粘度', '5W-30', '0W-20', '10W-40'),
  specification('容量', '4L', '1L'),
]

const product = 'POST /prt-shop-app/product/productServiceApi'
const facets = (kind: '' | 'ByTrader' | 'ByAdaptation'): Handlers => ({
  [`POST /prt-shop-app/category/categoryServiceApi/getProductCategory${kind}`]: ({ body }: Call) =>
    counted(found(body), (item) => item.category),
  [`POST /prt-shop-app/brand/brandServiceApi/getProductBrand${kind}`]: ({ body }: Call) =>
    counted(found(body), (item) => item.brand),
  [`POST /prt-shop-app/product/categoryAttrsServiceApi/getProductCategoryAttrs${kind}`]: ({
    body,
  }: Call) => attributes(body),
})

/** Goods by word, trader or car, and what narrows them down. */
export const goodsSearch: Handlers = {
  ...facets(''),
  ...facets('ByTrader'),
  ...facets('ByAdaptation'),
  [`${product}/searchProduct`]: ({ body }: Call) => pageOf(body),
  [`${product}/searchProductByTrader`]: ({ body }: Call) => pageOf(body),
  [`${product}/searchProductByAdaptation`]: ({ body }: Call) =>
    body.adaptationCategoryId === '112' && !body.adaptationAttributeReqs.length
      ? { adaptationCategoryV2: oilSpecifications }
      : { adaptationCategoryV2: [], searchProducts: pageOf(body) },
  'POST /prt-shop-app/product/commonServiceApi/getSuggestBySearchWord': ({ body }: Call) => ({
    synonym: synonyms[body.searchWord] ?? '',
  }),
  'POST /prt-shop-app/category/categoryServiceApi/getAdaptationCategory': () => fittedCategories,
  'POST /prt-shop-app/trader/traderServiceApi/getTraderInfoById': ({ body }: Call) =>
    traders.find(({ uid }) => uid === body.traderId) ?? refuse(30002, '店铺不存在'),
}
