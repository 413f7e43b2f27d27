import { type Call, type Handlers, pageOf } from './http'
import { records } from './records'

const service = (
  id: string,
  serviceName: string,
  hourPrice: number,
  costHour: number,
  isHot = false,
) => ({ id, serviceName, serviceCode: `FW${id}`, hourPrice, costHour, isHot })

/** What the shop does: fen for an hour, and the hours that it takes, times 100. */
export const serviceRecords = records([
  service('3101', '标准洗车', 3500, 100, true),
  service('3102', '精洗', 6800, 150, true),
  service('3103', '内饰深度清洁', 8000, 300, true),
  service('3104', '漆面打蜡', 9000, 200, true),
  service('3105', '小保养工时', 8000, 100),
  service('3106', '大保养工时', 8000, 250),
  service('3107', '四轮定位', 12_000, 100),
  service('3108', '更换前刹车片', 9000, 150),
  service('3109', '更换轮胎（含动平衡、气门嘴与旧胎环保处理）', 3333, 50),
  service('3110', '空调系统清洗', 8800, 100),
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
) => ({
  ...{ id: goodsId, goodsId, goodsCode: `SP${goodsId}`, goodsName, brandName, specification, unit },
  ...{ sellPrice, wholesalePrice: Math.round(sellPrice * 0.8), usedNum, zelvoAvailableNum },
})

/** What the shop sells: fen, and pieces in stock here and in the parts mall. */
export const goodsRecords = records([
  goodsItem('4101', '全合成机油 5W-30', '润驰', '4L', '桶', 29_800, 36, 12),
  goodsItem('4102', '机油滤清器', '联峰', 'LF-208', '个', 3800, 50),
  goodsItem('4103', '空气滤清器', '联峰', 'LA-118', '个', 5800, 22),
  goodsItem('4104', '前刹车片 陶瓷', '稳达', '北辰 S5', '套', 36_800, 4, 6),
  goodsItem('4105', '225/55R17 静音轮胎', '恒达', '225/55R17 97W', '条', 56_900, 0, 8),
  goodsItem('4106', '玻璃水 -25℃', '清晨', '2L', '瓶', 1500, 120),
  goodsItem('4107', '静音雨刮器', '清晨', '24寸/18寸', '对', 12_800, 0),
])

const searched = <Row extends object>(rows: Row[], words = '') =>
  rows.filter((row) => Object.values(row).join(' ').includes(words))

const hotServices = () => serviceRecords.all.filter(({ isHot }) => isHot)

/** The services and goods that orders take up. */
export const goods: Handlers = {
  'POST /api/store-saas-product/product/mini/item/market/serviceGoods': (call: Call) =>
    pageOf(searched(serviceRecords.all, call.body.goodsName), call),
  'POST /api/store-saas-product/product/mini/item/market/getServiceGoodsByCode': ({ body }) =>
    serviceRecords.all.filter(({ serviceCode }) => body.codeList.includes(serviceCode)),
  'GET /api/store-saas-product/product/item/washOrder/getHotServices': hotServices,
  'POST /api/store-saas-order/inventory/mini/goods/query': (call: Call) => {
    const { goodsInfo, goodsIdList: ids } = call.body
    const wanted = ids ? goodsRecords.all.filter(({ id }) => ids.includes(id)) : goodsRecords.all
    return pageOf(searched(wanted, goodsInfo), call)
  },
}
