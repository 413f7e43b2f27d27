import dayjs from 'dayjs'
import { car, user } from '../../hosts/shop'
import { customerRecords } from '../customers'
import { records } from '../records'
import { dayAhead } from './slots'

interface Reservation {
  id: string
  source: 'saas' | 'zelvo'
  status: number
  reserveTime: string
  reserveType: string
  mobile: string
  userName?: string
  carPlate?: string | null
  carType?: string | null
  serviceTypeList: string[]
  orderIdList: string[]
  receiveId?: string
  steps: object[]
  [field: string]: unknown
}

export const services = [
  { code: 'oil', name: '更换机油机滤' },
  { code: 'tire', name: '更换轮胎' },
  { code: 'wash', name: '精洗' },
  { code: 'check', name: '四轮定位' },
]

export const customerBy = (mobile: unknown) =>
  customerRecords.all.find(({ phoneNumber }) => phoneNumber === mobile)

/** As the platform writes a moment. */
const platformTime = (day: string, start: string) =>
  dayjs(`${day} ${start}`).format('YYYY-MM-DDTHH:mm:ss.SSSZZ')

export const step = (title: string, text: string) => ({
  detail: [text, `标记内容：${title}`],
  operator: user.name,
  optTime: dayjs().format('YYYY-MM-DD HH:mm:ss'),
})

function reservation(id: number, mobile: string, daysAhead: number, start: string, more?: object) {
  const { name: userName, vehicleVos } = customerBy(mobile)!
  return {
    id: `YY${id}`,
    source: 'saas' as const,
    status: 10,
    mobile,
    userName,
    reserveTime: platformTime(dayAhead(daysAhead), start),
    reserveType: 'TireMaintenance',
    serviceTypeList: ['oil'],
    orderIdList: [],
    carPlate: vehicleVos[0]?.licensePlateNumberFlag,
    carType: vehicleVos[0]?.vehicleModel,
    carId: vehicleVos[0]?.id ?? null,
    iconUrl: vehicleVos[0]?.carPhoto,
    steps: [step('创建预约', '客户来电预约')],
    ...more,
  }
}

const phoneOf = (id: number) => customerRecords.find(id)!.phoneNumber

export const reservations = records<Reservation>([
  reservation(801, car.customerPhone, 0, '17:00', { serviceTypeList: ['oil', 'check'] }),
  reservation(802, car.customerPhone, 1, '09:00', {
    source: 'zelvo',
    orderIdList: ['20270188003'],
    bayNumberType: 'CarWash',
  }),
  reservation(803, car.customerPhone, 0, '09:00', { status: 100, receiveId: 'DD713' }),
  reservation(804, phoneOf(503), 0, '08:00', {
    status: 20,
    reserveType: 'CarWash',
    bayNumberType: 'Painting',
  }),
  ...Array.from({ length: 21 }, (_, index) =>
    reservation(810 + index, phoneOf(510 + index), index % 3, `${9 + (index % 9)}:00`, {
      source: index % 2 ? 'zelvo' : 'saas',
    }),
  ),
  reservation(840, phoneOf(510), 0, '11:00', { status: 90 }),
])

const order = (id: string, more?: object) => ({
  orderId: id,
  orderNo: `ZL${id}`,
  canBind: true,
  status: '待安装',
  orderType: '到店安装',
  carType: '北辰 S5 2021',
  orderAmount: 928,
  productList: [
    { name: '静音舒适轮胎 205/55R16', count: 2 },
    { name: '轮胎安装与动平衡', count: 2 },
  ],
  ...more,
})

const platformOrders = records([
  { id: '1', mobile: car.customerPhone, ...order('20270188003') },
  { id: '2', mobile: car.customerPhone, ...order('20270188004', { orderAmount: 348 }) },
  {
    id: '3',
    mobile: car.customerPhone,
    ...order('20270188001', { canBind: false, status: '待收货' }),
  },
])

/** The customer's orders that no reservation has, or those of one reservation. */
export function ordersOf(mobile: string, own?: string[]) {
  const bound = reservations.all.flatMap(({ status, orderIdList }) =>
    status === 90 ? [] : orderIdList,
  )
  const found = platformOrders.all.filter(
    (one) => one.mobile === mobile && (own ?? bound).includes(one.orderId) === !!own,
  )
  return {
    waitReserveOrderList: found,
    orderCount: found.length,
    orderAmount: found.reduce((sum, { orderAmount }) => sum + orderAmount, 0),
  }
}

export const invitations = records(
  [501, 504, ...Array.from({ length: 21 }, (_, index) => 510 + index)].map((customerId, index) => ({
    id: `YQ${900 + index}`,
    customerId,
    steps: [] as object[],
    state: index % 4 === 3 ? 'again' : 'new',
  })),
)
