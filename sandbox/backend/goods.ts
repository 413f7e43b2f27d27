import { cars } from './cars'
import { businessCategories } from './catalogues'
import { type Call, type Handlers, pageOf } from './http'
import { records } from './records'

/** The names and codes of a business category and of the one above it. */
function filedUnder(businessCategoryCode: string) {
  const first = businessCategories.find(({ code }) => businessCategoryCode.startsWith(code))!
  const second = first.subNodeList.find(({ code }) => code === businessCategoryCode)!
  return {
    preBusinessCategoryCode: first.code,
    preBusinessCategoryName: first.name,
    businessCategoryCode,
    businessCategoryName: second.name,
  }
}

/** From class A to F the same work takes longer. */
const classHours = (costHour: number) => ({
  ahour: costHour,
  bhour: costHour,
  chour: costHour + 20,
  dhour: costHour + 50,
  ehour: costHour + 100,
  fhour: costHour + 150,
})

const service = (
  id: string,
  serviceName: string,
  hourPrice: number,
  costHour: number,
  category: string,
  isHot = false,
) => ({
  id,
  serviceName,
  serviceCode: `FW${id}`,
  hourPrice,
  costHour,
  isHot,
  ...classHours(costHour),
  ...filedUnder(category),
  goodsSource: Number(id) % 3 ? 'LOCAL' : 'CLOUD',
  spuCode: '',
  status: '0',
  comment: '',
})

/** What the shop does: fen for an hour, and the hours that it takes, times 100. */
export const serviceRecords = records([
  service('3101', '标准洗车', 3500, 100, 'B301', true),
  service('3102', '精洗', 6800, 150, 'B301', true),
  service('3103', '内饰深度清洁', 8000, 300, 'B303', true),
  service('3104', '漆面打蜡', 9000, 200, 'B302', true),
  service('3105', '小保养工时', 8000, 100, 'B101'),
  service('3106', '大保养工时', 8000, 250, 'B102'),
  service('3107', '四轮定位', 12_000, 100, 'B202'),
  service('3108', '更换前刹车片', 9000, 150, 'B501'),
  service('3109', '更换轮胎（含动平衡、气门嘴与旧胎环保处理）', 3333, 50, 'B201'),
  service('3110', '空调系统清洗', 8800, 100, 'B103'),
  service('3111', '更换刹车油', 10_000, 80, 'B501'),
  service('3112', '更换后刹车片', 9000, 150, 'B501'),
  service('3113', '刹车盘光盘', 12_000, 120, 'B501'),
  service('3114', '更换减震器', 11_000, 200, 'B502'),
  service('3115', '更换下摆臂胶套', 11_000, 180, 'B502'),
  service('3116', '蓄电池检测与更换', 6000, 50, 'B503'),
  service('3117', '大灯更换与调光', 8000, 100, 'B503'),
  service('3118', '更换火花塞', 8000, 100, 'B504'),
  service('3119', '节气门清洗', 9800, 100, 'B504'),
  service('3120', '更换正时皮带套件', 15_000, 450, 'B504'),
  service('3121', '单面喷漆', 45_000, 100, 'B402'),
  service('3122', '车门钣金修复', 30_000, 200, 'B401'),
  service('3123', '镀晶', 98_000, 100, 'B302'),
  service('3124', '补胎', 5000, 50, 'B201'),
])

const goodsItem = (
  goodsId: string,
  goodsName: string,
  brandName: string,
  specification: string,
  unit: string,
  sellPrice: number,
  usedNum: number,
  zelvoAvailableNum = 0,
  category = 'B101',
) => ({
  id: goodsId,
  goodsId,
  goodsCode: `SP${goodsId}`,
  goodsName,
  brandName,
  specification,
  unit,
  sellPrice,
  wholesalePrice: Math.round(sellPrice * 0.8),
  usedNum,
  zelvoAvailableNum,
  ...filedUnder(category),
  purchasePrice: Math.round(sellPrice * 0.6),
  partsStandard: (Number(goodsId) % 4) + 1,
  status: 0,
  sourceFlag: Number(goodsId) % 3 === 0,
  spuCode: Number(goodsId) % 3 ? '' : `P${goodsId}`,
})

/** What the shop sells: fen, and pieces in stock here and in the parts mall. */
export const goodsRecords = records([
  goodsItem('4101', '全合成机油 5W-30', '润驰', '4L', '桶', 29_800, 36, 12),
  goodsItem('4102', '机油滤清器', '联峰', 'LF-208', '个', 3800, 50),
  goodsItem('4103', '空气滤清器', '联峰', 'LA-118', '个', 5800, 22),
  goodsItem('4104', '前刹车片 陶瓷', '稳达', '北辰 S5', '套', 36_800, 4, 6, 'B501'),
  goodsItem('4105', '225/55R17 静音轮胎', '恒达', '225/55R17 97W', '条', 56_900, 0, 8, 'B201'),
  goodsItem('4106', '玻璃水 -25℃', '清晨', '2L', '瓶', 1500, 120),
  goodsItem('4107', '静音雨刮器', '清晨', '24寸/18寸', '对', 12_800, 0, 0, 'B503'),
  goodsItem(
    '4108',
    '空调滤清器（活性炭、防花粉、PM2.5 三效合一）',
    '联峰',
    'LC-306',
    '个',
    8800,
    18,
  ),
  goodsItem('4109', '半合成机油 10W-40', '润驰', '4L', '桶', 16_800, 24, 40),
  goodsItem('4110', '后刹车片', '稳达', '北辰 S5', '套', 29_800, 6, 0, 'B501'),
  goodsItem('4111', '刹车油 DOT4', '润驰', '1L', '瓶', 6800, 15, 0, 'B501'),
  goodsItem('4112', '铱金火花塞', '明焰', 'MY-9', '支', 7800, 32, 16, 'B504'),
  goodsItem('4113', '免维护蓄电池 60Ah', '恒电', '12V 60Ah', '只', 52_000, 3, 10, 'B503'),
  goodsItem('4114', '防冻液 -35℃', '润驰', '4L', '桶', 8900, 20),
  goodsItem('4115', '205/55R16 经济型轮胎', '恒达', '205/55R16 91V', '条', 38_900, 12, 4, 'B201'),
  goodsItem('4116', '前减震器', '稳达', '南岭 E3', '支', 46_000, 0, 2, 'B502'),
  goodsItem('4117', '下摆臂胶套', '稳达', '通用', '个', 4500, 40, 0, 'B502'),
  goodsItem('4118', 'LED 大灯灯泡', '明焰', 'H7 55W', '对', 26_800, 9, 0, 'B503'),
  goodsItem('4119', '气门嘴', '恒达', 'TR414', '个', 300, 200, 0, 'B201'),
  goodsItem('4120', '正时皮带套件', '联峰', 'LT-771', '套', 68_000, 1, 3, 'B504'),
  goodsItem('4121', '内饰清洁剂', '清晨', '500ml', '瓶', 3900, 14, 0, 'B303'),
  goodsItem('4122', '镀晶剂套装', '清晨', '50ml', '盒', 58_000, 2, 0, 'B302'),
  goodsItem('4123', '变速箱油', '润驰', '1L', '瓶', 9800, 30),
])

const searched = <Row extends object>(rows: Row[], words = '') =>
  rows.filter((row) => Object.values(row).join(' ').includes(words))

/** Those of a category of either level. */
const inCategory = <Row extends { businessCategoryCode: string }>(rows: Row[], code?: string) =>
  code ? rows.filter(({ businessCategoryCode }) => businessCategoryCode.startsWith(code)) : rows

const withStatus = <Row extends { status: unknown }>(rows: Row[], status?: unknown) =>
  status == null || status === ''
    ? rows
    : rows.filter((row) => String(row.status) === String(status))

type Service = (typeof serviceRecords.all)[number]
type Goods = (typeof goodsRecords.all)[number]

/** The records as the service pages and the goods catalogue name their fields. */
export const localServiceOf = ({ serviceCode: code, serviceName: name, ...rest }: Service) => ({
  ...rest,
  code,
  name,
})
export const catalogueGoodsOf = (goods: Goods) => ({
  ...goods,
  code: goods.goodsCode,
  name: goods.goodsName,
  brand: goods.brandName,
})

function localServices({ codeList, searchByCodeList, ...body }: Call['body']) {
  if (searchByCodeList) {
    const codes = String(codeList).split(',')
    return codes.flatMap(
      (code) => serviceRecords.all.find(({ serviceCode }) => serviceCode === code) ?? [],
    )
  }
  const found = searched(serviceRecords.all, body.search || body.condition || '')
  return inCategory(withStatus(found, body.status), body.preBusinessCategoryCode)
}

const product = '/api/store-saas-product/product'

/** The goods and services that orders take up. */
const items: Handlers = {
  [`POST ${product}/mini/item/market/serviceGoods`]: (call: Call) => {
    const { goodsName, businessCode, vehicleType } = call.body
    const found = inCategory(searched(withStatus(serviceRecords.all, 0), goodsName), businessCode)
    const hour = `${String(vehicleType || 'A').toLowerCase()}hour` as 'ahour'
    return pageOf(
      found.map((one) => ({ ...one, costHour: one[hour] })),
      call,
    )
  },
  [`POST ${product}/mini/item/market/getServiceGoodsByCode`]: ({ body }: Call) =>
    serviceRecords.all.filter(({ serviceCode }) => body.codeList.includes(serviceCode)),
  [`GET ${product}/item/washOrder/getHotServices`]: () =>
    serviceRecords.all.filter(({ isHot }) => isHot),
  [`POST ${product}/item/washOrder/serviceGoods`]: (call: Call) => {
    const { goodsName, businessCode, pageNum } = call.body
    const washes = inCategory(withStatus(serviceRecords.all, 0), 'B3')
    const found = inCategory(searched(washes, goodsName), businessCode)
    return { ...pageOf(found, call), pageNum }
  },
  'POST /api/store-saas-order/inventory/mini/goods/query': (call: Call) => {
    const { goodsInfo, goodsIdList: ids, businessCode, status } = call.body
    const wanted = ids ? goodsRecords.all.filter(({ id }) => ids.includes(id)) : goodsRecords.all
    return pageOf(inCategory(searched(withStatus(wanted, status), goodsInfo), businessCode), call)
  },
  'POST /api/store-saas-order/inventory/goods/query/authenticated': (call: Call) => {
    const { goodsInfo, businessCode } = call.body
    const found = inCategory(searched(withStatus(goodsRecords.all, 0), goodsInfo), businessCode)
    const rows = found.map((one) => ({ ...one, totalNum: one.usedNum + 2, occupyNum: 2 }))
    return pageOf(rows, call)
  },
}

/** The shop's own services and goods, as their pages show them. */
const catalogue: Handlers = {
  [`POST ${product}/mini/serviceGoods/local/list`]: (call: Call) =>
    pageOf(localServices(call.body).map(localServiceOf), call),
  [`POST ${product}/mini/serviceGoods/detail`]: ({ body }: Call) => {
    const found = serviceRecords.all.find(({ serviceCode }) => serviceCode === body.code)
    return { serviceGoods: found && localServiceOf(found) }
  },
  [`GET ${product}/mini/serviceGoods/laborhour`]: () => ({ price: 8000 }),
  'GET /api/store-saas-crm/crm/vehicle/local/classification/list':
    cars['GET /api/store-saas-crm/crm/mini/local/classification/list']!,
  [`POST ${product}/mini/goods/listV3`]: (call: Call) => {
    const { search, status, preBusinessCategoryCode } = call.body
    const found = withStatus(searched(goodsRecords.all, search), status)
    return pageOf(inCategory(found, preBusinessCategoryCode).map(catalogueGoodsOf), call)
  },
  [`GET ${product}/mini/goods/toEdit`]: ({ query }: Call) => {
    const found = goodsRecords.find(query['id'])
    return found && catalogueGoodsOf(found)
  },
  [`GET ${product}/mini/uint/list`]: () => ({
    unitList: ['个', '条', '桶', '瓶', '套', '对', '支', '只', '盒'],
  }),
  [`POST ${product}/mini/goods/brand/query`]: (call: Call) => {
    const names = [...new Set(goodsRecords.all.map(({ brandName }) => brandName))]
    return pageOf(
      searched(
        names.map((brandName) => ({ brandName })),
        call.body.search,
      ),
      call,
    )
  },
}

export const goods: Handlers = { ...items, ...catalogue }
