/*
 * Checks the demand store, and two small helpers for the car's brand, against a fake server. Parts
 * go in through addPart, which gives back the added part or undefined when it is refused, and the
 * outcome is read from partsAdded, mostly as names in their order. A part's key links its
 * companions to it, and sessionStorage carries a demand over to the next pinia.
 */
import { nextTick } from 'vue'
import { beforeEach, expect, test } from '@rstest/core'
import { createPinia, setActivePinia } from 'pinia'
import { useMallStore } from '@mall/store'
import { server } from '@shared/testServer'
import { getCarPictureRule } from './car/api'
import { brandName } from './car/carInfo'
import type { AddedPart } from './newDemand'
import { useDemandStore } from './store'

// Storage has to be emptied along with pinia, because a new store takes up the parts that it finds
// there. The body is blanked since one test looks for a message in it.
beforeEach(() => {
  setActivePinia(createPinia())
  server.sent = []
  sessionStorage.clear()
  document.body.innerHTML = ''
})

const part = (itemName: string, fields: Partial<AddedPart> = {}) => ({
  itemName,
  itemAmount: 1,
  ...fields,
})

/**
 * Looks up the store at the time of the call, so it follows whichever pinia is active.
 */
const names = () => useDemandStore().partsAdded.map(({ itemName }) => itemName)

const edit = (editKeywords: string) => ({
  epcPartsParams: { sparePartsSelectedInfo: { isEdit: true, editKeywords } },
})

test('a part can be chosen once, and edited in its place with its remark', () => {
  const store = useDemandStore()
  store.addPart(part('轮胎'))
  store.addPart(part('前刹车片', { itemDescription: '陶瓷', itemImgs: ['a'] }))
  store.addPart(part('雨刮器'))
  // The name alone decides: another itemOe doesn't make this a second part.
  expect(store.addPart(part('轮胎', { itemOe: 'other' }))).toBeUndefined()
  expect(document.body.textContent).toContain('“已选配件”中已存在')

  // An edit may not produce a duplicate either. 前刹车片 stays, so the next edit still finds it.
  expect(store.addPart(part('轮胎', edit('前刹车片')))).toBeUndefined()
  store.addPart(part('后刹车片', edit('前刹车片')))
  expect(names()).toEqual(['轮胎', '后刹车片', '雨刮器'])
  // The edit brought no remark or photos of its own, so those of the replaced part live on at
  // index 1.
  expect(store.partsAdded[1]).toMatchObject({ itemDescription: '陶瓷', itemImgs: ['a'] })
  // The same name once more is no other part.
  store.addPart(part('后刹车片', { ...edit('后刹车片'), itemOe: 'new' }))
  expect(store.partsAdded[1]).toMatchObject({ itemOe: 'new', itemDescription: '陶瓷' })
})

test('a part that takes the place of another drives it out only when it is accepted', () => {
  const store = useDemandStore()
  const first = store.addPart(part('左大灯'))!
  store.addPart(part('右大灯'))
  // The second argument is the part to be replaced. 右大灯 is already there, so the newcomer is
  // refused and 左大灯 stays.
  store.addPart(part('右大灯'), first)
  expect(names()).toEqual(['左大灯', '右大灯'])
  // Unlike an edit, this puts the new part at the end.
  store.addPart(part('大灯总成'), first)
  expect(names()).toEqual(['右大灯', '大灯总成'])
})

test('what must be bought with a part goes with it, however the part was renamed', () => {
  const store = useDemandStore()
  const main = store.addPart(part('制动蹄'))!
  // The relation says 刹车蹄 while the part is called 制动蹄, so the key has to make the link.
  const relation = { repairRelationshipItemName: '刹车蹄', mainPartKey: main.key }
  const must = { ...relation, repairRelationship: 'COMPULSORY_CHOOSE' } as const
  store.addPart(part('回位弹簧', must))
  store.addPart(part('刹车油', { ...relation, repairRelationship: 'RECOMMEND_CHOOSE' }))
  store.addPart(part('消音膏', { ...must, mainPartKey: undefined }))
  // Bound takes both COMPULSORY_CHOOSE and a main part's key; 刹车油 lacks the first, 消音膏 the second.
  expect(store.partsAdded.map(store.isBound)).toEqual([false, true, false, false])

  store.delPart(main)
  expect(names()).toEqual(['刹车油', '消音膏'])
  expect(store.partsAdded[0]!.repairRelationship).toBeUndefined()
})

test('a part that takes its place on a picture has other companions', () => {
  const store = useDemandStore()
  const { key: mainPartKey } = store.addPart(part('前刹车片'))!
  const must = { mainPartKey, repairRelationship: 'COMPULSORY_CHOOSE' } as const
  store.addPart(part('消音膏', must))
  store.addPart(part('前刹车片', { ...edit('前刹车片'), itemOe: 'new' }))
  expect(names()).toEqual(['前刹车片', '消音膏'])
  store.addPart(part('前保险杠', edit('前刹车片')))
  expect(names()).toEqual(['前保险杠'])
})

test('what ends late clears its own demand, and not the next one', () => {
  const store = useDemandStore()
  store.begin({ tid: 1 })
  // Destructuring copies the value, so this remains the first demand's id after the second begin.
  const { id } = store
  store.begin({ tid: 2 }, { frontImage: 'front.png' })
  store.addPart(part('雨刮器'))
  store.clear(id)
  expect([names(), store.carPics]).toEqual([['雨刮器'], { frontImage: 'front.png' }])
  store.clear(store.id)
  expect([names(), store.carPics]).toEqual([[], {}])
})

test('a demand outlives a reload, but another shop does not go on with it', async () => {
  const reload = (shopId: string) => {
    // A fresh pinia plays the reload: memory is lost, sessionStorage stays.
    setActivePinia(createPinia())
    useMallStore().userInfo = { shopId }
    return useDemandStore()
  }
  const store = reload('1')
  store.begin({ tid: 5 })
  store.addPart(part('雨刮器', { itemDescription: '联峰' }))
  store.epcPartsParams = { sparePartsSelectedInfo: { oe: '34116' } }
  await nextTick()
  // Shop 2 comes first on purpose: its visit must not wipe what shop 1 finds afterwards.
  expect(reload('2')).toMatchObject({ carInfo: {}, partsAdded: [] })
  expect(reload('1')).toMatchObject({
    carInfo: { tid: 5 },
    partsAdded: [{ itemName: '雨刮器', itemDescription: '联峰' }],
    epcPartsParams: { sparePartsSelectedInfo: { oe: '34116' } },
  })
})

test('parts kept from an earlier load are told apart from new ones', () => {
  // The kept keys run from 0 to 98, so a count that began again at a low number would meet one of
  // them.
  const kept = Array.from({ length: 99 }, (_, key) => ({ itemName: `${key}`, itemAmount: 1, key }))
  sessionStorage.setItem('demandParts', JSON.stringify(kept))
  const store = useDemandStore()
  store.addPart(part('雨刮器'))
  expect(new Set(store.partsAdded.map(({ key }) => key)).size).toBe(100)
})

test('a brand that cannot be asked about wants no pictures of the car', async () => {
  useMallStore().userEnv = 'prt'
  // Taken in order by the three calls below: the string '2' becomes 2, while missing data and a
  // failed request both give 0.
  const answers = [
    { body: { code: 10000, data: { nameplateConfigEnumCode: '2' } } },
    { body: { code: 10000, data: null } },
    { status: 500 },
  ]
  server.answer = () => answers.shift()!
  const rules = [
    await getCarPictureRule('启越'),
    await getCarPictureRule('北辰'),
    await getCarPictureRule('北辰'),
  ]
  expect(rules).toEqual([2, 0, 0])
  expect(JSON.parse(server.sent[0]!.data)).toEqual({ epcSourceEnum: '', carBrand: '启越' })
})

test.each([
  ['B - 北辰', '北辰'],
  ['北辰', '北辰'],
  ['北辰-', '北辰-'],
  ['B-北辰-进口', '北辰'],
  [undefined, ''],
])('the brand of %j is %j', (text, brand) => {
  expect(brandName(text)).toBe(brand)
})
