/*
 * Follows a purchase order from the buttons its states allow, through choosing and saving goods
 * and taking them in, to setting their retail prices. The tests that reach the backend set
 * `server.answer` before the call, then check the result, the mounted component or the newest
 * request in `server.sent`. Those two are shared, so each such test gives its own answer first and
 * looks only at the last request.
 */
import { nextTick, reactive } from 'vue'
import { expect, test } from '@rstest/core'
import { mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { server } from '@shared/testServer'
import ChoiceField from '@saas/components/fields/ChoiceField.vue'
import { usePickList } from '@saas/goods/pickers/usePickList'
import { type PurchaseOrder, savePurchase } from './api'
import { choiceOf, type ChosenGoods, linesOf } from './lines'
import { beginReceipt } from './receipt'
import ReceiptPlace from './ReceiptPlace.vue'
import { getCgdGoodsRetailPrice, saveCgdGoodsRetailPrice } from './retailPrices'
import SellingPriceCard from './SellingPriceCard.vue'
import { FOR_ORDER, purchaseActions } from './states'

/**
 * `more` is spread last and wins, so a test names only what differs from an unreceived, unpaid
 * order whose goods may be returned.
 */
const order = (more: Partial<PurchaseOrder> = {}): PurchaseOrder => ({
  id: 7,
  orderCode: 'CG7',
  type: 0,
  orderStatus: 'EDITING',
  inventoryStatus: '未入库',
  amountStatus: '未付款',
  returnFlag: true,
  goodsList: [],
  ...more,
})

/**
 * Turns the actions into one string that keeps their order: ✕ marks a disabled button, ? one that
 * only looks disabled, and … one from the `more` menu. Disabled wins when both flags are set.
 */
const buttonsOf = (more: Partial<PurchaseOrder>) => {
  const { buttons, more: hidden = [] } = purchaseActions(order(more))
  const marked = buttons.map(
    ({ text, disabled, looksDisabled }) => text + (disabled ? '✕' : looksDisabled ? '?' : ''),
  )
  return [...marked, ...hidden.map(({ text }) => `…${text}`)].join(' ')
}

const received = { inventoryStatus: '已入库' } as const
const partly = { inventoryStatus: '部分入库', amountStatus: '部分付款' } as const
const paid = { amountStatus: '已付款' } as const
const forced = { orderStatus: 'FORCE_FINISH' } as const

// The rows also pin the order of the checks in `purchaseActions`. A forced, partly received order
// that is fully paid still offers 入库, because payment is looked at before the forced end; the same
// order unpaid falls through to no buttons.
test.each<[Partial<PurchaseOrder>, string]>([
  [{}, '付款 入库 …编辑 …作废'],
  [{ serviceOrderId: 5, type: 2 }, '付款 入库 …编辑'],
  [{ type: 1 }, '付款✕ 入库'],
  [{ orderStatus: 'OBSOLETE' }, ''],
  [received, '付款'],
  [{ ...received, amountStatus: '部分付款', type: 3 }, '付款✕'],
  [{ ...received, ...paid }, '退货'],
  [{ ...received, ...paid, returnFlag: false }, '退货?'],
  [paid, '入库'],
  [{ ...paid, ...forced, inventoryStatus: '部分入库' }, '入库'],
  [partly, '手动完结 付款 入库'],
  [{ ...partly, type: 1 }, '付款✕ 入库'],
  [{ ...partly, ...forced }, '退货'],
  [{ ...forced, inventoryStatus: '部分入库' }, ''],
])('an order with %j offers "%s"', (states, buttons) => {
  expect(buttonsOf(states)).toBe(buttons)
})

const oil = { cgdGoodsId: 1, goodsId: 41, goodsName: '机油', goodsPrice: 1250, quantityExpect: 2 }

test('another choice of goods leaves each line as it was, also two of the same goods', async () => {
  const stored = { ...oil, goodsUnit: '桶', warehouseLocationId: 8 }
  // Both lines are goods 41 but differ in `cgdGoodsId`, price and count, so matching by goods
  // alone would mix them up.
  const lines = [{ ...oil, cgdGoodsId: 2, goodsPrice: 1100, quantityExpect: 5 }, stored]
  const store = { byId: { 41: { goodsId: 41 }, 42: { goodsId: 42 } } }
  // Gives every goods the same name and price, so an old line rebuilt from the store would show 99
  // instead of 1100 or 1250.
  const toLine = ({ goodsId }: { goodsId: number }): ChosenGoods => ({
    id: goodsId,
    key: '',
    name: '机滤',
    price: 99,
    count: 1,
    unit: '个',
  })
  const picks = usePickList({ store, key: 'id', toLine, start: choiceOf(lines) })
  // The list's ticks name goods, so these come twice.
  picks.choose([...picks.ids, 42])
  expect(linesOf(picks.lines, lines).slice(0, 2)).toEqual(lines)

  const [, second, filter] = picks.lines
  const known = { ...filter!, goodsCode: 'SP42' }
  // Only the second old line and the new one are saved. That makes 3 + 1 = 4 pieces, and 3 × 1250
  // + 99 + 1000 freight = 4849 fen, sent as '48.49'. The 5 given to `savePurchase` fills in the
  // location of the new line, while the stored line keeps its 8.
  const goodsList = linesOf([{ ...second!, count: 3 }, known], lines)
  server.answer = () => ({ body: { code: 10000, data: {} } })
  const draft = order({ goodsList, freginhtAmount: 1000 })
  expect(await savePurchase(draft, 5)).toBe(7)
  const { url, data } = server.sent.at(-1)!
  expect(url).toMatch(/edit$/)
  expect(JSON.parse(data)).toMatchObject({
    cgdOrderId: 7,
    totalAmount: '4',
    totalPrice: '48.49',
    goodsList: [
      {
        cgdGoodsId: 1,
        goodsPrice: 1250,
        quantityExpect: 3,
        goodsUnit: '桶',
        warehouseLocationId: 8,
      },
      {
        cgdGoodsId: null,
        goodsCode: 'SP42',
        goodsPrice: 99,
        quantityExpect: 1,
        goodsUnit: '个',
        warehouseLocationId: 5,
      },
    ],
  })
})

test('a receipt proposes what is still to come, and the warehouse that has its place', async () => {
  setActivePinia(createPinia())
  // The location is a string here and a number in the warehouse list, so the match depends on
  // `placeOf` comparing both as strings.
  const awaited = { ...oil, quantityExpect: 10, quantityRelease: 4, warehouseLocationId: '22' }
  const goodsList = [awaited, { ...oil, quantityExpect: 2, quantityRelease: 2 }]
  const warehouses = [
    { warehouseId: 1, storeLocationRespList: [{ id: 11, code: 'A', type: 0 }] },
    { warehouseId: 2, storeLocationRespList: [{ id: 22, code: 'B', type: 1 }] },
  ]
  server.answer = (url) => ({
    body: {
      code: 10000,
      data: url.includes('getWarehouseList') ? warehouses : order({ type: FOR_ORDER, goodsList }),
    },
  })
  const receipt = await beginReceipt(7)
  expect(receipt).toMatchObject({ warehouseId: 2, location: { id: 22 } })
  // 10 expected less 4 received leaves 6; the second line has 2 of 2 and drops out.
  expect(receipt!.lines.map((line) => line.quantityRelease)).toEqual([6])

  // `goodsList` holds this same object, so the next answer carries the change. No warehouse has
  // location 99 and the line has no `locationCode`, which leaves the first warehouse and its
  // location of type 0.
  awaited.warehouseLocationId = '99'
  const elsewhere = await beginReceipt(7)
  expect(elsewhere).toMatchObject({ warehouseId: 1, location: { id: 11 } })

  // For another order, only locations of the usual type are offered.
  server.answer = () => ({ body: { code: 10000, data: [] } })
  // This order is `FOR_ORDER`, so location B counts although its type is 1. Going 2, 1, 2 shows
  // that the location follows the warehouse in both directions.
  const place = mount(ReceiptPlace, { props: { modelValue: reactive(receipt!) } })
  const warehouse = place.getComponent(ChoiceField)
  for (const [id, code] of [
    [2, 'B'],
    [1, 'A'],
    [2, 'B'],
  ] as const) {
    warehouse.vm.$emit('update:value', id)
    await nextTick()
    expect(place.text()).toContain(`库位${code}`)
  }
})

// Prices are in fen. An untouched field stays null, a third decimal is cut off rather than rounded
// up to 2000, and a cleared field becomes 0 on saving.
test.each([
  [undefined, null],
  ['19.999', 1999],
  ['', 0],
])('a missing retail price, with %j typed, is saved as %j', async (typed, sellPrice) => {
  const goodsList = [{ goodsId: 41, goodsName: '机油', purchasePrice: 1250, sellPrice: null }]
  server.answer = () => ({ body: { code: 10000, data: { goodsList } } })
  const key = { cgdOrderId: 7, orderCode: 'CG7' }
  // The card gets an element of this reactive list and the save sends the list itself, so what is
  // typed has to land in the shared object.
  const goods = reactive(await getCgdGoodsRetailPrice(key))
  const card = mount(SellingPriceCard, { props: { item: goods[0]! } })
  expect(card.text()).toContain('采购价 ￥12.50')
  expect(card.find('input').exists()).toBe(false)
  await card.get('button').trigger('click')
  await card.get('input').trigger('focus')
  if (typed !== undefined) {
    // With 5 entered first, the empty case really clears a price instead of leaving a blank field
    // blank.
    await card.get('input').setValue('5')
    await card.get('input').setValue(typed)
  }
  await card.get('input').trigger('blur')
  await saveCgdGoodsRetailPrice(key, goods)
  const { goodsHasRetailPriceList } = JSON.parse(server.sent.at(-1)!.data)
  expect(goodsHasRetailPriceList).toEqual([{ ...goodsList[0], sellPrice }])
})
