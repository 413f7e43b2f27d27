import type { Handlers } from './http'

interface Region {
  value: number
  label: string
  children?: Region[]
}

const region = (value: number, label: string, children?: Region[]): Region => ({
  value,
  label,
  ...(children && { children }),
})

/** A few provinces; the shop's own region is among them. */
const regions = [
  region(110000, '北京市', [
    region(110100, '北京市', [
      region(110101, '东城区'),
      region(110102, '西城区'),
      region(110105, '朝阳区'),
      region(110108, '海淀区'),
    ]),
  ]),
  region(150000, '内蒙古自治区', [
    region(150100, '呼和浩特市', [region(150102, '新城区'), region(150103, '回民区')]),
    region(150700, '呼伦贝尔市', [
      region(150702, '海拉尔区'),
      region(150722, '莫力达瓦达斡尔族自治旗'),
    ]),
  ]),
  region(310000, '上海市', [
    region(310100, '上海市', [
      region(310104, '徐汇区'),
      region(310112, '闵行区'),
      region(310115, '浦东新区'),
    ]),
  ]),
  region(320000, '江苏省', [
    region(320100, '南京市', [region(320102, '玄武区'), region(320104, '秦淮区')]),
    region(320500, '苏州市', [region(320508, '姑苏区'), region(320583, '昆山市')]),
  ]),
]

/** What the store backend knows of regions and cars. */
export const customers: Handlers = {
  'GET /api/store-saas-crm/crm/area/queryAreaTree': () => regions,
  'GET /api/store-saas-crm/crm/mini/local/classification/list': () =>
    [
      ['A', '经济型', 0, 10],
      ['B', '舒适型', 10, 20],
      ['C', '中高级', 20, 35],
      ['D', '豪华型', 35, 60],
      ['E', '高端豪华', 60, 100],
      ['F', '超豪华', 100, 999],
    ].map(([code, name, inclusiveRangePrice, exclusiveRangePrice]) => ({
      code,
      name,
      inclusiveRangePrice,
      exclusiveRangePrice,
    })),
}
