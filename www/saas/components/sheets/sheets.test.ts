/*
 * Mounts the sheet of cancel reasons and works it through the document, as a user would, then
 * reads the `submit` events it has emitted. The chart test needs no mounting: it hands columns and
 * rows to `chartOption` and compares the plain object that comes back.
 */
import { expect, rs, test } from '@rstest/core'
import { mount } from '@vue/test-utils'
import CancelReason from '@saas/partner-reception/arrivals/CancelReason.vue'
import { chartOption } from '../blocks/chartOptions'

// Not known here.
Element.prototype.scrollIntoView = () => {}

test('a car leaves for one of the reasons, or for another that has to be told', async () => {
  const sheet = mount(CancelReason)
  // Only `setTimeout` is faked, so `confirm` can step over the wait between two taps while
  // promises and `$nextTick` still settle by themselves.
  rs.useFakeTimers({ toFake: ['setTimeout'] })
  const confirm = () => {
    document.querySelector<HTMLElement>('.vk-popup .vk-button')!.click()
    // One tap a second counts.
    rs.advanceTimersByTime(1000)
  }
  const open = async () => {
    sheet.vm.onShow()
    await sheet.vm.$nextTick()
  }
  await open()
  confirm()
  await open()
  ;[...document.querySelectorAll<HTMLElement>('.van-cell')].pop()!.click()
  // Without a remark this brings the message and no event, which is why four confirms give three
  // `submit` events.
  confirm()
  await sheet.vm.$nextTick()
  expect(document.body.textContent).toContain('请输入原因')
  const remark = document.querySelector('textarea')!
  remark.value = '改日再来'
  remark.dispatchEvent(new Event('input'))
  confirm()
  // The last choice is still there.
  await open()
  confirm()
  const other = { key: 'CustomCancelReason', value: '改日再来' }
  expect(sheet.emitted('submit')).toEqual([
    [{ key: 'CancelReason', value: '登记信息错误' }],
    [other],
    [other],
  ])
  rs.useRealTimers()
})

const rows = [
  { day: '01', income: 3, cost: 1, profit: 2 },
  { day: '02', income: 5, cost: 4, profit: 1 },
]

test('a chart has a series for each field after the first; a horizontal one turns its axes', () => {
  const columns = ['day', { field: 'income', label: '收入' }, 'cost']
  // `profit` is in the rows but not among the columns, so it gets no series.
  const option = chartOption({ type: 'bar', columns, rows }, { grid: { top: 40 } })
  expect(option).toMatchObject({
    grid: { top: 40 },
    xAxis: { type: 'value' },
    yAxis: { type: 'category', data: ['01', '02'] },
    series: [
      { name: '收入', type: 'bar', data: [3, 5] },
      { name: 'cost', type: 'bar', data: [1, 4] },
    ],
  })
})
