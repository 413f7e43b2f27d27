import { defineComponent, h, ref } from 'vue'
import { beforeEach, expect, rs, test } from '@rstest/core'
import { mount } from '@vue/test-utils'
import { onBeforeRouteLeave } from 'vue-router'
import { core } from '../core'
import { locate } from '../locate'
import { onReturn, useBackButton, useLeave, usePageTimers } from './pageHooks'
import type { MallPages } from './pages'
import { queryOf, recordIn, usePageQuery } from './query'
import { openMall, settled } from './testMall'

let opened = 0

/** Shows which page of its kind it is, and the car that it was opened with. */
const page = defineComponent(() => {
  const { car, ...query } = usePageQuery()
  const text = [++opened, recordIn<{ type: string }>(car)?.type, query['no']].join(' ')
  const returns = ref(0)
  onReturn(() => returns.value++)
  return () => h('p', { class: 'page-text' }, `${text} returns ${returns.value}`)
})

const pages = Object.fromEntries(
  ['/', '/List', '/Detail'].map((path) => [path, { page: async () => ({ default: page }) }]),
)

beforeEach(() => {
  opened = 0
})

async function go(step = -1) {
  locate({ type: 'go', step })
  await settled()
}

async function open(path: string, query = {}, type: 'push' | 'replace' = 'push') {
  void core.open(type, { path, query: queryOf(query) })
  await settled()
}

test('opening a page makes a new one, going back finds the old one as it was', async () => {
  const leave = rs.fn()
  const mall = await openMall({ pages, leave }, '/List')
  await open('./detail', { no: 7, car: { type: 'S5' } })
  expect(mall.text()).toBe('2 S5 7 returns 0')
  await open('/List')
  await open('/List', {}, 'replace')
  expect(mall.text()).toBe('4   returns 0')
  expect(mall.pages().map((address) => address.split('?')[0])).toEqual([
    '/List',
    '/detail',
    '/List',
  ])

  await go()
  expect(mall.text()).toBe('2 S5 7 returns 1')
  await open('/List')
  expect(mall.text()).toBe('5   returns 0')
  await go(-2)
  expect([mall.text(), mall.pages()]).toEqual(['1   returns 1', ['/List']])
  expect(leave).not.toHaveBeenCalled()
  await go()
  expect(leave).toHaveBeenCalledTimes(1)
})

test('a page with something unsaved can hold the user back', async () => {
  const warn = rs.fn()
  const form = defineComponent(() => {
    useBackButton(warn)
    onBeforeRouteLeave(() => false)
    return () => h('p', { class: 'page-text' }, 'unsaved')
  })
  const page = async () => ({ default: form })
  const withForm: MallPages = { ...pages, '/Form': { commonHeader: true, page } }
  const mall = await openMall({ pages: withForm, leave: () => {} }, '/List')
  await open('/Form')
  await mall.tap('返回')
  expect(warn).toHaveBeenCalledTimes(1)
  await go()
  expect([mall.text(), mall.pages(), location.hash]).toEqual([
    'unsaved',
    ['/List', '/Form'],
    '#/Form',
  ])
})

test('a part that is drawn after its data hears of every return; what ends late leads nowhere', async () => {
  const data = ref(false)
  const returned = rs.fn()
  const part = defineComponent(() => {
    onReturn(returned)
    return () => null
  })
  let leave = () => {}
  const form = defineComponent(() => {
    leave = useLeave()
    return () => [h('p', { class: 'page-text' }, 'form'), data.value && h(part)]
  })
  const page = async () => ({ default: form })
  const mall = await openMall({ pages: { ...pages, '/Form': { page } }, leave: () => {} }, '/List')
  await open('/Form')
  data.value = true
  await open('/Detail')
  leave()
  await settled()
  expect(mall.pages()).toEqual(['/List', '/Form', '/Detail'])
  await go()
  expect([mall.text(), returned.mock.calls.length]).toEqual(['form', 1])
  leave()
  await settled()
  expect(mall.pages()).toEqual(['/List'])
})

test('timers end with the page that started them', () => {
  rs.useFakeTimers()
  const rang: number[] = []
  const page = () => {
    for (const delay of [10, 30]) usePageTimers().after(delay, () => rang.push(delay))
    return () => null
  }
  const view = mount(defineComponent(page))
  rs.advanceTimersByTime(20)
  view.unmount()
  rs.advanceTimersByTime(20)
  expect(rang).toEqual([10])
  rs.useRealTimers()
})

test('the older mall finds every page again by its address', async () => {
  const passing = { '/Preview': { ...pages['/Detail']!, endsWhenLeft: true } } as const
  const routes = { pages: { ...pages, ...passing }, keepsAllPages: true, leave: () => {} }
  const mall = await openMall(routes, '/List')
  await open('/Detail', { no: 1 })
  await go()
  await open('/Detail', { no: 2 })
  expect(mall.text()).toBe('3  2 returns 0')
  await open('/Detail', { no: 1 })
  expect(mall.text()).toBe('2  1 returns 1')
  await go()
  expect(mall.text()).toBe('3  2 returns 1')

  for (const text of ['4   returns 0', '5   returns 0']) {
    await open('/Preview')
    expect(mall.text()).toBe(text)
    await go()
  }
})

/** Goes back twice before the browser has time to. Gives the steps that it was asked for. */
async function goTwice() {
  const asked = rs.spyOn(history, 'go').mockImplementation(() => {})
  locate({ type: 'go' })
  locate({ type: 'go' })
  const steps = asked.mock.calls.flat()
  asked.mockRestore()
  history.back()
  await settled()
  return steps
}

test('on a busy phone, a double tap on the way back takes one page, also out of the mall', async () => {
  const mall = await openMall({ pages, leave: (_from, goBack) => goBack() }, '/List')
  await open('/Detail')
  expect([await goTwice(), mall.pages()]).toEqual([[-1], ['/List']])
  expect(await goTwice()).toEqual([-1])
})
