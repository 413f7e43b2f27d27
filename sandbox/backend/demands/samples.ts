/*
 * Holds the demands that the handlers read and change, built once when the module loads. `demand`
 * joins a car, an age, a status and parts into one record, and the array lists them from newest to
 * oldest. The first one counts as asked at load time and has its quotes removed, so they come in
 * while the page is open. Lookups by number or by car return the stored objects, so a change made
 * through them lasts until the module is loaded again.
 */
import { car, user } from '../../hosts/shop'
import {
  brakePads,
  type Fields,
  filter,
  grease,
  type Part,
  refusedTyre,
  tyre,
  wipers,
} from './parts'

const minute = 60_000
const pad = (number: number) => String(number).padStart(2, '0')

/** "2027-01-01 09:30:00", so many minutes ago. */
export function ago(minutes: number) {
  // The parts below are read in local time; months count from 0, hence the 1 added to them.
  const time = new Date(Date.now() - minutes * minute)
  const day = [time.getFullYear(), pad(time.getMonth() + 1), pad(time.getDate())].join('-')
  return `${day} ${[time.getHours(), time.getMinutes(), time.getSeconds()].map(pad).join(':')}`
}

/** Cars by what their brand's suppliers want to see: 北辰 nothing, 海川 some pictures, 启越 all. */
const cars = {
  beichen: { ...car, carType: '北辰 S5 1.5T 2021年产 豪华型' },
  haichuan: {
    ...car,
    brand: 'H - 海川',
    vehicle: 'X7',
    tid: '50002',
    vehicleId: 'VE-X7',
    vinCode: 'LHGCR1656N8012346',
    carNumber: '沪B66L21',
    paiLiang: '2.0T',
    carType: '海川 X7 2.0T 2023年产 四驱尊享智能互联长续航加长轴距纪念版',
  },
  qiyue: {
    ...car,
    brand: 'Q - 启越',
    vehicle: 'L9',
    tid: '50003',
    vehicleId: 'VE-L9',
    vinCode: 'LSGKE54H7MW012347',
    carNumber: '沪C90M55',
    paiLiang: '2.0T',
    carType: '启越 L9 2.0T 2019年产 舒适型',
  },
}

/**
 * Looked up by searching these names inside a car's brand. A brand that isn't listed, like 北辰,
 * counts as 0.
 */
export const pictureRules: Record<string, number> = { 海川: 1, 启越: 2 }

export interface Demand extends Fields {
  enquiryNo: string
  /**
   * Text in the form that `ago` gives. The list filter compares it as text, so new demands need
   * the same form.
   */
  creatime: string
  /**
   * Rewritten by `letQuotesComeIn` once quotes arrive. `CLOSE` and `INVALIDATION` shut the demand;
   * a status ending in `QUOTED` lets `openDemandsOf` offer it for more parts.
   */
  demandStatus: string
  items: Part[]
  orders: { orderNo: string }[]
  /** When suppliers were asked; their quotes come in from then on. */
  askedAt?: number
}

/**
 * Runs in the order of the array, so the newest sample ends in 01 and the last in 25.
 * `demandParts` carries on from the array's length, which fits as long as both agree.
 */
let lastNumber = 0

/**
 * `fields` comes last, so a sample can replace a default, for instance the technician by
 * `colleague` or the empty `orders`.
 */
const demand = (
  of: (typeof cars)['beichen'],
  minutesAgo: number,
  demandStatus: string,
  items: Part[],
  fields: Partial<Demand> = {},
): Demand => ({
  enquiryNo: `XQ20270101${pad(++lastNumber)}`,
  enquiryId: lastNumber,
  creatime: ago(minutesAgo),
  technicianId: user.accountId,
  technicianName: user.name,
  versionNumber: 3,
  demandStatus,
  tid: of.tid,
  carBrand: of.brand,
  carSeries: of.vehicle,
  carType: of.carType,
  displacement: of.paiLiang,
  carNo: of.carNumber,
  vinCode: of.vinCode,
  logoUrl: of.brandUrl,
  vehicleId: of.vehicleId,
  customerPhone: of.customerPhone,
  arrivalRecordId: '9001',
  isAppend: true,
  isCloseDemand: true,
  priceHighEntrance: true,
  items,
  orders: [],
  ...fields,
})

/**
 * Has the field names of a demand, so that it can be passed as `fields` as it stands.
 */
export const colleague = { technicianId: '2002', technicianName: '李师傅' }

/** Two days, in ms. */
export const validTimeStamp = 2 * 24 * 60 * minute

/** The shop's demands, the newest first. Open are four of the 北辰, and one each of the others. */
export const demands: Demand[] = [
  demand(
    cars.beichen,
    3,
    'NOT_QUOTED',
    [brakePads(), tyre(), filter()].map((one) => ({ ...one, items: [] })),
    { askedAt: Date.now() },
  ),
  demand(cars.beichen, 50, 'SECTION_QUOTED', [brakePads(), grease(), tyre(), filter()], {
    validTimeStamp,
    allowPurchaseReport: true,
  }),
  demand(cars.haichuan, 130, 'ALL_QUOTED', [tyre(), refusedTyre()], { validTimeStamp }),
  demand(cars.qiyue, 300, 'NOT_QUOTED', [filter()]),
  demand(cars.beichen, 1500, 'PLACE_AN_ORDER', [brakePads()], {
    orders: [{ orderNo: 'PO2026123101' }, { orderNo: 'PO2026123102' }],
  }),
  demand(cars.beichen, 1700, 'ALL_QUOTED', [tyre(), brakePads()], { validTimeStamp }),
  demand(cars.qiyue, 2000, 'CLOSE', [brakePads()], { closeDescription: '客户改期' }),
  demand(cars.haichuan, 2600, 'INVALIDATION', [filter()], colleague),
  demand(cars.haichuan, 3000, 'ALL_QUOTED', [brakePads()], { versionNumber: 2 }),
  demand(cars.qiyue, 3300, 'NOT_QUOTED', [], { demandType: 'TOOLSUPPLIES' }),
  ...Array.from({ length: 14 }, (_, index) =>
    demand(
      Object.values(cars)[index % 3]!,
      4000 + index * 700,
      index % 4 ? 'INVALIDATION' : 'PLACE_AN_ORDER',
      [brakePads(), filter()],
      index % 5 ? {} : colleague,
    ),
  ),
  demand(cars.beichen, 20_000, 'ALL_QUOTED', [wipers()], { validTimeStamp }),
]

/**
 * Gives the stored demand itself, or undefined for an unknown number; callers change the result in
 * place.
 */
export const demandOf = (enquiryNo: unknown) => demands.find((one) => one.enquiryNo === enquiryNo)

/** Those of a car to which parts may still be added. */
export const openDemandsOf = ({ tid, vinCode }: { tid?: unknown; vinCode?: unknown }) =>
  demands.filter(
    (one) =>
      (vinCode ? one.vinCode === vinCode : String(one.tid) === String(tid)) &&
      one.demandStatus.endsWith('QUOTED') &&
      one.versionNumber === 3 &&
      !one.demandType,
  )
