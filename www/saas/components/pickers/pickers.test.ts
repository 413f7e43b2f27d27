/*
 * Mounts the pickers and the fields built on them, taps their sheets as a user would, and compares
 * the columns and the emitted events. `openPicker` records events in the order they come and shows
 * the sheet through its prop; `tap` finds entries by their text and waits for what follows.
 * Backend answers are set on the shared test server before a component asks for them.
 */
import { beforeEach, expect, rs, test } from '@rstest/core'
import { flushPromises, mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { server } from '@shared/testServer'
import VkCarType from '@saas/customers/car/VkCarType.vue'
import VkCountyPicker from '@saas/customers/regions/VkCountyPicker.vue'
import VkContactField from '../fields/VkContactField.vue'
import VkDatePicker from './VkDatePicker.vue'
import VkFieldPicker from './VkFieldPicker.vue'

// Replaces the error handler with an empty function, so a failed request in a test isn't handled
// any further.
rs.mock('@saas/frame/request/errorHandler', () => ({ handleBizError: rs.fn() }))

beforeEach(() => {
  // The helpers search the whole document and take the first match, so a sheet left by an earlier
  // test would be tapped instead.
  document.body.innerHTML = ''
  setActivePinia(createPinia())
})

const all = (selector: string) => [...document.querySelectorAll<HTMLElement>(selector)]

/** What the columns stand at. */
const chosen = () => all('.van-picker-column__item--selected').map((item) => item.textContent)

/** Taps an entry of a column, or a button of the sheet. */
async function tap(text: string, column?: number) {
  // Without a column the text is that of a button, with one it is an entry of that column, counted
  // from 0.
  const place = column === undefined ? 'button' : '.van-picker-column__item'
  const within = column === undefined ? document : all('.van-picker-column')[column]!
  const found = [...within.querySelectorAll<HTMLElement>(place)]
  // Takes the first of several equal texts, and throws when there is none, so a missing entry
  // fails the test here.
  found.find((item) => item.textContent === text)!.click()
  await flushPromises()
}

/** A picker on a page that hears its events in order. */
async function openPicker(component: unknown, props: object) {
  const events: unknown[][] = []
  // Makes a listener that notes the event's name before its payload, so one list shows both order
  // and content.
  const hear =
    (name: string) =>
    (...payload: unknown[]) =>
      void events.push([name, ...payload])
  const listeners = { onConfirm: hear('confirm'), onCancel: hear('cancel') }
  const picker = mount(component as typeof VkFieldPicker, { props: { ...props, ...listeners } })
  // Only the test changes `visiable`. A `cancel` is recorded but closes nothing, so a sheet can be
  // tapped again after a choice.
  const show = async (visiable: boolean) => {
    await picker.setProps({ visiable } as object)
    await flushPromises()
  }
  await show(true)
  return { events, picker, show }
}

/**
 * Two entries share a label, so a picker that told them apart by text would mix up `company` and
 * `other`.
 */
const kinds = [
  { label: '个人', value: 'person' },
  { label: '公司', value: 'company' },
  { label: '公司', value: 'other' },
]

const quarters = [2022, 2023].map((label) => ({
  label,
  children: [{ label: '第一季度' }, { label: '第三季度' }],
}))

// The last item of each case is what `confirm` carries: for one column the entry and its place,
// for several a list of each. A choice may be given as code or label, and an unknown one leaves
// the column at its first entry. For `gone` and 2023, the first is passed over, 2023 is found at
// place 1, and the second column stays at 0.
test.each([
  [kinds, 'company', ['公司'], [kinds[1], 1]],
  [kinds, '公司', ['公司'], [kinds[1], 1]],
  [kinds, 'other', ['公司'], [kinds[2], 2]],
  [kinds, 'gone', ['个人'], [kinds[0], 0]],
  [['红', '白'], '白', ['白'], ['白', 1]],
  [
    quarters,
    [2023, '第三季度'],
    ['2023', '第三季度'],
    [
      [2023, '第三季度'],
      [1, 1],
    ],
  ],
  [
    quarters,
    ['gone', 2023],
    ['2023', '第一季度'],
    [
      [2023, '第一季度'],
      [1, 0],
    ],
  ],
])('of %j the choice %j stands at %j', async (columns, value, labels, choice) => {
  const { events } = await openPicker(VkFieldPicker, { columns, value })
  expect(chosen()).toEqual(labels)
  await tap('确认')
  // Every choice is followed by `cancel`, by which the page knows to close the sheet.
  expect(events).toEqual([['confirm', ...choice], ['cancel']])
})

test('a picker opens at the current choice again after another was given up', async () => {
  const { events, show } = await openPicker(VkFieldPicker, { columns: kinds, value: 'company' })
  // This entry is never confirmed, so it must neither be emitted nor still be selected when the
  // sheet opens again.
  await tap('个人', 0)
  await tap('取消')
  await show(false)
  await show(true)
  expect([events, chosen()]).toEqual([[['cancel']], ['公司']])
})

test('entries that are there can be chosen while they are fetched anew', async () => {
  // Never settles, so the picker stays in the middle of fetching while the test looks at it.
  const load = () => new Promise(() => {})
  await openPicker(VkFieldPicker, { columns: kinds, load })
  expect(all('.van-picker__loading')).toEqual([])
})

test('a picker without entries only closes', async () => {
  const { events } = await openPicker(VkFieldPicker, { columns: [] })
  await tap('确认')
  // With nothing to choose, confirming emits no `confirm` that would carry an undefined entry.
  expect(events).toEqual([['cancel']])
})

// January 31 moved to February 2024 gives the 29th, the smaller of 31 and the month's 29 days, and
// the time of day stays. The `year-month` kind has no day, so it gives the 1st.
test.each([
  ['date', ['2024年', '01月', '31日'], '2024-02-29T00:00'],
  ['datehour', ['2024年', '01月', '31日', '10时'], '2024-02-29T10:00'],
  ['datetime', ['2024年', '01月', '31日', '10时', '45分'], '2024-02-29T10:45'],
  ['year-month', ['2024年', '01月'], '2024-02-01T00:00'],
])('a %s picker goes from January 31 to the end of February', async (type, start, date) => {
  const value = new Date('2024-01-31T10:45').getTime()
  const { events } = await openPicker(VkDatePicker, { type, value })
  expect(chosen()).toEqual(start)
  await tap('02月', 1)
  await tap('确认')
  expect(events).toEqual([['confirm', new Date(date)], ['cancel']])
})

test('a date picker offers nothing outside its limits', async () => {
  const [minDate, maxDate] = [new Date('2023-11-20T08:30'), new Date('2024-02-03T12:00')]
  // The value lies after the maximum, so the picker starts at the maximum's day.
  await openPicker(VkDatePicker, { minDate, maxDate, value: '2030-01-01' })
  expect(chosen()).toEqual(['2024年', '02月', '03日'])
  // February 3 of 2023 would be before the minimum, so the date moves to 2023-11-20. The months
  // then begin at 11 and the days at 20.
  await tap('2023年', 0)
  // Six characters show where each column begins: the whole first entry and at least the start of
  // the second.
  const offered = all('.van-picker-column').map((column) => column.textContent!.slice(0, 6))
  expect([chosen()[0], offered]).toEqual(['2023年', ['2023年2', '11月12月', '20日21日']])
})

/**
 * One branch ends at the city and the other reaches a county, so the columns have to cope with
 * different depths.
 */
const regions = [
  { value: 1, label: '江苏省', children: [{ value: 11, label: '南京市', children: [] }] },
  {
    value: 2,
    label: '上海市',
    children: [{ value: 21, label: '上海市', children: [{ value: 211, label: '浦东新区' }] }],
  },
]

test('a region is chosen down to its county, from a tree that is loaded once', async () => {
  server.sent = []
  server.answer = () => ({ body: { code: 10000, data: regions } })
  const value = ['上海市', '上海市', '浦东新区']
  const { events } = await openPicker(VkCountyPicker, { value })
  // A second picker in the same Pinia must use the tree already there, which the count of requests
  // shows.
  await openPicker(VkCountyPicker, {})
  expect(server.sent).toHaveLength(1)
  await tap('确认')
  const names = (events[0]![1] as typeof regions).map(({ label }) => label)
  expect([names, events[1]]).toEqual([value, ['cancel']])
  // The first sheet is still open. Nanjing has no counties here, so the choice isn't complete, and
  // confirming adds neither `confirm` nor `cancel` to the two events.
  await tap('江苏省', 0)
  await tap('确认')
  expect(events).toHaveLength(2)
})

test('regions that could not be loaded are asked for again when they are needed', async () => {
  // The first load fails, which leaves the picker without entries. Only opening it again, with a
  // proper answer set, fills the columns.
  server.answer = () => 'no answer'
  const { show } = await openPicker(VkCountyPicker, {})
  server.answer = () => ({ body: { code: 10000, data: regions } })
  await show(false)
  await show(true)
  expect(chosen()[0]).toBe('江苏省')
})

test('a vehicle class is shown by name and given by code, while it can be edited', async () => {
  const data = [{ code: 'B', name: '舒适型', inclusiveRangePrice: 10, exclusiveRangePrice: 20 }]
  server.answer = () => ({ body: { code: 10000, data } })
  // The name has to appear even while editing is off, so the classes are loaded without the sheet
  // being opened.
  const field = mount(VkCarType, { props: { value: 'B', edit: false } })
  await flushPromises()
  const control = field.get('.van-field__control')
  expect(control.text()).toBe('舒适型(10~20万)')
  // While `edit` is false, a tap must not even create a picker.
  await control.trigger('click')
  expect(all('.van-picker')).toEqual([])
  await field.setProps({ edit: true })
  await control.trigger('click')
  await tap('确认')
  const option = { value: 'B', label: '舒适型(10~20万)' }
  // The model gets the bare code, while `input` and `change` carry the whole option with its
  // label.
  expect(field.emitted()).toMatchObject({
    'update:value': [['B']],
    input: [[option]],
    change: [[option]],
  })
  await flushPromises()
  // The field closes its own sheet after a choice, with no help from the page.
  expect(all('.van-popup')[0]!.style.display).toBe('none')
})

/**
 * The server gives both people in every case, so narrowing them down to technicians is left to the
 * field.
 */
const staff = [
  { id: 1, username: '王师傅' },
  { id: 2, username: '李师傅', technician: true },
]
/**
 * Offered before all others, and emitted just as it was given.
 */
const nobody = { label: '无', value: '', id: '' }

test.each([
  [{}, ['王师傅', '李师傅'], { ...staff[0], value: 1, label: '王师傅' }],
  [{ technician: true }, ['李师傅'], { ...staff[1], value: 2, label: '李师傅' }],
  [{ emptyOption: nobody }, ['无', '王师傅', '李师傅'], nobody],
])('a staff field (%j) offers %j', async (props, names, person) => {
  server.answer = () => ({ body: { code: 10000, data: staff } })
  const field = mount(VkContactField, { props })
  await flushPromises()
  await field.get('.van-field__control').trigger('click')
  expect(all('.van-picker-column__item').map((item) => item.textContent)).toEqual(names)
  await tap('确认')
  // The place counts within the offered entries: the technician is second in the answer but has
  // place 0 in the filtered column.
  expect(field.emitted()).toMatchObject({ input: [[person, 0]], change: [[person, 0]] })
})
