/*
 * Checks how picked services and goods become lines of a count card, and how a pick joins a line
 * that is there already. The first test goes through the mounted block: the pickers' answer
 * reaches it over the bus, and it emits new lists of services and goods. The others call
 * getCardServiceGoods and withPicked directly.
 */
import { expect, test } from '@rstest/core'
import { mount } from '@vue/test-utils'
import { server } from '@shared/testServer'
import { answer } from '@saas/frame/router/busAnswer'
import { withPicked } from '@saas/goods/picked-lines/withPicked'
import {
  pickedGoods,
  pickedService,
  SERVICE_GOODS_SELECTED,
  type ServiceGoodsGroups,
} from '@saas/goods/pickers/picked'
import { getCardServiceGoods, SERVICES } from './api'
import { type CardLine, plus } from './cardLines'
import ServiceAndGoods from './ServiceAndGoods.vue'

/**
 * 8000 fen an hour are 80 yuan, and 150 hundredths of an hour at that price make 120 yuan for the
 * whole work.
 */
const service = { id: 1, serviceName: '保养', serviceCode: 'S1', hourPrice: 8000, costHour: 150 }
/**
 * Without costHour there is no price for the whole work: originalPrice and laborHour become 0,
 * while the price for an hour stays.
 */
const unmeasured = { id: 3, serviceName: '补漆', serviceCode: 'S3', hourPrice: 9000 }
const stock = { usedNum: 3, zelvoAvailableNum: 0, showUsedNum: 3 }
const oil = { id: 2, goodsId: 2, goodsName: '机油', sellPrice: 12_345, ...stock }

/**
 * The id is the text '2' here and the number 2 in the picked oil; they still have to count as the
 * same goods.
 */
const onCard: CardLine = {
  id: 7,
  goodsId: '2',
  type: 2,
  serviceItemName: '机油',
  serviceShowName: '好机油',
  measuredQuantity: 2,
  price: 100,
}

test('what is picked joins the card: in yuan, and once', () => {
  const block = mount(ServiceAndGoods, { props: { services: [], goods: [onCard] } })
  const groups: ServiceGoodsGroups = [
    { title: '服务项目', items: [pickedService(service), pickedService(unmeasured)] },
    { title: '商品', items: [{ ...pickedGoods(oil), count: 3 }] },
  ]
  answer(SERVICE_GOODS_SELECTED, groups)
  const [services, goods] = ['services', 'goods'].map(
    (name) => block.emitted<[CardLine[]]>(`update:${name}`)![0]![0],
  )
  expect(services).toMatchObject([
    {
      serviceItemCode: 'S1',
      serviceShowName: '保养',
      price: 80,
      originalPrice: 120,
      cardPrice: 120,
      laborHour: 150,
      measuredQuantity: 1,
    },
    { serviceItemCode: 'S3', price: 90, originalPrice: 0, laborHour: 0 },
  ])
  // 2 on the card and 3 picked make 5. The line keeps its price of 100, though the pick costs
  // 12,345 fen, or 123.45 yuan.
  expect(goods).toEqual([{ ...onCard, measuredQuantity: 5, count: 5 }])
})

test('what a card counts for an item may stand beside its service or goods', async () => {
  const items = [
    { goodsId: 1, cardPrice: 60, service: { serviceName: '保养', cardPrice: 99 } },
    { goodsId: 2, service: { serviceName: '洗车', cardPrice: 30 } },
    { goodsId: 3, goods: { goodsName: '机油', cardPrice: 0 } },
  ]
  server.answer = () => ({ body: { code: 10000, data: items } })
  const found = await getCardServiceGoods({ search: '', cardId: 5, type: SERVICES })
  // The item's own 60 wins over the service's 99, and without one the service's 30 counts. The 0
  // stays a price, as ?? passes over only null and undefined.
  expect(found.map(({ cardPrice }) => cardPrice)).toEqual([60, 30, 0])
})

test('what stood on the card twice, or has no goods, stays as it was', () => {
  const other = { ...onCard, id: 8, price: 90 }
  const nameless = { ...onCard, id: 9, goodsId: undefined }
  const pick = { ...onCard, id: undefined, measuredQuantity: 3 }
  // The pick fits the first two lines, but only the first takes it: 2 + 3 = 5. The last two both
  // lack a goodsId, which must not make them the same goods.
  const lines = [onCard, other, nameless, { ...nameless, id: 10 }]
  const [first, ...rest] = withPicked(lines, [pick], plus)
  expect(first).toMatchObject({ id: 7, measuredQuantity: 5 })
  expect(rest).toEqual(lines.slice(1))
})
