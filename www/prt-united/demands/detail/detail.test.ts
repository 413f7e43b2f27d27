/*
 * Checks the quote texts, the filters, the choice of quotes for an offer, the wait for more quotes
 * and the delayed sending of piece counts. The helpers build quotes, parts and tasks with just the
 * fields that matter. Requests end at a fake server, whose list of sent requests is emptied before
 * each test; its answer is not reset, so a test that sends something sets its own.
 */
import { effectScope, ref } from 'vue'
import { beforeEach, expect, rs, test } from '@rstest/core'
import { createPinia, setActivePinia } from 'pinia'
import { server } from '@shared/testServer'
import { arrivalText } from '../../frame/arrivalTexts'
import type { DemandDetail, DemandDetailQuery, DemandItem, QuoteItem } from './api'
import { followMoreQuotes } from './followMoreQuotes'
import { chosenIn, groupsToShow, withOptions } from './quoteFilters'
import { deliveryText, orderingText, quoteTags } from './quoteTexts'
import { usePartAmounts } from './usePartAmounts'
import { useQuoteSelection } from './useQuoteSelection'

beforeEach(() => {
  setActivePinia(createPinia())
  server.sent = []
  document.body.innerHTML = ''
})

const quote = (fields: Partial<QuoteItem> = {}): QuoteItem => ({
  quoteItemInfoId: 1,
  metaId: 1,
  ...fields,
})

test.each([
  [59, '59分钟达'],
  [60, '1小时0分钟达'],
  [125, '2小时5分钟达'],
])('goods that take %i minutes: %s', (minutes, text) => {
  expect(arrivalText(minutes)).toBe(text)
})

// An unknown unit leaves the bare number. Without a unit the minutes count instead: 2000 / 1440 is
// 1.39, rounded down to 1 day.
test.each([
  [{ prepareGoodTimespan: 3, prepareGoodTimespanUnit: 'HOUR' }, '3小时'],
  [{ prepareGoodTimespan: 3, prepareGoodTimespanUnit: 'WEEK' }, '3'],
  [{ prepareGoodTimespan: 3, itemTimeArrivalMin: 2000 }, '1天'],
])('goods to be ordered, %j: %s', (times, text) => {
  expect(orderingText(quote(times))).toBe(text)
})

// Goods with itemSrc 1 don't name their origin, and absent facts leave no separator or empty
// brackets behind.
test.each([
  [
    { itemSrc: 2, pointOfOrigin: '上海', distributionTime: 45, distanceStr: '8km' },
    '上海发货 | (预计45分钟达 | 8km)',
  ],
  [{ itemSrc: 1, pointOfOrigin: '上海', distanceStr: '8km' }, '(8km)'],
  [{ itemSrc: 2, pointOfOrigin: '上海' }, '上海发货'],
])('the way of %j: %s', (way, text) => {
  expect(deliveryText(quote(way))).toBe(text)
})

test('at most three warranties show, none longer than a tag', () => {
  // The zero and the value without a unit drop out before three are taken, so 1年 comes fourth and
  // is lost. 12345 with 678 has exactly 8 characters and stays whole; with 6789 it has 9 and is
  // cut.
  const warrantyItemList = [
    { value: 12, unit: '个月' },
    { value: 0, unit: '公里' },
    { value: '12345678' },
    { value: '12345', unit: '678' },
    { value: '12345', unit: '6789' },
    { value: 1, unit: '年' },
  ]
  // False is a statement about the tyre and gets a tag, whereas an unknown brandTag gets none.
  const tags = quoteTags(quote({ warrantyItemList, cpTireRof: false, brandTag: 'Unheard' }))
  expect(tags.map(({ text }) => text)).toEqual([
    '质保12个月',
    '质保12345678',
    '质保12345678...',
    '非缺气保用',
  ])
})

test('chosen options go back to the backend by its own keys', () => {
  const query = { queryDetaiParas: [{ key: 'Stock', itemList: ['1'] }] } as DemandDetailQuery
  const groups = groupsToShow([
    { key: 'Sevice', value: '服务', rela: 'or', itemList: [{ key: 'Spot', value: '现货' }] },
    { key: 'SupplierInfo', value: '供应商', itemList: [{ key: 'a-1', value: 'Partora-东港~仓' }] },
  ])
  // The shown name loses the brand and the dashes, but the key keeps its dash, as it goes back to
  // the backend.
  expect(groups[1]!.itemList).toEqual([{ key: 'a-1', value: '东港仓' }])
  // 'gone' is no option of its group and must not reach the query.
  const chosen = { ...chosenIn(query), Sevice: ['Spot'], SupplierInfo: ['a-1', 'gone'] }
  const filtered = withOptions(query, groups, chosen)
  // Conditions follow the groups, so Stock comes last and gets its rela from there, and suppliers
  // move to their own field.
  expect(filtered).toEqual({
    queryDetaiParas: [
      { key: 'Sevice', rela: 'or', itemList: ['Spot'] },
      { key: 'Stock', rela: 'and', itemList: ['1'] },
    ],
    supplierIds: ['a-1'],
    itemArrivalAging: 'spot',
  })
  expect(withOptions(filtered, groups, {})).toMatchObject({
    queryDetaiParas: [],
    supplierIds: [],
    itemArrivalAging: 'placeAnOrder',
  })
  // Only a group with this option has a say in it.
  expect(withOptions(filtered, groupsToShow(), {}).itemArrivalAging).toBe('spot')
})

const partWith = (count: number, fields: Partial<QuoteItem> = {}) =>
  ({ items: Array.from({ length: count }, () => quote(fields)) }) as DemandItem

test('50 quotes at most go into an offer', () => {
  // The first 30 quotes have no price. With 50 allowed, 20 of the others get in, and 20 × 0.1
  // makes 2.
  const parts = ref([partWith(30), partWith(30, { sellPrice: 0.1 })])
  const { chosen, chooseAll, isAllChosen, pieces, total, setAmount } = useQuoteSelection(parts)
  chooseAll(true)
  expect([chosen.value.length, isAllChosen.value, total.value]).toEqual([50, false, 2])
  expect(document.body.textContent).toContain('已自动帮你选择前50个商品')

  const last = parts.value[1]!.items![29]!
  // The offer is full, so the amount is kept but the quote isn't chosen. Once there is room, the
  // same call chooses it.
  setAmount(last, 3)
  expect([last.checked, last.amount, pieces.value]).toEqual([false, 3, 50])
  chooseAll(false)
  setAmount(last, 3)
  // Plain floating point makes 0.30000000000000004 of 3 × 0.1, so the total must be rounded.
  expect([pieces.value, total.value]).toEqual([3, 0.3])
})

/**
 * 轮胎 has a supplier in each task; the names passed in have no supplier list and count as
 * unanswered.
 */
const task = (taskStatus: string, ...unanswered: string[]) => ({
  taskStatus,
  quoteResultList: [
    { translationName: '轮胎', supplierIdList: ['1'] },
    ...unanswered.map((translationName) => ({ translationName })),
  ],
})

test.each([
  [[task('RUN'), task('RUN'), task('RUN'), task('COMPLETED')], '追加报价成功'],
  [[task('COMPLETED', 'a', 'b', 'c')], '【a、b、c】暂无可报价的供应商'],
  [[task('COMPLETED', 'a', 'b', 'c', 'd')], '【a、b、c等4个配件】暂无可报价的供应商'],
  [[task('ERROR')], '追加报价异常'],
  [[task('RUN'), task('RUN'), task('RUN'), task('RUN')], '追加报价中，请耐心等待~'],
  [[undefined], undefined],
])('more quotes, answered with %j: %s', async (answers, told) => {
  const list = [...answers]
  server.answer = () => {
    const data = list.shift()
    return { body: data ? { code: 10000, data } : { code: 1 } }
  }
  rs.useFakeTimers()
  const result = followMoreQuotes('XQ1', 'T1')
  // Four looks with 500 ms before each take 2000 ms, so this covers the longest row.
  await rs.advanceTimersByTimeAsync(3000)
  rs.useRealTimers()
  await expect(result).resolves.toBe(told)
})

test('changed pieces are sent once for each part; refused ones go back', async () => {
  const [pads, tyre] = [
    { enquiryItemId: 1, itemAmount: 1 },
    { enquiryItemId: 2, itemAmount: 2 },
  ] as DemandItem[]
  const demand = ref({ items: [pads, tyre] } as DemandDetail)
  // Stands in for a component: the composable registers its flush with the scope that is active
  // when it is called.
  const scope = effectScope()
  const amounts = scope.run(() => usePartAmounts('XQ1', [demand, { reload: async () => {} }]))!
  // The first request is taken and any later one refused.
  server.answer = () => ({ body: { code: server.sent.length === 1 ? 10000 : 1 } })

  amounts.change(pads!, 2)
  // Restarts the 500 ms wait, so the 2 is never sent.
  amounts.change(pads!, 3)
  amounts.change(tyre!, 9)
  expect([amounts.of(pads!), amounts.of(tyre!)]).toEqual([3, 9])
  await expect(amounts.settle()).rejects.toMatchObject({ code: 1 })
  const sent = server.sent.map(({ data }) => JSON.parse(data) as object)
  expect(sent).toEqual([
    { enquiryNo: 'XQ1', id: 1, itemAmount: 3 },
    { enquiryNo: 'XQ1', id: 2, itemAmount: 9 },
  ])
  // 3 was taken and written into the part; the refused 9 is forgotten, which brings back 2.
  expect(demand.value.items!.map(amounts.of)).toEqual([3, 2])
  // What was refused before doesn't stand in the way.
  await amounts.settle()

  amounts.change(pads!, 4)
  // The 500 ms aren't over yet, but the end of the scope sends the 4 at once, as the third
  // request.
  scope.stop()
  await expect.poll(() => server.sent.length).toBe(3)
})
