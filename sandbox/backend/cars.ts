/*
 * Answers requests about customers' cars: finding, adding, editing and deleting them, along with a
 * region tree, sample models for a car's number and price classes. The cars have no store of their
 * own. They live in the vehicleVos of their owners in customerRecords, so lookups flatten all
 * owners at each call and writes change the objects that those owners hold. Added and edited cars
 * pass through withPlate, which keeps the joined plate in step with its two parts.
 */
import { car, photo } from '../hosts/shop'
import { customerRecords } from './customers'
import { type Handlers, pageOf, refuse } from './http'

type Customer = (typeof customerRecords.all)[number]
type Car = Customer['vehicleVos'][number]

/**
 * Raised before use, so the first added car gets '5901', above the ids of the sample cars.
 */
let lastId = 5900

/** Every car with its owner. */
const owned = () =>
  customerRecords.all.flatMap((owner) => owner.vehicleVos.map((vehicle) => ({ vehicle, owner })))

/**
 * Ids are compared as text, so 5101 and '5101' find the same car. An unknown id gives undefined,
 * which the callers turn into their own answer.
 */
const find = (id: unknown) => owned().find(({ vehicle }) => String(vehicle.id) === String(id))
const findCar = (id: unknown) => find(id)?.vehicle

/**
 * The joined plate is set after the spread, so it replaces whatever the request sent: '沪' and
 * 'B5T901' give '沪B5T901'. Both searches by plate read this field alone.
 */
const withPlate = (vehicle: Car): Car => ({
  ...vehicle,
  licensePlateNumberFlag: vehicle.licensePlateFlag + vehicle.licensePlateNumber,
})

/** What a car's number knows of it: several models, or none for numbers that end with 0. */
const modelsOf = (vin: string) =>
  vin.endsWith('0')
    ? []
    : ['舒适型', car.salesName, '四驱旗舰型 七座'].map((saleName, index) => ({
        vin,
        brandType: '北辰',
        carName: 'S5',
        saleName,
        tid: String(50_000 + index),
        productId: 'VE-S5',
        paiLiang: car.paiLiang,
        nian: car.nian,
        avgPrice: 12.8 + index * 3,
        tireSize: '225/55R17',
        carPhoto: photo,
        vehicleModel: index ? undefined : `北辰 S5 ${car.nian}款 ${car.paiLiang} ${saleName}`,
        code: 'B',
      }))

interface Region {
  value: number
  label: string
  children?: Region[]
}

/**
 * A region without children gets no such key at all, rather than one that is undefined.
 */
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

const CRM = '/api/store-saas-crm/crm'

/** The customers' cars, what their plates and numbers tell, and the regions of addresses. */
export const cars: Handlers = {
  [`GET ${CRM}/area/queryAreaTree`]: () => regions,
  [`POST ${CRM}/mini/vehicle/searchByNumber`]: (call) => {
    // Part of a plate is enough here, and an empty search finds every car. The lookup by plate
    // below wants the whole plate.
    const found = owned().filter(({ vehicle }) =>
      vehicle.licensePlateNumberFlag.includes(call.body.search),
    )
    const hits = found.map(({ vehicle, owner: { id, name, phoneNumber } }) => ({
      ...vehicle,
      customList: [{ customerId: id, customName: name, phoneNumber }],
    }))
    return pageOf(hits, call)
  },
  // Gives the owners with all their cars, not just the car that matched.
  [`GET ${CRM}/vehicle/getCustomerByPlateNumber`]: ({ query }) =>
    customerRecords.all.filter(({ vehicleVos }) =>
      vehicleVos.some((vehicle) => vehicle.licensePlateNumberFlag === query.plateNumber),
    ),
  [`GET ${CRM}/mini/vehicle/detailInfo/:id`]: ({ query }) => {
    const found = find(query.id)
    // The owner's id is added here because the sample cars don't carry it. An unknown car answers
    // undefined.
    return found && { ...found.vehicle, customerId: found.owner.id }
  },
  [`GET ${CRM}/mini/scan/getVehicle`]: ({ query }) => ({
    recognitionVinItem: modelsOf(query.vin!),
  }),
  [`POST ${CRM}/mini/vehicle/add`]: ({ body: { vehicleReq, customerId } }) => {
    const owner = customerRecords.find(customerId)
    // Comes before the id is drawn, so a refused request uses up no number.
    if (!owner) return refuse(4001, '客户不存在')
    // The new id and the owner stand after the spread and win over any that were sent.
    const added = withPlate({ ...vehicleReq, id: String(++lastId), customerId })
    owner.vehicleVos.push(added)
    return { vehicleReq: added }
  },
  [`POST ${CRM}/mini/vehicle/edit`]: ({ body }) => {
    const known = findCar(body.id)
    // Changes the car in place, so its owner's list shows it, and fields that the body leaves out
    // stay. The body has to carry both parts of the plate, since the joined one is made from the
    // body alone.
    return known ? void Object.assign(known, withPlate(body)) : refuse(4002, '车辆不存在')
  },
  [`POST ${CRM}/mini/deleteVehicle`]: ({ body }) => {
    // The owner isn't looked up first: every list is filtered, and an id that nobody has changes
    // nothing.
    for (const owner of customerRecords.all) {
      owner.vehicleVos = owner.vehicleVos.filter(({ id }) => String(id) !== String(body.id))
    }
  },
  // Each class starts where the one before it ends, so a price of 20 belongs to C. The prices in
  // modelsOf, 12.8, 15.8 and 18.8, all fall into B, the code it gives.
  [`GET ${CRM}/mini/local/classification/list`]: () =>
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
