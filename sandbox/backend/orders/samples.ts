import { user } from '../../hosts/shop'
import { customerRecords } from '../customers'
import { staff } from '../frame'
import { goodsRecords, serviceRecords } from '../goods'
import { type Line, newId, type Order, orderNo, timeAgo } from './order'

const adviser = { adviserId: '3003', adviserName: '陈小姐' }

/** A service of a sample order. */
function service(id: string, technicians: string[] = [], more: Partial<Line> = {}): Line {
  const { serviceName, serviceCode, hourPrice, costHour } = serviceRecords.find(id)!
  return {
    id: newId(),
    goodsId: id,
    goodsCode: serviceCode,
    serviceCode,
    name: serviceName,
    price: hourPrice,
    sellPrice: hourPrice,
    quantity: costHour,
    discountAmount: 0,
    inputSource: 'MANUAL',
    assignees: staff
      .filter(({ username }) => technicians.includes(username))
      .map((one) => ({ assigneeId: one.id, assigneeName: one.username })),
    ...adviser,
    ...more,
  }
}

/** Goods of a sample order. */
function sold(id: string, quantity: number, more: Partial<Line> = {}): Line {
  const item = goodsRecords.find(id)!
  return {
    id: newId(),
    goodsId: id,
    goodsCode: item.goodsCode,
    name: item.goodsName,
    goodsBrand: item.brandName,
    goodsSpecification: item.specification,
    unit: item.unit,
    price: item.sellPrice,
    sellPrice: item.sellPrice,
    wholesalePrice: item.wholesalePrice,
    quantity,
    discountAmount: 0,
    requisitionedQuantity: 0,
    lacking: item.usedNum ? 0 : more.requisitionedQuantity,
    inputSource: 'MANUAL',
    cargoSource: 'saas',
    ...adviser,
    ...more,
  }
}

/** The customer and the car of this plate, or the customer of this name, as an order holds them. */
function broughtBy(plateOrName: string) {
  for (const { id, name, phoneNumber, vehicleVos } of customerRecords.all) {
    const car = vehicleVos.find((one) => one.licensePlateNumberFlag === plateOrName)
    const customer = { customerId: id, customerName: name, customerPhoneNumber: phoneNumber }
    if (name === plateOrName) return customer
    if (!car) continue
    return {
      ...customer,
      vehicleId: car.id,
      licensePlateNo: car.licensePlateNumberFlag,
      vehicleModel: car.vehicleModel,
      vehicleType: car.vehicleType,
      carPhoto: car.carPhoto,
      vin: car.vin,
      mileage: car.drivenDistance,
    }
  }
  return {}
}

function order(
  id: number,
  kind: Order['serviceOrderTypeCode'],
  status: string,
  plateOrName: string,
  more: Partial<Order>,
): Order {
  const hours = (734 - id) * 1.5
  return {
    id: String(id),
    serviceOrderNo: orderNo(kind, String(id)),
    serviceOrderTypeCode: kind,
    status,
    services: [],
    goods: [],
    extraAmount: 0,
    reduceAmount: 0,
    payedAmount: 0,
    createUserName: user.name,
    arrivalTime: timeAgo(hours),
    createTime: timeAgo(hours - 0.2),
    updateTime: timeAgo(hours - 2),
    completeTime: timeAgo(hours - 2),
    settleTime: timeAgo(hours - 3),
    ...broughtBy(plateOrName),
    ...more,
  }
}

const li = ['李师傅']
const both = [user.name, '李师傅']
const taken = (quantity: number) => ({ requisitionedQuantity: quantity })
const smallService = (technicians = li) => ({
  services: [service('3105', technicians)],
  goods: [sold('4101', 1, taken(1)), sold('4102', 1, taken(1))],
})

/** A card item that the shop replaced by a better service. */
const byCard: Partial<Line> = {
  inputSource: 'CARD',
  discountAmount: 6700,
  cardConsumptionReq: { cardId: '9001', cardName: '洗车十次卡', cardNo: 'CK0009001' },
  isReplaced: true,
  replaceGoodsId: '3101',
  replaceGoodsCode: 'FW3101',
  replaceName: '标准洗车',
}

const past = Array.from({ length: 24 }, (_, index) =>
  order(623 - index, 'GD', 'RECEIPT', index % 3 ? '苏E90P17' : '沪A8K326', {
    ...smallService(),
    payedAmount: 41_600,
  }),
)

/** Work, wash and sale orders in every state. */
export const sampleOrders: Order[] = [
  order(733, 'GD', 'FINISH', '沪B5T901', { services: [service('3110', both)] }),
  order(732, 'GD', 'INIT', '浙F77K20', {
    services: [service('3108'), service('3107')],
    goods: [sold('4104', 1)],
  }),
  order(731, 'XSD', 'INIT', '', {
    goods: [sold('4106', 6), sold('4105', 2, { cargoSource: 'prt' })],
  }),
  order(730, 'XSD', 'OBSOLETE', '欧阳建国', { goods: [sold('4107', 1)] }),
  order(729, 'XSD', 'RECEIPT', '张先生', { goods: [sold('4106', 2, taken(2))], payedAmount: 3000 }),
  order(728, 'XSD', 'OUTBOUNDING', '城东物流有限公司', {
    goods: [sold('4101', 12, { ...taken(12), priceType: 1, price: 23_840, discountAmount: 6080 })],
  }),
  order(727, 'XSD', 'INIT', '李女士', { goods: [sold('4106', 4, { discountAmount: 500 })] }),
  order(726, 'XMD', 'OBSOLETE', '沪A8K326', { services: [service('3101')] }),
  order(725, 'XMD', 'RECEIPT', '沪A8K326', {
    services: [service('3102', li)],
    payedAmount: 10_200,
  }),
  order(724, 'XMD', 'RECEIPT', '沪C3M688', {
    services: [service('3103', both)],
    payedAmount: 10_000,
  }),
  order(723, 'XMD', 'FINISH', '沪AD12345', {
    services: [service('3102', li, byCard), service('3104', both)],
  }),
  order(722, 'GD', 'OBSOLETE', '沪B5T901', { services: [service('3110')] }),
  order(721, 'GD', 'RECEIPT', '沪AD12345', {
    services: [service('3107', li)],
    payedAmount: 12_000,
    cardPaymentAmount: 120,
    cardPaymentCostAmount: 100,
    cardPaymentPresentAmount: 20,
  }),
  order(720, 'GD', 'RECEIPT', '浙F77K20', { ...smallService(), payedAmount: 20_000 }),
  order(719, 'GD', 'FINISH', '沪A8K326', {
    ...smallService(),
    extraAmount: 2000,
    reduceAmount: 1600,
  }),
  order(718, 'GD', 'EDITING', '沪C3M688', {
    services: [service('3108', li), service('3109', [], { quantity: 150, discountAmount: 500 })],
    goods: [sold('4104', 1, taken(1)), sold('4105', 4)],
  }),
  order(717, 'XMD', 'EDITING', '浙F77K20', { services: [service('3101', li)] }),
  order(716, 'GD', 'RECEIPT', '沪C3M688', {
    goods: [sold('4107', 2, taken(2))],
    cgdOrderId: '8801',
  }),
  order(715, 'XMD', 'INIT', '沪AD12345', { services: [service('3101'), service('3104')] }),
  order(714, 'GD', 'EDITING', '苏E90P17', {
    services: [service('3106', both)],
    goods: [sold('4101', 2, taken(2)), sold('4103', 1)],
  }),
  order(713, 'XSD', 'RECEIPT', '李女士', { goods: [sold('4107', 1, taken(1))] }),
  order(712, 'XMD', 'EDITING', '沪B5T901', { services: [service('3102', li)] }),
  order(711, 'GD', 'INIT', '沪A8K326', smallService([])),
  ...past,
]

/** Orders of the platform, which the shop only does the work for: its own lists don't have them. */
export const samplePlatformOrders: Order[] = [
  order(735, 'MID', 'EDITING', '苏E90P17', {
    services: [service('3107', li), service('3110', li)],
  }),
]
