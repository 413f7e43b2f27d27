/*
 * Serves fixed catalogues: the steps of a car picker, the shop's business categories and a tree of
 * goods. The picker's steps hang together by their values: a Brand goes into the search for
 * series, and the ProductID made there is what the later steps compare vehicleId with. Both trees
 * are built once on loading, so their codes and ids stay the same from request to request.
 */
import { car, photo } from '../hosts/shop'
import type { Handlers } from './http'

/**
 * The form is letter, hyphen, name, with single spaces between. The popular brands are matched by
 * the end of this text, and series takes its third word.
 */
const brands = [
  'A - 安驰',
  'A - 奥森',
  'B - 北辰',
  'B - 博野',
  'C - 长岭',
  'D - 东港',
  'F - 风和',
  'G - 光岳',
  'H - 海川',
  'H - 恒峰',
  'J - 锦程',
  'L - 蓝屿',
  'M - 明途',
  'N - 南岭',
  'Q - 启越',
  'S - 盛原',
  'T - 天枢',
  'W - 望江',
  'X - 新野',
  'Y - 远途',
  'Z - 中骏',
].map((Brand) => ({ Brand, LogoUrl: photo }))

const popular = ['北辰', '南岭', '远途', '海川', '启越']

/**
 * Every brand has the same four series. 'B - 北辰' splits into three words, and the third, '北辰',
 * becomes the BrandType.
 */
const series = (brand: string) =>
  ['S5', 'E3', 'X7', 'L9'].map((CarName) => ({
    CarName,
    ProductID: `VE-${CarName}`,
    BrandType: brand.split(' ')[2],
  }))

/** The cars that the store app's picker offers. The electric E3 ends with its model year. */
const cars: Handlers = {
  'GET /api/store-saas-crm/crm/vehicleAdaptation/brandList/authenticated': () => ({
    allBrandList: brands,
    hotBrandList: brands.filter(({ Brand }) => popular.some((name) => Brand.endsWith(name))),
  }),
  'GET /api/store-saas-crm/crm/vehicleAdaptation/search/barndname/authenticated': ({ query }) =>
    series(query.brandName!),
  'GET /api/store-saas-crm/crm/vehicleAdaptation/outputVolume/list/authenticated': ({ query }) =>
    (query.vehicleId === 'VE-E3' ? ['纯电'] : [car.paiLiang, '2.0T']).map((PaiLiang) => ({
      PaiLiang,
    })),
  'GET /api/store-saas-crm/crm/vehicleAdaptation/year/list/authenticated': () =>
    ['2024', '2023', car.nian, '2019'].map((Nian) => ({ Nian })),
  'GET /api/store-saas-crm/crm/vehicleAdaptation/tid/list/authenticated': ({ query }) =>
    query.vehicleId === 'VE-E3'
      ? []
      : ['舒适型', car.salesName, '四驱旗舰型 七座'].map((SalesName, index) => ({
          SalesName,
          Tid: String(50_000 + index),
          AvgPrice: 12.8 + index * 3,
          Tires: '225/55R17',
        })),
}

const business = {
  保养: ['小保养', '大保养', '空调养护'],
  轮胎: ['换胎补胎', '四轮定位'],
  美容: ['洗车', '打蜡镀晶', '内饰清洁'],
  钣喷: ['钣金', '喷漆'],
  维修: ['制动系统', '底盘悬挂', '电器线路', '发动机'],
}

/**
 * Codes follow from positions: 保养 is B1 and its second entry 大保养 is B102. An entry put in the
 * middle shifts the codes after it.
 */
export const businessCategories = Object.entries(business).map(([name, names], first) => ({
  code: `B${first + 1}`,
  name,
  subNodeList: names.map((sub, second) => ({ code: `B${first + 1}0${second + 1}`, name: sub })),
}))

interface GoodsNames {
  [name: string]: GoodsNames | null
}

const goods: GoodsNames = {
  保养件: { 机油: { 全合成: null, 半合成: null }, 滤清器: { 机油滤: null, 空气滤: null } },
  轮胎: { 夏季胎: null, 冬季胎: null },
  玻璃水: null,
}

let lastId = 100
/**
 * A node draws its id before its children do, so numbers run from the top down: 保养件 is 101, 机油
 * 102, 全合成 103, 半合成 104, 滤清器 105. Null marks a leaf, which gets no childList.
 */
const goodsNodes = (names: GoodsNames): object[] =>
  Object.entries(names).map(([categoryName, below]) => ({
    categoryId: ++lastId,
    categoryName,
    isLeaf: !below,
    ...(below && { childList: goodsNodes(below) }),
  }))
/**
 * Kept rather than built for each request, since lastId runs on and every build would give new
 * ids.
 */
const goodsTree = goodsNodes(goods)

export const catalogues: Handlers = {
  ...cars,
  'GET /api/store-saas-order/order/businessCategory/show/authenticated': () => businessCategories,
  'POST /api/store-saas-product/product/baseProduct/getTenantCategoryTree': () => goodsTree,
}
