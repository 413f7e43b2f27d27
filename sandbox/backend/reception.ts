/*
 * Looks up customers at the front desk by phone number or by plate. A phone number leads to one
 * customer with vehicles and their unfinished orders, a plate to the names and numbers of all who
 * have such a car.
 */
import { customerRecords } from './customers'
import type { Handlers } from './http'
import { orderRecords } from './orders/records'
import { orderView } from './orders/views'

const kinds: Record<string, string> = { GD: '工单', XMD: '洗车单', XSD: '销售单' }

/**
 * Only INIT and EDITING count as unfinished. Orders are matched by vehicle, not by customer, so
 * those that someone else placed for the car appear as well.
 */
const unfinishedOrders = (carId: string) =>
  orderRecords.all
    .filter(({ vehicleId, status }) => vehicleId === carId && ['INIT', 'EDITING'].includes(status))
    .map((order) => ({
      orderId: order.id,
      orderType: kinds[order.serviceOrderTypeCode],
      orderCode: order.serviceOrderNo,
      status: orderView(order).xmdStatus,
      arrivalDate: order.arrivalTime,
    }))

const GREET = '/api/store-saas-crm/crm/mini/greet'

/** Who has come to the front desk. */
export const reception: Handlers = {
  [`POST ${GREET}/phoneNum`]: ({ body }) => {
    const found = customerRecords.all.find(({ phoneNumber }) => phoneNumber === body.phoneNum)
    // An unknown number is answered with an empty object, not a refusal.
    if (!found) return {}
    const { id: customerId, name: customerName, phoneNumber: customerNum, vehicleVos } = found
    const vehicles = vehicleVos.map((car) => ({
      ...car,
      unfinishedOrders: unfinishedOrders(car.id),
    }))
    return { customerId, customerName, customerNum, vehicles }
  },
  [`POST ${GREET}/plateNumber`]: ({ body }) =>
    customerRecords.all
      .filter(({ vehicleVos }) =>
        vehicleVos.some((car) => car.licensePlateNumberFlag === body.licensePlateNum),
      )
      .map(({ name: customerName, phoneNumber: customerNum }) => ({ customerName, customerNum })),
}
