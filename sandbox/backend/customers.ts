import { car, photo, plate, vin } from '../hosts/shop'
import type { Handlers } from './http'
import { records } from './records'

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

const vehicle = (
  id: string,
  number: string,
  vehicleType: string,
  model: string,
  drivenDistance: number,
) => {
  const [carName, nian, paiLiang, ...salesName] = model.split(' ')
  return {
    id,
    licensePlateNumberFlag: number,
    licensePlateFlag: number.slice(0, 1),
    licensePlateNumber: number.slice(1),
    vin: vin.slice(0, -3) + id.slice(-3),
    vehicleType,
    vehicleModel: model,
    brandType: car.brand.split(' ')[2],
    carName,
    paiLiang,
    nian,
    salesName: salesName.join(' '),
    tid: car.tid,
    drivenDistance,
    carPhoto: photo,
  }
}

/** The shop's customers with their cars. */
export const customerRecords = records([
  {
    id: '501',
    name: '张先生',
    phoneNumber: car.customerPhone,
    vehicleVos: [
      vehicle('5101', plate, 'B', 'S5 2021 1.5T 豪华型', 42_180),
      vehicle('5102', '沪B5T901', 'A', 'E3 2023 纯电 舒适型', 8_650),
    ],
  },
  {
    id: '502',
    name: '李女士',
    phoneNumber: '13700002468',
    vehicleVos: [vehicle('5201', '沪AD12345', 'C', 'L9 2024 2.0T 四驱旗舰型 七座', 12_300)],
  },
  {
    id: '503',
    name: '城东物流有限公司',
    phoneNumber: '02158901234',
    vehicleVos: [
      vehicle('5301', '苏E90P17', 'B', 'X7 2019 2.0T 舒适型', 186_400),
      vehicle('5302', '浙F77K20', 'B', 'X7 2019 2.0T 舒适型', 203_900),
      vehicle('5303', '沪C3M688', 'D', 'L9 2023 2.0T 四驱旗舰型 七座', 64_020),
    ],
  },
  { id: '504', name: '欧阳建国', phoneNumber: '13600001357', vehicleVos: [] },
])

/** What the store backend knows of regions and cars. */
export const customers: Handlers = {
  'GET /api/store-saas-crm/crm/area/queryAreaTree': () => regions,
  'POST /api/store-saas-crm/crm/mini/vehicle/searchByNumber': () => ({ list: [], total: 0 }),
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
