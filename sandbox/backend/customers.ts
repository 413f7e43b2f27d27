/*
 * Holds the shop's customers as sample records and answers the requests that list, show, add and
 * edit them or hand a car to someone else. A customer's cars are objects in his vehicleVos, and a
 * change of owner moves the object from one list to the other. The sample cars don't name their
 * owner, so withCars adds the customerId to copies when a customer is shown. The visitor report
 * stands apart, with fixed figures on days counted back from today.
 */
import dayjs from 'dayjs'
import { car, photo, plate, vin } from '../hosts/shop'
import { type Handlers, insist, pageOf } from './http'
import { records } from './records'

/**
 * Makes a sample car from a few texts. The first character of the plate becomes its flag, so
 * '沪B5T901' splits into '沪' and 'B5T901'. The shared VIN gets the last three digits of the id,
 * which keeps the samples apart: 5102 ends in 102. Brand, tid and productId are those of the
 * shop's own car throughout.
 */
const vehicle = (
  id: string,
  number: string,
  vehicleType: string,
  model: string,
  drivenDistance: number,
) => {
  // The order is name, year, engine, and all the rest is the trim: 'L9 2024 2.0T 四驱旗舰型 七座' leaves
  // '四驱旗舰型' and '七座', joined again below.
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
    saleName: salesName.join(' '),
    tid: car.tid,
    productId: car.vehicleId,
    drivenDistance,
    carPhoto: photo,
  }
}

interface Customer {
  id: string
  name: string
  phoneNumber: string
  vehicleVos: ReturnType<typeof vehicle>[]
  /**
   * Lets customers carry further fields, which have to be checked before use because their type is
   * unknown.
   */
  [field: string]: unknown
}

/**
 * Counted back from the moment of loading, in milliseconds, so the samples never look dated after
 * a start.
 */
const visited = (daysAgo: number) => dayjs().subtract(daysAgo, 'day').valueOf()

/** Those who came once, long ago. */
const others: Customer[] = [...'赵钱孙周吴郑王冯陈褚卫蒋沈韩杨朱秦尤许何吕施'].map(
  (name, index) => ({
    id: String(510 + index),
    name: name + (index % 2 ? '先生' : '女士'),
    phoneNumber: String(13_500_004_000 + index * 37),
    gender: String(index % 2),
    lastTime: visited(40 + index * 9),
    vehicleVos: [
      vehicle(
        String(5400 + index),
        `沪E${52_100 + index * 83}`,
        'B',
        'S5 2019 1.5T 舒适型',
        60_000,
      ),
    ],
  }),
)

/** The shop's customers with their cars. */
export const customerRecords = records<Customer>([
  {
    id: '501',
    name: '张先生',
    phoneNumber: car.customerPhone,
    gender: '1',
    customerSource: 'ZRJD',
    customerType: 'person',
    birthday: new Date(1986, 4, 17).getTime(),
    provinceId: 310000,
    provinceName: '上海市',
    cityId: 310100,
    cityName: '上海市',
    countyDistrictId: 310115,
    countyDistrictName: '浦东新区',
    address: '川沙路 108 弄 3 号 1201 室',
    driverLicenseType: 'C1',
    lastTime: visited(0),
    onceCardCount: 2,
    couponCount: 3,
    vehicleVos: [
      vehicle('5101', plate, 'B', 'S5 2021 1.5T 豪华型', 42_180),
      vehicle('5102', '沪B5T901', 'A', 'E3 2023 纯电 舒适型', 8_650),
    ],
  },
  {
    id: '502',
    name: '李女士',
    phoneNumber: '13700002468',
    gender: '0',
    lastTime: visited(3),
    onceCardCount: 1,
    vehicleVos: [vehicle('5201', '沪AD12345', 'C', 'L9 2024 2.0T 四驱旗舰型 七座', 12_300)],
  },
  {
    id: '503',
    name: '城东物流有限公司',
    phoneNumber: '02158901234',
    gender: '1',
    customerType: 'company',
    lastTime: visited(12),
    vehicleVos: [
      vehicle('5301', '苏E90P17', 'B', 'X7 2019 2.0T 舒适型', 186_400),
      vehicle('5302', '浙F77K20', 'B', 'X7 2019 2.0T 舒适型', 203_900),
      vehicle('5303', '沪C3M688', 'D', 'L9 2023 2.0T 四驱旗舰型 七座', 64_020),
    ],
  },
  { id: '504', name: '欧阳建国', phoneNumber: '13600001357', gender: '1', vehicleVos: [] },
  ...others,
])

const CRM = '/api/store-saas-crm/crm/mini'

/**
 * Works on copies, so the stored cars don't gain the field.
 */
const withCars = ({ vehicleVos, ...customer }: Customer) => ({
  ...customer,
  vehicleVos: vehicleVos.map((owned) => ({ ...owned, customerId: customer.id })),
})

/**
 * A part of the name, the phone number or any plate is enough. An empty search matches everyone.
 */
const matches = (customer: Customer, search: string) =>
  [
    customer.name,
    customer.phoneNumber,
    ...customer.vehicleVos.map((owned) => owned.licensePlateNumberFlag),
  ].some((text) => text.includes(search))

/** The last days' visitors; the most recent first. */
function visitReport() {
  // Today comes first, so the day before a given one is the next entry.
  const visits = [9, 14, 12, 7, 11, 0, 8, 10]
  const days = visits.map((num, daysAgo) => {
    const before = visits[daysAgo + 1]
    // The change against the day before in percent: 9 after 14 gives about -35.7. When that day
    // had no visitors, or lies beyond the list, there is nothing to divide by and a fixed number
    // stands in.
    const sequential = before ? ((num - before) / before) * 100 : 2_147_483_647
    return [dayjs().subtract(daysAgo, 'day').format('YYYY-MM-DD'), { num, sequential }] as const
  })
  // The body is keyed by day, and times lists the same keys from the newest to the oldest.
  return { heads: [61, 4, 17], body: Object.fromEntries(days), times: days.map(([day]) => day) }
}

/** What the store backend knows of customers. */
export const customers: Handlers = {
  [`POST ${CRM}/customer/list/v2`]: (call) => {
    const found = customerRecords.all.filter((customer) => matches(customer, call.body.search))
    // The list calls the cars vehicleV2s and adds their number, unlike the details, which keep
    // vehicleVos.
    const rows = found.map(({ vehicleVos, ...customer }) => ({
      ...customer,
      relatedVehicleNum: vehicleVos.length,
      vehicleV2s: vehicleVos,
    }))
    return pageOf(rows, call, { firstPage: 1 })
  },
  [`GET ${CRM}/customer/detail`]: ({ query }) => withCars(customerRecords.find(query['id'])!),
  [`GET ${CRM}/customer/detailInfo/:id`]: async ({ query: { id } }) => {
    // The sample orders are made of these customers: they can't be there yet when this file is read.
    const { orderRecords } = await import('./orders/records')
    // The id from the path is text, like the customers' ids, which the strict comparison of the
    // orders below relies on.
    const customer = withCars(customerRecords.find(id)!)
    return {
      ...customer,
      relationVehicleCount: customer.vehicleVos.length,
      serviceOrderCount: orderRecords.all.filter(({ customerId }) => customerId === id).length,
    }
  },
  [`POST ${CRM}/customer/add`]: ({ body: { customerReq, vehicleReq } }) => {
    const { id } = customerRecords.add({ ...customerReq, lastTime: visited(0), vehicleVos: [] })
    const customer = customerRecords.find(id)!
    const { licensePlateFlag, licensePlateNumber } = vehicleReq
    const licensePlateNumberFlag = licensePlateFlag + licensePlateNumber
    // The car's id is the customer's id with a 1 after it.
    const added = { ...vehicleReq, id: `${id}1`, customerId: id, licensePlateNumberFlag }
    // With both parts of the plate empty the customer is kept without a car, though the answer
    // still returns what was sent as vehicleReq.
    if (licensePlateNumberFlag) customer.vehicleVos.push(added)
    return { customerReq: customer, vehicleReq: added }
  },
  [`POST ${CRM}/customer/edit`]: ({ body }) => void customerRecords.change(body),
  [`POST ${CRM}/vehicle/vehicleChangeOwner`]: ({ body }) => {
    // What is left in person, such as name and phone number, describes the new owner and becomes
    // his record if he isn't known yet.
    const { customerId, vehicleId, newCustomerId, ignoreCheck, ...person } = body
    // A phone number is needed just when no existing customer was chosen: a 1 and ten more digits.
    insist(newCustomerId || /^1\d{10}$/.test(person.phoneNumber), '手机号码有误')
    const known = customerRecords.all.find(({ phoneNumber }) => phoneNumber === person.phoneNumber)
    // The phone number belongs to somebody with another name. Nothing has changed so far, so the
    // same request can be sent again with ignoreCheck to go ahead.
    if (!ignoreCheck && known && known.name !== person.name) return { code: 4018 }
    // A chosen customer comes first, then the one with this phone number. A new one is added only
    // if neither exists.
    const owner =
      customerRecords.find(newCustomerId) ??
      known ??
      customerRecords.add({ ...person, vehicleVos: [] })
    const former = customerRecords.find(customerId)!
    // Compares as text, since the ids may come as numbers.
    const isMoved = ({ id }: { id: unknown }) => String(id) === String(vehicleId)
    // Has to come before the former owner's list is filtered, because the car is taken from that
    // list.
    owner.vehicleVos.push(...former.vehicleVos.filter(isMoved))
    former.vehicleVos = former.vehicleVos.filter((owned) => !isMoved(owned))
    return { code: 10000 }
  },
  'GET /api/store-saas-report/report/customer/buildCustomerReport': visitReport,
}
