import { beforeEach, expect, test } from '@rstest/core'
import { flushPromises, mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { server } from '@shared/testServer'
import { carText } from '../fitmentCar'
import { useFittedGoods } from './useFittedGoods'

const question = (propertyName: string, ...values: string[]) => ({
  propertyName,
  propertyValues: values.map((propertyValue) => ({
    propertyValue,
    selectPropertyValues: [{ partType: 1, propertyName, propertyValue, relationId: 2, more: 3 }],
  })),
})

/** Oil is found by grade and volume. */
const questions = [question('粘度', '5W-30', '0W-20'), question('容量', '4L', '1L')]
const tree = [
  { id: 'oil', categoryName: '机油' },
  { id: 'filter', categoryName: '滤清器', childrenList: [{ id: 'air', categoryName: '空滤' }] },
]

/** Whether oil needs its answers each time, also when it was given some. */
let isNeverContent = false

beforeEach(() => {
  setActivePinia(createPinia())
  isNeverContent = false
  server.sent = []
  server.answer = (address) => {
    if (address.endsWith('getAdaptationCategory')) return { body: { code: 10000, data: tree } }
    const { adaptationCategoryId, adaptationAttributeReqs } = lastSearch()
    const needsAnswers =
      adaptationCategoryId === 'oil' && (isNeverContent || !adaptationAttributeReqs.length)
    const data = needsAnswers ? { adaptationCategoryV2: questions } : { searchProducts: {} }
    return { body: { code: 10000, data } }
  }
})

const lastSearch = () => JSON.parse(server.sent.at(-1)!.data)
const askedFor = () => {
  const { tid, adaptationCategoryId, adaptationAttributeReqs } = lastSearch()
  const values = adaptationAttributeReqs.map((one: { propertyValue: string }) => one.propertyValue)
  return [tid, adaptationCategoryId, ...values].join(' ')
}

async function open() {
  let goods!: ReturnType<typeof useFittedGoods>
  const setup = () => {
    goods = useFittedGoods({ tid: '1', brandName: '北辰' })
    return () => null
  }
  mount({ setup })
  await flushPromises()
  return goods
}

test('goods of a category wait for its questions, which stay until they are answered', async () => {
  const goods = await open()
  expect([goods.questions.value?.isRequired, goods.choose(1, 0)]).toEqual([true, false])
  goods.giveUp()
  expect(goods.questions.value).toBeDefined()

  goods.answer([1, 0])
  await flushPromises()
  expect([askedFor(), goods.list.finished]).toEqual(['1 oil 0W-20 4L', true])
  expect(lastSearch().adaptationAttributeReqs[0]).toEqual({
    partType: 1,
    propertyName: '粘度',
    propertyValue: '0W-20',
    relationId: 2,
  })

  goods.choose(0, 1)
  await flushPromises()
  expect(askedFor()).toBe('1 air')
  goods.choose(0, 0)
  await flushPromises()
  expect([askedFor(), goods.questions.value]).toEqual(['1 oil 0W-20 4L', undefined])
  goods.askAgain()
  expect(goods.questions.value?.chosen).toEqual([1, 0])
  goods.giveUp()
  expect(goods.questions.value).toBeUndefined()
})

test('who gives up is back at the category before; another car forgets the answers', async () => {
  const goods = await open()
  goods.answer([0, 0])
  await flushPromises()
  goods.choose(0, 1)
  await flushPromises()

  // The backend wants other answers than those that it gets: it isn't asked again and again.
  isNeverContent = true
  const before = server.sent.length
  goods.choose(0, 0)
  await flushPromises()
  expect([server.sent.length - before, goods.questions.value?.isRequired]).toEqual([1, true])
  goods.giveUp()
  await flushPromises()
  expect([askedFor(), goods.questions.value]).toEqual(['1 air', undefined])

  goods.changeCar({ tid: '2', brandName: '海川' })
  await flushPromises()
  expect(askedFor()).toBe('2 oil')
  goods.giveUp()
  await flushPromises()
  expect([askedFor(), goods.questions.value]).toEqual(['2 air', undefined])
})

test.each([
  [
    { brandName: '大众', paiLiang: '1.6L', nian: '2003', salesName: '豪华型' },
    '大众 1.6L 2003 年产 豪华型',
  ],
  [{ brandName: '大众', vehicleName: 'S5' }, '大众 S5'],
])('a car with the parts %j is called %s', (parts, text) => {
  expect(carText({ tid: '1', ...parts })).toBe(text)
})
