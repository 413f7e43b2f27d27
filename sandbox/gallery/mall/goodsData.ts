import type { Goods, GoodsPage, GoodsQuery } from '@mall/goods/goods'
import type { FacetRequests } from '@mall/goods/useFacets'
import { picture } from '../../pictures'

const front = { type: 'preWareHouse', inventory: 12, arrivedTime: 90, ridingDistance: 3.456 }
const central = { type: 'bigWareHouse', inventory: 40, arrivedTime: 1440 }

const kinds: Omit<Goods, 'uid'>[] = [
  {
    productName: '静音雨刮器 24寸/18寸',
    image: picture('car'),
    isSelf: true,
    productPrice: { salesPrice: '58.00' },
    salesVolume: 12_345,
    unitCount: 2,
    warehousePerformances: [front, central],
    marketingActivities: [
      { type: 'isPro', activityNo: 'HD2027001', name: '雨刮器满 50 件返利 300 元' },
      { type: 'promotion', typeWord: '满减', name: '满 300 元免运费' },
    ],
  },
  {
    productName: '恒达 225/55R17 97W 静音轮胎 四季通用 新能源适配 加强型（含安装服务）',
    image: picture('steering-wheel'),
    productPrice: { salesPrice: '1520.00' },
    salesVolume: '0',
    warehousePerformances: [{ ...front, inventory: 1200 }],
  },
  {
    productName: '长效防冻液 4L',
    productPrice: { salesPrice: '46.00' },
    salesVolume: 86,
    warehousePerformances: [{ ...central, inventory: 0, arrivedTime: null }],
  },
]

const wait = () => new Promise((resolve) => setTimeout(resolve, 400))

export async function search({ pageNum, sortType }: GoodsQuery): Promise<GoodsPage> {
  await wait()
  const results = kinds.map((goods, index) => ({ ...goods, uid: `${pageNum}-${index}` }))
  return { results: sortType === 'PRICE_ASC' ? results.reverse() : results, hasNext: pageNum < 4 }
}

export const facets: FacetRequests = {
  async categories({ queryCondition }) {
    await wait()
    const share = queryCondition.brand.length || 4
    return [
      { codeId: '301', codeName: '轮胎', productCount: 300 * share },
      { codeId: '402', codeName: '雨刮器', productCount: 12 * share },
      { codeId: '403', codeName: '冷却液与防冻液', productCount: 5 * share },
    ]
  },
  async brands({ queryCondition }) {
    await wait()
    const all = ['远驰', '联峰', '恒达', '原厂'].map((codeName, index) => ({
      codeId: codeName,
      codeName,
      productCount: 30 + index,
    }))
    return queryCondition.category.includes('402') ? all.slice(0, 2) : all
  },
  async attributes({ catalogId }) {
    await wait()
    if (catalogId !== '301') return null
    const group = (attrName: string, ...values: string[]) => ({
      attrName,
      items: values.map((value) => ({ attributeId: value, attributeValue: value })),
    })
    return { attrGroups: [group('季节', '四季', '冬季'), group('花纹', '静音', '耐磨', '越野')] }
  },
}
