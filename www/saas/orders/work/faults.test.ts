import { expect, test } from '@rstest/core'
import { draftPrices } from '../amounts/prices'
import { faultOf } from './faults'

const service = { name: '换轮胎', price: 800, quantity: 50, discountAmount: 400 }
const goods = { name: '机油', price: 100, quantity: 1 }

test.each([
  ['nothing on it', {}, '需要选择一项服务或者商品'],
  ['half an hour for nothing', { services: [service] }, undefined],
  [
    'more off than that costs',
    { services: [{ ...service, discountAmount: 401 }] },
    '服务优惠不能大于工时费',
  ],
  [
    'goods that other lines would pay for',
    { services: [service], goods: [{ ...goods, discountAmount: 101 }, goods] },
    '优惠金额不能大于售价',
  ],
  ['a gift of a card', { goods: [{ ...goods, discountAmount: 101, cardId: 3 }, goods] }, undefined],
  ['no pieces', { goods: [{ ...goods, quantity: 0 }] }, '商品数量需要大于0'],
  ['no work', { services: [{ ...service, quantity: 0, discountAmount: 0 }] }, '服务工时需要大于0'],
  ['more off than all of it', { goods: [goods], reduceAmount: 101 }, '优惠金额不得大于订单总金额'],
])(
  'an order with %s',
  (_, { services = [], goods: items = [], ...rest }: Partial<Draft>, fault) => {
    const prices = draftPrices(rest, services, items)
    expect(faultOf({ serviceOrderItemResps: services, goodsItemResps: items }, prices)).toBe(fault)
  },
)

interface Draft {
  services: (typeof service)[]
  goods: (typeof goods)[]
  reduceAmount: number
}
