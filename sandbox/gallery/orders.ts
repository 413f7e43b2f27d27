import { defineStore } from 'pinia'
import { COLORS } from '@saas/components/themeConstants'
import { type PageQuery, usePagedList } from '@saas/frame/store/pagedList'

export interface Order {
  id: string
  plate?: string
  customer: string
  car: string
  state: keyof typeof states
  items: string
  amount: string
}

export const states = {
  待派工: COLORS.orange,
  施工中: COLORS.blue,
  待结算: COLORS.green,
  已结算: COLORS.grey,
}

const cars = ['北辰 S5 2021款 1.5T', '南岭 E3 纯电', '远途 X7 2019款 2.0T 四驱豪华型 七座']
const customers = ['张先生', '李女士', '城东物流有限公司', '王师傅']
const items = ['小保养 等3项', '精洗', '更换刹车片 等2项', '四轮定位']

const order = (index: number): Order => ({
  id: `WB202701010${String(index + 10)}`,
  plate: index % 5 === 2 ? undefined : `沪${'AB'[index % 2]}${8326 + index * 7}K`,
  customer: customers[index % 4]!,
  car: cars[index % 3]!,
  state: Object.keys(states)[index % 4] as Order['state'],
  items: items[index % 4]!,
  amount: (88 + index * 46.5).toFixed(2),
})

export const orders = Array.from({ length: 26 }, (_, index) => order(index))

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms))

interface OrderQuery extends PageQuery {
  search?: string
  state?: string
}

async function getOrders({ pageNum, pageSize, search = '', state }: OrderQuery) {
  await pause(300)
  const found = orders.filter(
    (order) =>
      (!state || order.state === state) && `${order.plate}${order.customer}`.includes(search),
  )
  const start = pageNum * pageSize
  return { list: found.slice(start, start + pageSize), total: found.length }
}

/** The sample orders, ten a page; each screen has a list of its own. */
export const useOrders = (screen: string) =>
  defineStore(`orders/${screen}`, () => usePagedList(getOrders, { search: { pageSize: 10 } }))()
