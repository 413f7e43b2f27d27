import { goodsRecords, serviceRecords } from './goods'
import { type Call, type Handlers, pageOf, refuse } from './http'
import { records } from './records'

const product = '/api/store-saas-product/product'

/** Goods of the cloud catalogue, in yuan. */
const cloudGoods = [
  ['P9001', '长效防冻冷却液 -45℃', '润驰', '4L', '桶', 68, 99],
  ['P9002', '陶瓷刹车片（前）', '稳达', '通用 S5/E3', '套', 186.5, 368],
  ['P9003', '石墨烯镀晶套装（含专用海绵、擦拭布与施工手套）', '清晨', '50ml', '盒', 1234.5, 2680],
  ['P9004', '无骨雨刮器', '清晨', '', '', 26, 58],
].map(([pid, name, brand, specification, unit, price, marketingPrice], index) => ({
  pid: String(pid),
  id: 7001 + index,
  name: String(name),
  brand,
  specification,
  unit,
  price,
  marketingPrice,
  status: 0,
  oeCode: `OE-${pid}`,
  spuCategoryResp: { id: 102 },
  preBusinessCategoryCode: 'B1',
  preBusinessCategoryName: '保养',
  businessCategoryCode: 'B101',
  businessCategoryName: '小保养',
}))

const cloudServices = [
  ['F8001', '发动机舱清洗', 80],
  ['F8002', '底盘装甲施工', 160],
  ['F8003', '天窗排水管疏通与密封条养护（含漏水检测）', 98.5],
].map(([pid, name, hourPrice]) => ({ pid: String(pid), name: String(name), hourPrice }))

const withDownload = <Row extends { pid: string }>(rows: Row[], taken: { spuCode: string }[]) =>
  rows.map((row) => ({ ...row, isDownload: taken.some(({ spuCode }) => spuCode === row.pid) }))

const named = <Row extends { name: string; pid: string }>(rows: Row[], text = '') =>
  rows.filter(({ name, pid }) => `${name} ${pid}`.includes(text))

let lastCode = 20_000

/** The goods as the pickers know them. */
const goodsOf = ({
  name: goodsName,
  code: goodsCode,
  brand: brandName,
  ...rest
}: Call['body']) => ({
  ...rest,
  goodsCode,
  goodsName,
  brandName,
  purchasePrice: Number(rest.purchasePrice),
  sellPrice: Number(rest.sellPrice),
  wholesalePrice: Number(rest.wholesalePrice ?? 0),
})

function addGoods({ body }: Call) {
  const id = String(++lastCode)
  const ids = { id, goodsId: id, goodsCode: body.code || `SP${id}` }
  const stock = { usedNum: 0, zelvoAvailableNum: 0, sourceFlag: !!body.spuCode }
  goodsRecords.all.unshift({ ...goodsOf(body), ...ids, ...stock })
}

const serviceOf = ({ goodsName: serviceName, goodsCode: serviceCode, ...rest }: Call['body']) => ({
  ...rest,
  serviceCode,
  serviceName,
  costHour: rest.ahour,
})

function addService({ body }: Call) {
  const id = String(++lastCode)
  serviceRecords.all.unshift({ ...serviceOf(body), id, serviceCode: `FW${id}` })
}

function changeService({ body }: Call) {
  const known = serviceRecords.all.find((one) => one.serviceCode === body.originGoodsCode)
  serviceRecords.change({ ...serviceOf(body), id: known?.id })
}

const goodsPrices = records([
  { id: '1', priceItemId: 1, goodsId: '4101', purchasePrice: 17_880, sellPrice: 29_800 },
  { id: '2', priceItemId: 2, goodsId: '4101', purchasePrice: 18_650, sellPrice: 30_800 },
  { id: '3', priceItemId: 3, goodsId: '4101', purchasePrice: 123_456, sellPrice: 0 },
])

/** What the shop changes about its goods and services, and what it can take over from the cloud. */
export const goodsEditing: Handlers = {
  [`GET ${product}/autoCode/new`]: ({ query }) => ({
    newCode: `${query['queryGoodsListReq']}${++lastCode}`,
  }),
  [`POST ${product}/mini/goods/add`]: addGoods,
  [`POST ${product}/mini/goods/edit`]: ({ body }) => void goodsRecords.change(goodsOf(body)),
  [`POST ${product}/baseProduct/getSpuPageList`]: ({ body, ...call }) => {
    const { pageIndex, pageNum: pageSize, param } = body
    const found = withDownload(named(cloudGoods, param.search), goodsRecords.all)
    const paging = { ...call, body: { pageNum: pageIndex, pageSize } }
    const { list: dataList, total: totalNum } = pageOf(found, paging, { firstPage: 1 })
    return { dataList, totalNum }
  },
  [`GET ${product}/baseProduct/getSpuByPid`]: ({ query }) =>
    cloudGoods.find(({ pid }) => pid === query['pid']) ?? refuse(4003, '商品不存在'),
  [`POST ${product}/item/getGoodsPriceByGoodsId`]: ({ body }) =>
    goodsPrices.all.filter(({ goodsId }) => goodsId === String(body.goodsId)),
  [`POST ${product}/item/editGoodsPriceItemList`]: ({ body }) => {
    const kept = body.itemList as { priceItemId: number; sellPrice: number }[]
    const own = goodsPrices.all.filter(({ goodsId }) => goodsId === String(body.goodsId))
    for (const price of own) {
      const changed = kept.find(({ priceItemId }) => priceItemId === price.priceItemId)
      if (changed) price.sellPrice = Number(changed.sellPrice)
      else goodsPrices.remove(price.id)
    }
  },
  [`POST ${product}/mini/serviceGoods/local/new`]: addService,
  [`POST ${product}/mini/serviceGoods/edit`]: changeService,
  [`POST ${product}/mini/serviceGoods/cloud/spuList`]: (call) =>
    pageOf(withDownload(named(cloudServices, call.body.search), serviceRecords.all), call),
  [`POST ${product}/mini/serviceGoods/addServiceByPid`]: ({ body }) => {
    const { name: serviceName, hourPrice } = cloudServices.find(({ pid }) => pid === body.pid)!
    const hours = { ahour: 100, bhour: 100, chour: 100, dhour: 150, ehour: 150, fhour: 200 }
    const id = String(++lastCode)
    serviceRecords.all.unshift({
      ...hours,
      id,
      serviceName,
      serviceCode: `FW${id}`,
      spuCode: body.pid,
      comment: '',
      isHot: false,
      costHour: 100,
      hourPrice: Number(hourPrice) * 100,
      status: '0',
      goodsSource: 'CLOUD',
      preBusinessCategoryCode: 'B1',
      preBusinessCategoryName: '保养',
      businessCategoryCode: 'B101',
      businessCategoryName: '小保养',
    })
  },
}
