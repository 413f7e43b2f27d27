import { reactive } from 'vue'
import { expect, rs, test } from '@rstest/core'
import { chosenWay } from '@shared/chosenWay'
import { CARD_ITEMS_SELECTED } from '@saas/finance/cards/items/openOrderItems'
import { answer } from '@saas/frame/router/busAnswer'
import { openPages } from '@saas/frame/router/testApp'
import { $share } from '@saas/frame/store/mailbox'
import { FITMENT_CHOSEN } from '../fitment/maintenance/chosen'
import type { WorkOrderDraft } from './submission'
import { useWorkOrderLines } from './useWorkOrderLines'

rs.mock('@shared/chosenWay', () => ({ chosenWay: rs.fn() }))

const card = { cardId: 5, cardPrice: 30, inputSource: 'CARD' as const }
const wash = { name: '标准洗车', goodsId: 1, serviceCode: 'FW1', price: 3500, quantity: 100 }
const oil = { name: '机油', goodsId: 1, price: 29_800, quantity: 1 }

async function openForm(lines: Partial<WorkOrderDraft>) {
  const draft = reactive<WorkOrderDraft>({
    adviserId: 3,
    adviserName: '陈小姐',
    serviceOrderItemResps: [],
    goodsItemResps: [],
    ...lines,
  })
  const form = {
    setup() {
      useWorkOrderLines(() => draft)
      return () => null
    },
  }
  const { router } = await openPages({ orderWorkAdd: form })
  const names = () =>
    [draft.serviceOrderItemResps, draft.goodsItemResps].map((list) => list.map(({ name }) => name))
  return { draft, names, enter: () => router.push({ name: 'orderWorkAdd' }) }
}

test('the form takes what fits the car once, before what cards pay for', async () => {
  const { draft, names, enter } = await openForm({ goodsItemResps: [{ ...oil, ...card }, oil] })
  const service = { id: 8, serviceName: '小保养', serviceCode: 'FW8', hourPrice: 80, costHour: 50 }
  $share.emit(FITMENT_CHOSEN, { services: [service], goods: [] })
  await enter()
  await expect.poll(names).toEqual([['小保养'], ['机油', '机油']])
  expect(draft.serviceOrderItemResps[0]).toMatchObject({ goodsId: 8, inputSource: 'ADAPT' })
  expect(draft.goodsItemResps.map((line) => line.adviserName)).toEqual(['陈小姐', undefined])
  expect($share.read(FITMENT_CHOSEN)).toBeUndefined()
})

test('card lines that the user took off are gone, also when nothing is to stand twice', async () => {
  const waxing = { ...wash, ...card, name: '打蜡', serviceCode: 'FW4', goodsId: 4 }
  const { names, enter } = await openForm({ serviceOrderItemResps: [waxing, wash] })
  await enter()
  rs.mocked(chosenWay).mockResolvedValueOnce('cancel')
  answer(CARD_ITEMS_SELECTED, [
    [
      { title: '服务项目', items: [{ ...wash, ...card }] },
      { title: '商品', items: [{ ...oil, ...card }] },
    ],
    'card',
  ])
  await expect.poll(names).toEqual([['标准洗车'], ['机油']])
})

test('a card that pays for a service already goes on doing so, beside the same service sold', async () => {
  const { draft, names, enter } = await openForm({
    serviceOrderItemResps: [wash, { ...wash, ...card }],
  })
  await enter()
  answer(CARD_ITEMS_SELECTED, [
    [
      { title: '服务项目', items: [{ ...wash, ...card, cardNo: 'CK5' }] },
      { title: '商品', items: [] },
    ],
    'card',
  ])
  await expect.poll(() => draft.serviceOrderItemResps[1]?.cardNo).toBe('CK5')
  expect(names()).toEqual([['标准洗车', '标准洗车'], []])
})
