import { picture } from '../pictures'
import { catalogueGoodsOf, goodsRecords, serviceRecords } from './goods'
import { type Handlers, pageOf } from './http'

const image = picture('oil-industry')

/** Goods of the shop, or, by a name, of the platform's catalogue only. */
function goods(id: string, count = 1) {
  const own = goodsRecords.find(id)
  const identity = { pid: `P${id}`, count, image }
  return own
    ? {
        ...identity,
        displayName: `${own.goodsName} ${own.specification}`,
        goodsId: id,
        inventory: own.usedNum,
        isDownload: true,
        goodsInfo: catalogueGoodsOf(own),
      }
    : { ...identity, displayName: id, goodsId: null, inventory: 0, isDownload: false }
}

/** A service by the shop's code or by that of the cloud, from where it may still have to come. */
function service(serviceId: string, displayName?: string) {
  const own = serviceRecords.all.find(({ id, spuCode }) => [id, spuCode].includes(serviceId))
  return {
    serviceId,
    productId: serviceId,
    installServiceNum: 1,
    displayName: displayName ?? own?.serviceName,
    download: !!own,
    serviceInfo: own,
  }
}

const work = (baoYangType: string, products: object[], services: object[] = []) => ({
  baoYangType,
  products,
  services,
})

const oilAndFilter = () => [
  work('jy', [goods('4101', 1)], [service('3105')]),
  work('jl', [goods('4102')], [service('3105')]),
]

const categories = () => [
  {
    categoryType: 'cgby',
    categoryName: '常规保养',
    items: [
      {
        packageType: 'xby',
        zhName: '小保养服务',
        suggestTip: '建议每 5000 公里或 6 个月更换机油与机滤',
        items: oilAndFilter(),
      },
      {
        packageType: 'dby',
        zhName: '大保养服务',
        suggestTip: '建议每 10000 公里更换机油与三滤',
        items: [
          ...oilAndFilter(),
          work('kqlqq', [goods('4103')], [service('3106')]),
          work('ktlqq', [goods('4108')]),
        ],
      },
      { packageType: 'ryt', zhName: '更换燃油滤清器', suggestTip: null, items: null },
    ],
  },
  {
    categoryType: 'sdby',
    categoryName: '深度养护',
    items: [
      {
        packageType: 'fdjc',
        zhName: '发动机舱清洗',
        suggestTip: '每年一次',
        items: [work('fdjc', [], [service('F8001', '发动机舱清洗')])],
      },
      {
        packageType: 'hhs',
        zhName: '更换火花塞',
        suggestTip: '建议每 40000 公里更换',
        items: [
          work('hhs', [goods('4112', 4), goods('双铱金长寿命火花塞 SC20HR11')], [service('3118')]),
        ],
      },
      {
        packageType: 'jz',
        zhName: '更换减震器',
        suggestTip: '漏油或异响时更换，左右两侧一起更换，更换后做四轮定位',
        items: [work('jz', [goods('4116', 2)], [service('3114'), service('3107')])],
      },
    ],
  },
]

const named = (names: string[]) => names.map((name, index) => ({ skuId: `S${index}`, name }))

/** What fits a model, by its category. Nothing does for the fuel filter. */
const modelGoods: Record<string, string[]> = {
  Oil: ['润驰 全合成机油 5W-30 4L', '润驰 半合成机油 10W-40 4L', '清晨 全合成机油 0W-20 4L'],
  OilFilter: ['联峰 机油滤清器 LF-208'],
  AirFilter: ['联峰 空气滤清器 LA-118', '稳达 空气滤清器 WA-55'],
  CabinFilter: ['联峰 空调滤清器（活性炭、防花粉、PM2.5 三效合一）LC-306'],
}

const product = '/api/store-saas-product/product'

/** What fits a car: by its maintenance, its tyres or a kind of goods. */
export const fitment: Handlers = {
  [`POST ${product}/maintenance/getAdapter`]: ({ body }) => (body.tid ? categories() : null),
  [`POST ${product}/maintenance/getGoods`]: (call) => {
    const { pidCount } = call.body
    const others = goodsRecords.all.filter(({ id }) => !(`P${id}` in pidCount))
    const found = [...others.map(({ id }) => goods(id)), goods('原厂机油滤清器')]
    const rows = found.map(({ isDownload: download, ...rest }) => ({ ...rest, download }))
    return pageOf(rows, call)
  },
  [`POST ${product}/maintenance/getAdaptationProduct`]: ({ body }) => ({
    list: named(modelGoods[body.categories[0]] ?? []),
  }),
  // The X7 takes one size only.
  [`POST ${product}/mini/tiresAdapter/getTireSelectFilter`]: ({ body }) => {
    const sizes = ['225/55R17', '225/50R18', '235/45R19']
    const fitting = body.request.vehicleId === 'VE-X7' ? sizes.slice(0, 1) : sizes
    return { tireSize: fitting.map((filterName) => ({ filterName, filterCount: 12 })) }
  },
  [`POST ${product}/mini/tiresAdapter/tiresList`]: (call) => {
    const { pageNum, pageCount: pageSize, parameters } = call.body
    const rows = Array.from({ length: 24 }, (_, index) => ({
      productId: 600 + index,
      goodsName: `${['恒达 静音轮胎', '路稳 经济型轮胎', '北辰原配 缺气保用轮胎'][index % 3]} ${parameters.tireSize[0]}`,
      image: picture('tire-swing'),
      usedNum: (index * 5) % 13,
    }))
    return pageOf(rows, { ...call, body: { pageNum, pageSize } })
  },
}
