/*
 * Checks which dates the period picker, the range filter and the single-day sheet give out. The
 * clock stands at Wednesday, 15 May 2024, and the expected defaults and limits are counted from
 * there. Choices are mostly made by emitting the inner picker's own event, while the sheets'
 * buttons are tapped for real, through the document, since popups may lie outside the wrapper.
 */
import { afterEach, beforeEach, expect, rs, test } from '@rstest/core'
import { enableAutoUnmount, flushPromises, mount } from '@vue/test-utils'
import { Calendar } from 'vant'
import VkDatePicker from '../pickers/VkDatePicker.vue'
import VkFieldPicker from '../pickers/VkFieldPicker.vue'
import { PERIODS, periodOptions } from './reportPeriods'
import SelectCalendar from './SelectCalendar.vue'
import SelectDay from './SelectDay.vue'
import TimeRangePicker from './TimeRangePicker.vue'

beforeEach(() => {
  // Months count from 0, so 4 is May. Timers stay real, because only `Date` is faked.
  rs.useFakeTimers({ now: new Date(2024, 4, 15, 10), toFake: ['Date'] })
})
afterEach(() => {
  rs.useRealTimers()
})
// A sheet that stayed mounted would leave its buttons in the document, where `tap` looks for them.
enableAutoUnmount(afterEach)

async function tap(text: string) {
  const buttons = [...document.querySelectorAll<HTMLElement>('.van-popup button')]
  // Several sheets may have a button of the same text; the last one in the document is taken.
  buttons
    .filter((button) => button.textContent!.trim() === text)
    .at(-1)!
    .click()
  await flushPromises()
}

// The day is yesterday, while the longer periods are those that hold today. Weeks run from Sunday
// to Saturday.
test.each([
  ['day', '2024-05-14'],
  ['week', '2024-05-12至2024-05-18'],
  ['month', '2024-05-01至2024-05-31'],
  ['quarter', '2024-04-01至2024-06-30'],
  ['halfYear', '2024-01-01至2024-06-30'],
  ['year', '2024-01-01至2024-12-31'],
] as const)('a report by %s begins with %s', (kind, text) => {
  const picker = mount(TimeRangePicker, { props: { selectedDateRangeIndex: PERIODS[kind] } })
  expect(picker.get('.period').text()).toBe(text)
})

// Both lists begin with the year's first Sunday, and their last week begins 52 × 7 = 364 days
// later. So the week of 2023-01-01 ends one list and begins the other.
test.each([
  [2022, '2022-01-02至2022-01-08', '2023-01-01至2023-01-07'],
  [2023, '2023-01-01至2023-01-07', '2023-12-31至2024-01-06'],
])('the weeks of %d', (year, first, last) => {
  const weeks = periodOptions(PERIODS.week, [year])[0]!.children!
  expect([weeks[0]!.label, weeks.at(-1)!.label]).toEqual([first, last])
})

test('a chosen period is told as its first and last day; a reset forgets it, and tells only its kind', async () => {
  const picker = mount(TimeRangePicker, { props: { selectedDateRangeIndex: PERIODS.month } })
  picker.getComponent(VkDatePicker).vm.$emit('confirm', new Date(2024, 1, 1))
  await picker.setProps({ selectedDateRangeIndex: PERIODS.halfYear })
  const list = picker.getComponent(VkFieldPicker)
  expect(list.props()).toHaveProperty('value', [2024, '2024-01-01至2024-06-30'])
  // The years begin with 2004.
  list.vm.$emit('confirm', [2021, '下半年'], [17, 1])
  await picker.setProps({ selectedDateRangeIndex: PERIODS.year })
  // The years are a single column here, so the event carries one option and one index: 2004 + 16 =
  // 2020.
  list.vm.$emit('confirm', { label: 2020 }, 16)
  await picker.get('.reset').trigger('click')
  expect(picker.get('.period').text()).toBe('2024-01-01至2024-12-31')
  // The wheels go back too.
  expect(list.props()).toHaveProperty('value', [2024, '2024-01-01至2024-12-31'])
  // Three choices, three changes: the reset isn't among them.
  expect(picker.emitted('change')!.flat()).toEqual([
    '2024-02-01至2024-02-29',
    '2021-07-01至2021-12-31',
    '2020-01-01至2020-12-31',
  ])
  expect(picker.emitted('reset')).toEqual([[PERIODS.year]])
})

test('a filter without a range lets every time pass', async () => {
  const filter = mount(SelectCalendar)
  await filter.get('button').trigger('click')
  await tap('确定筛选')
  await tap('重置')
  // Both buttons submit an empty range; besides that, the first confirms and the second resets.
  expect(filter.emitted()).toMatchObject({ submit: [[[]], [[]]], confirm: [[[]]], reset: [[[]]] })
})

test('a reset brings the usual range back; another rendering of the page does not', async () => {
  // Gives a new array with equal days at each call, as a page does that writes the range in its
  // template. Setting it again must not throw away what the user has chosen.
  const usual = () => [new Date(2024, 4, 9), '2024-05-15']
  const filter = mount(SelectCalendar, {
    props: { defaultDate: usual(), maxRange: 30 },
    // Six years of months take their time here, where all of them are in sight.
    global: { stubs: { VanCalendar: true } },
  })
  await filter.get('button').trigger('click')
  document.querySelector<HTMLElement>('.van-popup .van-cell')!.click()
  await flushPromises()
  const calendar = filter.getComponent(Calendar)
  // The first day lies 6 × 365 = 2190 days back. The leap days of 2020 and 2024 fall in between,
  // so that is 17 May 2018 and not the 15th.
  const limits = { minDate: new Date(2018, 4, 17, 10), maxDate: new Date(), maxRange: 30 }
  expect(calendar.props()).toMatchObject(limits)
  const chosen = [new Date(2024, 3, 1), new Date(2024, 3, 2)]
  calendar.vm.$emit('confirm', chosen)
  await filter.setProps({ defaultDate: usual() })
  await tap('确定筛选')
  await tap('重置')
  // The usual range comes back as dates, its written last day too.
  const range = [new Date(2024, 4, 9), new Date(2024, 4, 15)]
  expect(filter.emitted('submit')).toEqual([[chosen], [range]])
  expect(filter.emitted('reset')).toEqual([[range]])
})

test('a single day has to be chosen', async () => {
  for (const day of [undefined, new Date(2024, 5, 1)]) {
    const sheet = mount(SelectDay)
    void sheet.vm.onShowPopup()
    await flushPromises()
    if (day) sheet.getComponent(Calendar).vm.$emit('confirm', day)
    await tap('确认')
    expect(document.body.textContent).toContain('请选择日期')
    // Without a day this expects undefined, which is to say that no submit was emitted.
    expect(sheet.emitted('submit')).toEqual(day && [[day]])
  }
})
