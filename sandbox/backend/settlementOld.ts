import type { Handlers } from './http'
import { linesOf } from './mallCart'
import { at, checkout, order } from './settlement'

const activityInfo = {
  activityId: 'A1',
  activityType: 'REDUCE_DELIVERY',
  ruleDesc: '满200元<b>减2元</b>运费',
  activityStart: at(-3, 0),
  activityEnd: at(30, 0),
}

const time = (deliveryTimeType: string, expectedArrivedTime: number, freight: number) => ({
  deliveryTimeType,
  expectedArrivedTime,
  displayTime: true,
  deliveryOriginAmount: freight + 2,
  fee: 8,
  addFee: freight - 6,
  deliveryDiscountAmount: 2,
  deliveryReallyAmount: freight,
  activityInfo,
})

const day = (deliveryTimeType: string, days: number, hours: number[]) => ({
  deliveryTimeType,
  deliveryDetailList: hours.map((hour) => time(deliveryTimeType, at(days, hour), 6)),
})

const deliveryTypeInfoList = [
  { deliveryType: 9, deliveryDesc: 'SPEEDY', deliveryName: '快速配送' },
  { deliveryType: 2, deliveryDesc: 'COMMON', deliveryName: '普通配送' },
  { deliveryType: 3, deliveryDesc: 'SELF_DELIVERY', deliveryName: '自提' },
]

const deliveryCalculateRule = {
  chargeType: 'BY_DISTANCE',
  start: 10,
  fee: 8,
  addDistance: 1,
  unitAddFee: 1,
  ridingDistance: 12.6,
}

const speeds: Record<number, string> = { 11: 'FAST_SEND_IMMEDIATELY', 12: 'SLOW_COMMON_DELIVERY' }

const daysOf = ({ deliveryType, deliveryDesc }: { deliveryType?: number; deliveryDesc?: string }) =>
  deliveryType
    ? [day(speeds[deliveryType]!, deliveryType - 11, [17, 19])]
    : [
        ...(deliveryDesc === 'SELF_DELIVERY' ? [] : [day('SEND_IMMEDIATELY', 0, [12])]),
        day('TODAY', 0, [15, 18]),
        day('TOMORROW', 1, [10, 15]),
      ]

/** The older settlement: checkout, freight trials and orders. */
export const settlementOld: Handlers = {
  'POST /prt-order/checkout/olvane/enquiry': ({ body }) => checkout(linesOf(body.cartIdList)),
  'POST /prt-order/checkout/olvane/customer': ({ body }) => checkout(linesOf(body.cartIdList)),
  'POST /prt-delivery/delivery/freight/getLogisticType': ({ body }) => [
    {
      useTimeliness: body.deliveryDesc === 'COMMON',
      logisticTypeInfoList: [
        { deliveryType: 11, deliveryDesc: '快送' },
        { deliveryType: 12, deliveryDesc: '班车/物流' },
      ],
    },
  ],
  'POST /prt-delivery/delivery/freight/trialCalculateByBatch': ({ body }) => {
    const results = body.productGroups.map(({ groupName }: { groupName: string }) => ({
      groupName,
      groupDeliverPrice: 6,
      deliveryTypeInfoList,
      deliveryTimeDetail: daysOf(body),
      selfDelivery: true,
      ridingDistance: 12.6,
      deliveryCalculateRule,
    }))
    // Of goods for a car, a chosen delivery is tried for all warehouses at once.
    const isChosen = !body.logisticTypes
    return body.orderSource === 'COMMON_SOURCE' && isChosen ? results[0] : results
  },
  'POST /prt-order/order/submitEnquiryOrderForOlvane': ({ body }) => order(body.cartItemList, body),
  'POST /prt-order/order/submit': ({ body }) => {
    const orderNos = order(body.cartItemIds, body)
    return { orderIds: orderNos, orderNos }
  },
}
