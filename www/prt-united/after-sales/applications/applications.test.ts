import { ref } from 'vue'
import { beforeEach, expect, rs, test } from '@rstest/core'
import { mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { enterHost } from '@mall/host/testHost'
import { confirmed } from '@shared/confirmed'
import { apis } from '../../frame/apis'
import { type OrderedGoods, priceOf, type SetsAnswer, setsOf } from '../goods-sets/goodsSets'
import { chosenItems, goodsItems } from './applyItems'
import { useRefundApplication } from './useRefundApplication'
import { withGifts } from './withGifts'

beforeEach(() => {
  setActivePinia(createPinia())
  rs.spyOn(console, 'log').mockImplementation(() => {})
})

/** Two sets of oil with two filters each, of which gifts go back or stay; and promotion gifts. */
function order({
  sets,
  gifts,
  splitsOrder,
}: {
  sets: number
  gifts: number
  splitsOrder: boolean
}) {
  const answer: SetsAnswer<OrderedGoods & { brandName?: string }> = {
    splitsOrder,
    orderRefundInfoList: [
      {
        refundSuit: '2',
        productList: [
          { orderItemId: 1, groupId: 'G', price: 10, unitCount: 1 },
          { orderItemId: 2, groupId: 'G', price: 5.1, unitCount: 2 },
        ],
        giftList: [
          { orderItemId: 3, groupId: 'G', price: 0, unitCount: 1, brandName: 'kept' },
          { orderItemId: 4, unitCount: 1 },
        ],
      },
    ],
    promotionalGift: [{ orderItemId: 5, groupId: 'P', unitCount: 1, refundableNum: 3 }],
  }
  const found = setsOf(answer, { sets: 'refundSuit', gifts: 'refundableNum' })
  found.sets[0]!.count = sets
  found.gifts[0]!.count = gifts
  return found
}

test.each([
  [{ sets: 0, gifts: 2, splitsOrder: false }, {}],
  [
    { sets: 2, gifts: 2, splitsOrder: false },
    { 1: 2, 2: 4, 3: 2 },
  ],
  [
    { sets: 1, gifts: 2, splitsOrder: true },
    { 1: 1, 2: 2, 3: 1, 5: 2 },
  ],
])('%j: the pieces that go back', (chosen, pieces) => {
  const items = chosenItems(order(chosen))
  expect(Object.fromEntries(items.map((item) => [item.orderItemId, item.amount]))).toEqual(pieces)
})

test.each([
  [{ sets: 1, gifts: 0, splitsOrder: true }, '20.20'],
  [{ sets: 2, gifts: 0, splitsOrder: true }, '30.00'],
  [{ sets: 0, gifts: 2, splitsOrder: true }, undefined],
])('%j: %s comes back, at most 30', (chosen, amount) => {
  const refundable = {
    ...order(chosen),
    mostRefund: 30,
    freight: 0,
    freightRefund: '',
    showNoItemButton: false,
  }
  const loading = { state: 'ready' as const, reload: async () => {}, refresh: async () => {} }
  let refund: unknown
  const setup = () => {
    refund = useRefundApplication('PO1', 'ReturnRefund', [ref(refundable), loading]).refund.value
    return () => null
  }
  mount({ setup })
  expect(refund).toBe(amount)
})

test('goods cost what their sets hold; gifts of a set go back with all that is known of them', () => {
  const chosen = order({ sets: 2, gifts: 1, splitsOrder: true })
  expect(priceOf(chosen.sets)).toBe(40.4)
  expect(chosenItems(chosen)[2]).toMatchObject({ brandName: 'kept', groupId: 'G' })
  expect(chosenItems(chosen)[3]).toMatchObject({ groupId: null })
  expect(goodsItems(chosen.sets)).toHaveLength(2)
})

test.each([
  [{ code: 10000, data: [] }, true],
  [{ code: 10000, data: null }, true],
  [{ code: 40001, message: '活动已结束' }, true],
  ['no answer', false],
])('gifts to go along, asked with %j: the return goes on %s', async (reply, goesOn) => {
  enterHost('dravik-android', { replies: { [apis.getAfterSalesPresentInfo]: reply as object } })
  const chosen = order({ sets: 1, gifts: 0, splitsOrder: false })
  const items = chosenItems(chosen)
  await expect(withGifts('PO1', chosen, items, confirmed)).resolves.toEqual(
    goesOn ? items : undefined,
  )
})
