/*
 * Runs the stores, composables and helpers of the parts pages against a fake server. A test fills
 * `answers`, calls the code, and then looks at the demand store, at the requests in `server.sent`,
 * or at the toasts in the document's body. Questions to the user are answered by the test itself,
 * through the `relation` and `spec` sheets that `useAddPart` gives. Stores, session storage, body
 * and server are renewed before each test, so that no part or request leaks into the next one.
 */
import { beforeEach, expect, rs, test } from '@rstest/core'
import { flushPromises, mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { useMallStore } from '@mall/store'
import { server } from '@shared/testServer'
import MarkedText from '../MarkedText.vue'
import type { AddedPart } from '../newDemand'
import { useDemandStore } from '../store'
import { useTypedSearch } from '../useTypedSearch'
import { demandRequest } from './added/demandRequest'
import type { PartMatchData, PartMatchRequest } from './adding/api'
import { matchRequest } from './adding/matchRequest'
import { newPart } from './adding/newPart'
import { useAddPart } from './adding/useAddPart'
import { displayName, labelsOn, partsAt, positionAt } from './catalogue/positions'
import { usePartSearch } from './search/usePartSearch'
import { isSpecFree } from './specs/isSpecFree'
import { startAt } from './specs/tyreSize'

/** What the service answers, by the last part of the path. */
let answers: Record<string, unknown> = {}

beforeEach(() => {
  setActivePinia(createPinia())
  // Must come before a store is first used: the demand store reads its kept car and parts from
  // here when it is created.
  sessionStorage.clear()
  document.body.innerHTML = ''
  answers = {}
  server.sent = []
  server.answer = async (url) => {
    // A path without an entry succeeds with undefined data. An `Error` stands for a reply with
    // code 500, not for a broken connection, and a function is called anew for each request, so
    // that successive replies can differ.
    const data = answers[url.split('/').pop()!]
    if (data instanceof Error) return { body: { code: 500, message: data.message } }
    return { body: { code: 10000, data: typeof data === 'function' ? data() : data } }
  }
  useMallStore().userEnv = 'olvane'
  useDemandStore().carInfo = { tid: '50001', vinCode: 'LSVCB6C4XMN012345', carBrand: '北辰' }
})

const sent = (path: string) =>
  server.sent.filter(({ url }) => url.endsWith(path)).map(({ data }) => JSON.parse(data))

/** Runs a composable as a page does. */
function inPage<Result>(use: () => Result) {
  let result!: Result
  // Composables that register lifecycle or scope hooks need a running setup. The render function
  // draws nothing, and unmounting the page later disposes of its scope, as leaving does.
  const page = mount({ setup: () => ((result = use()), () => null) })
  return Object.assign(result as Result & object, { leave: () => page.unmount() })
}

/**
 * The hit always has the OE number A1, so a test sees whether a part kept it or got another one.
 * `fields` override what `matchRequest` has made.
 */
const request = (keywords: string, fields: Partial<PartMatchRequest> = {}) => ({
  ...matchRequest(useDemandStore().carInfo, { keywords, hit: { stdPartName: keywords, oe: 'A1' } }),
  ...fields,
})

const names = () => useDemandStore().partsAdded.map(({ itemName }) => itemName)

// Each row has the reply to the match, extra request fields, and the part of the result that
// matters. The amount is 4 from `assemblyQuantity`, 2 for a tyre and otherwise 1.
test.each<[string, PartMatchData | Error, Partial<PartMatchRequest>, Partial<AddedPart>]>([
  [
    'is what the service translates it to',
    {
      translationMethod: 'Auto',
      stdPartName: '制动蹄',
      oe: 'B2',
      aidedTranslationInfo: { assemblyQuantity: 4 },
    },
    { epcPartSearchEx: { epcChannelEnum: 'QXB' } },
    { itemName: '制动蹄', itemOe: 'B2', itemAmount: 4, isShowCountTip: true, price4sShop: 0 },
  ],
  [
    'comes in pairs when it is a tyre',
    { translationMethod: 'Auto', stdPartName: '轮胎', tireGroup: true },
    {},
    { itemName: '轮胎', itemAmount: 2, tireGroup: true },
  ],
  [
    'stays as it was searched when the service does not know it',
    { matchId: 7, translationMethod: null },
    {},
    { itemName: '刹车蹄', itemOe: 'A1', itemAmount: 1, eventTrackParam: { matchId: 7 } },
  ],
  [
    'stays as it was searched when the service fails',
    new Error('服务异常'),
    {},
    { itemName: '刹车蹄', itemAmount: 1, eventTrackParam: {}, explodedPicInfos: [] },
  ],
])('a part %s', async (_name, match, fields, part) => {
  answers['match'] = match
  expect(await newPart(request('刹车蹄', fields), {})).toMatchObject(part)
  // Holds for the failing reply too: the match has been asked for before the part falls back to
  // the searched words.
  expect(sent('/match')[0]).toMatchObject({ searchSourceEnum: 'OLVANE_YUN', keywords: '刹车蹄' })
})

// A count of '3.5' is cut to 3 and shown with a tip; without a count the amount is 1 and there is
// no tip.
test.each([
  [
    { oe: 'A1', partCount: '3.5' },
    { itemAmount: 3, isShowCountTip: true, price4sShop: 99 },
  ],
  [
    { oe: '', partCount: undefined },
    { itemAmount: 1, isShowCountTip: false, translationMethod: null },
  ],
])('a part picked on a picture needs no match: %j', async (fields, part) => {
  answers['aidedTranslationInfo'] = { fourSPrice: 99 }
  const picked = { partName: '骨架', epcPartsParams: { sparePartsImageUrlList: [] } }
  const made = await newPart(request('保险杠', { ...picked, ...fields }), {})
  // The name comes from the picked part, while the standard name stays that of the search.
  expect(made).toMatchObject({ itemName: '骨架', stdName: '保险杠', ...part })
  expect(sent('/match')).toEqual([])
})

const related = (stdName: string, partRelationDetail: string, partRelation = 'REPAIR') => ({
  stdName,
  partRelation,
  partRelationDetail,
  matchReq: request(stdName),
})

test('a part is settled step by step, and brings what its repair needs', async () => {
  const store = useDemandStore()
  const ofWhole = [
    related('雨刮片', 'ASSEMBLYANDDIS', 'COMPONENTS'),
    related('雨刮臂', 'ASSEMBLYANDDIS', 'COMPONENTS'),
  ]
  const forRepair = [related('螺母', 'RELATED'), related('垫片', 'RECOMMEND')]
  const lookups = [ofWhole, forRepair]
  // Each lookup takes the next list: the first gets the components of the whole, the second what
  // the repair of the chosen component needs.
  answers['sparePartsRelationship'] = () => lookups.shift()
  answers['sparePartsAttribute'] = [{ propertyName: '长度' }]

  const { add, relation, spec } = inPage(useAddPart)
  // Not awaited yet, since it ends only after the last question. Each flush lets the pending
  // replies arrive until the next sheet is open.
  const added = add(request('前雨刮器'), { stdName: '雨刮器' })
  await flushPromises()
  // Picks the second component, 雨刮臂, which from here on replaces the searched whole.
  relation.answer([relation.about![1]!])
  await flushPromises()
  expect(spec.about).toMatchObject({ stdName: '雨刮臂' })
  spec.answer({ specialParameters: [{ propertyName: '长度', propertyValue: '60cm' }] })
  await flushPromises()
  // What must be bought is there as soon as the user is told of it.
  expect(relation.isOpen).toBe(true)
  expect(names()).toEqual(['雨刮臂', '螺母'])
  relation.answer([relation.about![1]!])
  await added

  // The catalogue knows what belongs with a part by its standard name.
  const asked = sent('/sparePartsRelationship').map(({ stdName }) => stdName)
  expect(asked).toEqual(['雨刮器', '雨刮臂'])
  const [main, must, may] = store.partsAdded
  expect(main!.specialParameters).toEqual([{ propertyName: '长度', propertyValue: '60cm' }])
  // The companion holds the key of its main part, by which the store later removes it together
  // with that part. It has no OE number, although its request carries A1.
  expect(must).toMatchObject({
    mainPartKey: main!.key,
    repairRelationshipValue: '必选',
    itemOe: '',
  })
  expect(may).toMatchObject({ itemName: '垫片', repairRelationship: 'RECOMMEND_CHOOSE' })
})

// The part to be replaced must survive a closed sheet, a part that the demand already has, and a
// failing check, because the store removes `instead` only once the new part is accepted.
test('giving up and refusals change nothing', async () => {
  const store = useDemandStore()
  const replaced = store.addPart({ itemName: '左大灯', itemAmount: 1 })!
  const page = inPage(() => useAddPart({ enquiryNo: 'XQ1' }))

  answers['sparePartsAttribute'] = [{ propertyName: '类型' }]
  const givenUp = page.add(request('右大灯'), { instead: replaced })
  await flushPromises()
  // An answer without a value is what closing the sheet gives.
  page.spec.answer()
  await givenUp
  // With no properties left to ask for, the next calls end by themselves; otherwise awaiting them
  // would hang on an open sheet.
  answers['sparePartsAttribute'] = []

  answers['demandExistPart'] = { isExistPart: true }
  await page.add(request('右大灯'), { instead: replaced })
  expect(document.body.textContent).toContain('需求单上已存在')
  answers['demandExistPart'] = new Error('服务异常')
  await page.add(request('右大灯'), { instead: replaced })
  expect(names()).toEqual(['左大灯'])
})

test('a part arrives after its page was left, but not in another demand', async () => {
  const store = useDemandStore()
  const add = async (name: string, meanwhile: () => unknown) => {
    const page = inPage(useAddPart)
    const added = page.add(request(name))
    // The page goes while the first request is still under way.
    page.leave()
    meanwhile()
    await added
    return names()
  }
  expect(await add('右大灯', () => {})).toEqual(['右大灯'])
  // Beginning another demand raises the store's id and empties its list, so the late part has to
  // be dropped.
  expect(await add('左大灯', () => store.begin({ tid: 2 }))).toEqual([])

  // Nobody can be asked any more.
  answers['sparePartsAttribute'] = [{ propertyName: '类型' }]
  expect(await add('雨刮器', () => {})).toEqual([])
  expect(document.body.textContent).toContain('“雨刮器”还需选择')
})

test('a component takes the place of the part that is edited on a picture', async () => {
  const store = useDemandStore()
  store.addPart({ itemName: '雨刮器', itemAmount: 1, itemDescription: '原厂' })
  answers['sparePartsRelationship'] = () => [related('雨刮片', 'ASSEMBLYANDDIS', 'COMPONENTS')]
  const { add, relation } = inPage(useAddPart)
  // `editKeywords` names the part in the list that is to be replaced, which differs from the
  // searched 雨刮总成.
  const edited = { isEdit: true, editKeywords: '雨刮器' }
  const epcPartsParams = { sparePartsImageUrlList: [], sparePartsSelectedInfo: edited }
  const added = add(request('雨刮总成', { epcPartsParams }))
  await flushPromises()
  relation.answer(relation.about)
  await flushPromises()
  // Every lookup gives the same components here, so a further question is closed without a choice.
  relation.answer()
  await added
  expect(store.partsAdded).toHaveLength(1)
  // The description was the user's and is carried over from the edited part.
  expect(store.partsAdded[0]).toMatchObject({ itemName: '雨刮片', itemDescription: '原厂' })
})

test('the demand is sent without what the mall alone needs', () => {
  const store = useDemandStore()
  const specialParameters = [
    { propertyName: '类型', propertyValue: '活性炭', imageUrl: 'a.png' },
    { propertyName: '尺寸', propertyValue: '大' },
  ]
  store.addPart({ itemName: '空调滤清器', itemAmount: 1, specialParameters, epcPartsParams: {} })
  store.addPart({ itemName: '火花塞', itemAmount: 4, specialParameters: null })
  store.carPics = { frontImage: 'front.png' }
  // The round trip through JSON drops undefined fields, just as sending does.
  const { items, ...demand } = JSON.parse(JSON.stringify(demandRequest('', '9001')))
  expect(demand).toMatchObject({ arrivalRecordId: '9001', tid: '50001', frontImage: 'front.png' })
  expect(demand).not.toHaveProperty('enquiryNo')
  expect(items[0]).not.toHaveProperty('epcPartsParams')
  // The picture of the first spec is sent as a third entry after the two real ones. The store's
  // own list must still have two, so the request may not change it in place.
  expect(items[0].specialParameters[2]).toEqual({
    propertyName: 'specialImg',
    propertyValue: 'a.png',
  })
  expect(items[1].specialParameters).toBeNull()
  expect(store.partsAdded[0]!.specialParameters).toHaveLength(2)
})

// Only tyres with another name count, and the first spec's value is compared. The match is found
// in the list, so the service isn't asked.
test('a tyre size that another part has is refused without asking', async () => {
  const size = [{ propertyName: '规格', propertyValue: '225/55R17' }]
  const tyre = { itemAmount: 2, tireGroup: true, specialParameters: size }
  useDemandStore().addPart({ itemName: '前轮胎', ...tyre })
  expect(await isSpecFree('后轮胎', size)).toBe(false)
  expect(server.sent).toEqual([])
})

/**
 * Neither widths nor ratios are in ascending order, so the first value and the smallest one
 * differ.
 */
const sizes = ['215', '205'].map((value) => ({
  value,
  children: ['60', '55'].map((ratio) => ({ value: ratio, children: [{ value: '16' }] })),
}))

// 215/40R18 finds its width, but neither 40 nor 18, and takes the first value of those columns: 60
// and 16. Without a size the smallest count: 205, 55 and 16.
test.each([
  ['215/55R16', ['215', '55', '16']],
  ['215/40R18', ['215', '60', '16']],
  [undefined, ['205', '55', '16']],
])('the size picker starts for %s at %j', (size, path) => {
  expect(startAt(sizes, size)).toEqual(path)
})

const spot = { minX: 10, minY: 20, maxX: 30, maxY: 40 }
const picture = [
  {
    orderNo: '7',
    detailList: [
      { orderNo: '7', oe: 'A', partName: '骨架', picHotspots: [spot] },
      { orderNo: '7', oe: 'B', partName: '骨架' },
    ],
  },
  {
    orderNo: '8',
    detailList: [
      { orderNo: '8', oe: 'C' },
      { orderNo: '8', stdName: '卡扣' },
    ],
  },
]

// At ratio 2 the spot spans 20 to 60 across and 40 to 80 down. The label's top is 40 + 6 = 46, and
// its width is 45 instead of 40. A touch at 12 still hits, 8 before the left edge, while 11
// misses.
test('numbers stand over their places, which are a little larger for a finger', () => {
  const [label] = labelsOn(picture, { left: 5, top: 6, ratio: 2 })
  const style = { left: '22px', top: '46px', width: '45px', height: '40px', fontSize: '28px' }
  expect(label).toEqual({ orderNo: '7', style })
  expect([positionAt(picture, 12, 50, 2), positionAt(picture, 11, 50, 2)]).toEqual(['7', undefined])
})

// The last entry, named by the number alone, is the open choice. A part without names shows its OE
// number with the place, as in C&8.
test('where OE numbers differ, the choice can be left open', () => {
  expect(partsAt(picture, 7).map(displayName)).toEqual(['骨架', '骨架', '图7'])
  expect(partsAt(picture, 8).map(displayName)).toEqual(['C&8', '卡扣', '图8'])
  expect(partsAt(picture, 9)).toEqual([])
})

// Case is ignored but the text keeps its own, a bracket is taken literally, and an empty mark
// matches nothing.
test.each([
  ['ABS泵', 'abs', ['ABS']],
  ['泵(左)', '(', ['(']],
  ['水泵', '', []],
])('in %s the searched %j stands out', (text, mark, matches) => {
  const shown = mount(MarkedText, { props: { text, mark } })
  expect(shown.element.textContent).toBe(text)
  expect(shown.findAll('em').map((match) => match.text())).toEqual(matches)
})

test('the search goes on while more is expected, and ends with a failure', async () => {
  rs.useFakeTimers()
  try {
    const search = inPage(usePartSearch)
    const more = { epcPartSearchEx: { isNext: true, nextSearchTime: 1500 } }
    answers['search'] = { aggSearchResults: [{ aggPartName: '水泵', aggWords: [] }], ...more }
    search.type('水')
    // One character is too short to be asked; the second text starts the wait of 500 ms.
    search.type('水泵')
    await rs.advanceTimersByTimeAsync(499)
    expect(server.sent).toEqual([])
    await rs.advanceTimersByTimeAsync(1)
    await rs.advanceTimersByTimeAsync(1500)
    expect(sent('/search')).toHaveLength(2)

    answers['search'] = new Error('服务异常')
    await rs.advanceTimersByTimeAsync(10_000)
    // The third request fails and sets `isNext` to false, so the remaining seconds bring no
    // fourth. The parts found before stay beside the failure.
    expect(sent('/search')).toHaveLength(3)
    expect(search.found).toMatchObject({ failure: '服务异常', aggSearchResults: [{}] })
    search.type('水')
    expect([search.found, search.isBusy]).toEqual([undefined, false])
  } finally {
    rs.useRealTimers()
  }
})

// The keys come at 0, 400 and 800 ms. The first is asked at once, the second is replaced, and the
// third is asked at 1300. The key at 1400 comes 600 ms after the last one, more than the wait of
// 500, and counts as a first key again.
test('a search may answer the first key at once, and the next ones after a pause', async () => {
  rs.useFakeTimers()
  try {
    const asked: string[] = []
    const ask = async (text: string) => asked.push(text)
    const search = inPage(() => useTypedSearch(ask, { firstAtOnce: true }))
    for (const text of ['东', '东港', '东港汽']) {
      search.type(text)
      await rs.advanceTimersByTimeAsync(400)
    }
    expect(asked).toEqual(['东'])
    await rs.advanceTimersByTimeAsync(200)
    search.type('东港')
    await rs.advanceTimersByTimeAsync(0)
    expect(asked).toEqual(['东', '东港汽', '东港'])
  } finally {
    // Also after a failed expectation, or later tests would wait on timers that never run.
    rs.useRealTimers()
  }
})
