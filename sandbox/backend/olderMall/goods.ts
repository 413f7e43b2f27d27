import type { Goods, WarehouseOffer } from '../../../www/mall/goods/goods'
import { picture } from '../../pictures'

/** Goods with what the backend finds them by. */
export interface MallGoods extends Goods {
  traderId: string
  brand: string
  /** The code of their category. */
  category: string
  /** Where the maintenance goods of a car have them. */
  fittedTo?: string
  attributes: Record<string, string>
  /** A tyre's width, aspect ratio and rim. */
  size?: [string, string, string]
}

export const traders = [
  {
    uid: 'T7001',
    shopName: '华东汽配旗舰仓',
    image: picture('shop'),
    isSelf: true,
    cityName: '上海市',
    productCount: 1286,
  },
  { uid: 'T7002', shopName: '恒达轮胎', cityName: '苏州市', productCount: 30 },
]

const front = { type: 'preWareHouse', inventory: 12, arrivedTime: 90, ridingDistance: 3.456 }
const central = { type: 'bigWareHouse', inventory: 40, arrivedTime: 1440 }
/** As the backend has it for some goods. */
const nothing = { ...central, inventory: '0', arrivedTime: null } as unknown as WarehouseOffer

const rebate = { type: 'isPro', activityNo: 'HD2027001', name: '机油满 50 桶返利 300 元' }
const freeDelivery = { type: 'promotion', typeWord: '满减', name: '满 300 元免运费' }

const oil = (
  uid: string,
  brand: string,
  [kind, grade, volume]: [string, string, string],
  salesPrice: string,
  salesVolume: number,
  warehousePerformances: WarehouseOffer[],
): MallGoods => ({
  uid,
  productName: `${brand} ${kind} ${grade} ${volume}`,
  image: picture('oil-industry'),
  isSelf: brand === '远驰',
  unitCount: volume === '4L' ? 1 : 4,
  productPrice: { salesPrice },
  salesVolume,
  warehousePerformances,
  marketingActivities: uid === 'G1001' ? [rebate, freeDelivery] : [],
  traderId: 'T7001',
  brand,
  category: '501',
  fittedTo: '112',
  attributes: { 粘度: grade, 容量: volume },
})

const oils = [
  oil('G1001', '远驰', ['全合成机油', '5W-30', '4L'], '268.00', 12_345, [front, central]),
  oil('G1002', '远驰', ['全合成机油', '5W-30', '1L'], '72.00', 860, [central]),
  oil('G1004', '联峰', ['全合成机油', '5W-30', '4L'], '239.00', 5210, [front]),
  oil('G1005', '联峰', ['半合成机油', '10W-40', '4L'], '148.00', 3300, [central]),
  oil('G1006', '原厂', ['全合成机油', '0W-20', '4L'], '328.00', 980, [front, central]),
]

const others: MallGoods[] = [
  {
    uid: 'G1003',
    productName: '长效防冻液 4L',
    productPrice: { salesPrice: '46.00' },
    salesVolume: '0',
    warehousePerformances: [nothing],
    traderId: 'T7001',
    brand: '远驰',
    category: '601',
    fittedTo: '121',
    attributes: { 冰点: '-35℃' },
  },
  {
    uid: 'G1007',
    productName: '联峰 机油滤清器（适配 1.5T 发动机，含密封圈）',
    image: picture('boiler'),
    unitCount: 1,
    productPrice: { salesPrice: 36 },
    salesVolume: 4410,
    warehousePerformances: [front, central],
    traderId: 'T7001',
    brand: '联峰',
    category: '502',
    fittedTo: '1111',
    attributes: {},
  },
  {
    uid: 'G1008',
    productName: '原厂 空气滤清器',
    image: picture('filter'),
    unitCount: 1,
    productPrice: {},
    salesVolume: 75,
    warehousePerformances: [central],
    traderId: 'T7001',
    brand: '原厂',
    category: '502',
    fittedTo: '1112',
    attributes: {},
  },
  {
    uid: 'G1009',
    productName: '静音雨刮器 24寸/18寸',
    image: picture('car'),
    isSelf: true,
    unitCount: 2,
    productPrice: { salesPrice: '58.00' },
    salesVolume: 25_000,
    warehousePerformances: [{ ...front, inventory: 1200, arrivedTime: 45 }],
    marketingActivities: [freeDelivery],
    traderId: 'T7001',
    brand: '远驰',
    category: '402',
    fittedTo: '211',
    attributes: {},
  },
]

const sizes =
  '205/55R16 205/60R16 215/50R17 215/55R17 225/45R18 225/50R17 225/55R17 235/45R18 235/50R18 245/45R19'
const patterns = ['静音', '耐磨', '运动']

const tyres: MallGoods[] = sizes.split(' ').flatMap((text, place) =>
  ['恒达', '远驰', '联峰'].map((brand, brandPlace) => ({
    uid: `G2${brandPlace}${place}0`,
    productName: `${brand} ${text} ${patterns[brandPlace]}轮胎 ${place % 3 ? '四季' : '冬季'}`,
    image: picture('steering-wheel'),
    isSelf: brand === '远驰',
    productPrice: { salesPrice: `${380 + 35 * place + 60 * brandPlace}.00` },
    salesVolume: 40 * (place + 3) * (3 - brandPlace),
    warehousePerformances: place % 2 ? [central] : [{ ...front, inventory: 4 + place }, central],
    traderId: brand === '恒达' ? 'T7002' : 'T7001',
    brand,
    category: '301',
    fittedTo: text.startsWith('225') ? '311' : undefined,
    attributes: { 季节: place % 3 ? '四季' : '冬季', 花纹: patterns[brandPlace]! },
    size: text.split(/[/R]/) as [string, string, string],
  })),
)

/** What traders offer in the older mall. */
export const goods = [...oils, ...others, ...tyres]
