import { sumOf } from '@shared/sumOf'
import type { Id } from '@saas/frame/types'
import type { Yuan } from '@saas/frame/utils/money'
import { plainPhone } from '@saas/frame/utils/phones'
import type { AssignStatus } from '@saas/orders/order'

/** A service or goods that a customer has bought on the platform. */
export interface PlatformLine {
  skuId: Id
  name: string
  price?: Yuan
  num?: number | null
  /** 1: goods, 2: a service. */
  type?: 1 | 2
}

export interface PlatformPackage extends PlatformLine {
  children?: PlatformLine[] | null
}

/** Whether the services have their technicians; the last two mean that there is nothing to do. */
export type DispatchState = AssignStatus | 'NOT_NEED_ASSIGN' | 'NOT_NEED_ASSIGN_SHOW'

interface OrderFacts {
  orderNo: string
  /** The state, once for comparing, once for showing. */
  orderStatus?: string
  orderStatusVal?: string
  orderPaymentVal?: string
  /** Its goods come out of the shop's own stock. */
  isShopInventory?: boolean
}

/** Any of these may be missing in an answer. */
interface OrderRecords {
  /** What the platform doesn't know is "-". */
  orderCar: { plateNumber?: string; buyerName?: string; carIcon?: string; carInfo?: string }
  /** Photos of the work: whether they have to be taken, and whether they are there. */
  orderPhotos: { needPhotoStatus?: boolean; photosStatus?: boolean }
  /** The arrival record that the order is bound to. */
  orderBindReceive: { recId?: Id | null; recStatus?: string }
  /** What the platform allows. */
  orderButtonResponse: {
    showSignForButton?: boolean
    showInstallButton?: boolean
    showAatheringAndInstallButton?: boolean
    showReconfirmationButton?: boolean
    showFinalStatementButton?: boolean
  }
  orderBase: {
    orderChannel?: string
    status?: string
    orderDatetime?: string
    deliveryStatus?: string
    deliveryCode?: string[] | null
    /** Ids of orders that belong to this one. */
    relationOrder?: Id[] | null
    remark?: string
  }
  orderPayment: { method?: string; payToCpDate?: string; payInfo?: string }
  orderMoney: {
    orderPrice?: Yuan
    productPrice?: Yuan
    servicePrice?: Yuan
    carriagePrice?: Yuan
    reducedPrice?: Yuan
  }
}

interface OrderItems {
  packageItem: PlatformPackage[]
  serviceItem: PlatformLine[]
  commodityItem: PlatformLine[]
}

type Answered<Records> = { [Key in keyof Records]?: Records[Key] | null }

/** An order as the platform answers it. */
export interface PlatformOrderAnswer extends OrderFacts, Answered<Omit<OrderRecords, 'orderCar'>> {
  orderCar?: (OrderRecords['orderCar'] & { buyerTel?: string | null }) | null
  orderItems?: Answered<OrderItems> | null
}

/** An order that a customer has placed on the platform, and that the shop carries out. */
export interface PlatformOrder extends OrderFacts, OrderRecords {
  orderId: Id
  /** `buyerTel` is empty when the platform doesn't know it. */
  orderCar: OrderRecords['orderCar'] & { buyerTel: string }
  orderItems: OrderItems
  /** Missing when nobody knows. */
  dispatchStatusVal?: DispatchState
}

/** The order with all its records, so that its readers need not ask for each. */
export function completeOrder(orderId: Id, answer: PlatformOrderAnswer): PlatformOrder {
  const { orderCar, orderItems: items } = answer
  const phone = orderCar?.buyerTel
  return {
    ...answer,
    orderId,
    orderCar: { ...orderCar, buyerTel: !phone || phone === '-' ? '' : plainPhone(phone) },
    orderItems: {
      packageItem: items?.packageItem ?? [],
      serviceItem: items?.serviceItem ?? [],
      commodityItem: items?.commodityItem ?? [],
    },
    orderPhotos: answer.orderPhotos ?? {},
    orderBindReceive: answer.orderBindReceive ?? {},
    orderButtonResponse: answer.orderButtonResponse ?? {},
    orderBase: answer.orderBase ?? {},
    orderPayment: answer.orderPayment ?? {},
    orderMoney: answer.orderMoney ?? {},
  }
}

const isService = ({ type }: PlatformLine) => type === 2
const numberOf = ({ num }: PlatformLine) => Number(num ?? 1)

/** All services, those inside packages last. */
export const servicesOf = ({ orderItems: { serviceItem, packageItem } }: PlatformOrder) => [
  ...serviceItem,
  ...packageItem.flatMap(({ children }) => children ?? []).filter(isService),
]

/** How many pieces of goods and how many services an order has, those inside packages included. */
export function countItems({ orderItems }: PlatformOrder) {
  const { serviceItem, commodityItem, packageItem } = orderItems
  const unpacked = packageItem.flatMap((pack) =>
    (pack.children ?? []).map((line) => ({ ...line, num: numberOf(line) * numberOf(pack) })),
  )
  return {
    goods: sumOf([...commodityItem, ...unpacked.filter((line) => !isService(line))], numberOf),
    services: sumOf([...serviceItem, ...unpacked.filter(isService)], numberOf),
  }
}
