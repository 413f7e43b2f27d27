/*
 * Checks which pages stay alive while another lies over them, and which start afresh. Most tests
 * use one form whose draft shows the difference: a customer's name if it was kept, "empty" if it
 * was built again. The usual path is to open the form, open the picker, call `answer` and go back.
 * What the forms notice on the way is collected in `happened`, which is emptied before each test.
 */
import { defineComponent, h, ref, watch } from 'vue'
import { beforeEach, expect, rs, test } from '@rstest/core'
import { flushPromises } from '@vue/test-utils'
import { useRoute } from 'vue-router'
import { eventName } from '../eventNames'
import { answer, useBusAnswer } from './busAnswer'
import { useKeepAliveStore, useKeptPage } from './keptPages'
import KeptView from './KeptView.vue'
import { onEntered } from './onEntered'
import { openPages } from './testApp'

const CUSTOMER = eventName<string>('selectCustomerSingle')

const happened: string[] = []
beforeEach(() => {
  happened.length = 0
})

/** A form for the record of its address, with a draft that waits for a customer. */
const form = (name: string) =>
  defineComponent({
    name,
    props: ['id'],
    setup(props) {
      const route = useRoute()
      const draft = ref('empty')
      // Watches the id both as prop and through the route, as a hidden form must not see the
      // address of the page above it by either way.
      watch([() => props.id, () => route.params['id']], () => happened.push(`${name} changed`))
      onEntered((_to, from) => happened.push(`${name} entered from ${from.name}`))
      // The forms may be kept for the picker and for the dispatch page, which lets two of them
      // wait at once.
      useKeptPage({
        keepFor: ['selectCustomerSingle', 'dispathTransfer'],
        onDrop: (to) => happened.push(`${name} left for ${String(to.name)}`),
      })
      useBusAnswer(CUSTOMER, (customer) => {
        draft.value = customer
      })
      return () => h('p', draft.value)
    },
  })

test('a form waits unchanged for its picker, and starts afresh after any other page', async () => {
  const { router, view, go } = await openPages({ orderWorkEdit: form('work') })
  await router.push('/order/work/7/edit')
  // Its id 9 differs from the form's 7. If the hidden form followed the address, "work changed"
  // would turn up in the list below.
  await router.push({ name: 'selectCustomerSingle', params: { id: 9 } })
  // Given while the form is hidden. It is still alive, so its listener takes the choice before the
  // way back begins.
  answer(CUSTOMER, 'Wang')
  await go(-1)
  expect(view.text()).toBe('Wang')
  await router.push('/settings')
  await go(-1)
  // Settings is not in `keepFor`, so the form was dropped and told where the user went; this is a
  // new one.
  expect(view.text()).toBe('empty')
  expect(happened).toEqual([
    'work entered from home',
    'work entered from selectCustomerSingle',
    'work left for settings',
    'work entered from settings',
  ])
})

test('a picker answers the page that opened it, and no other that waits', async () => {
  const pages = { orderWorkEdit: form('work'), dispathTransfer: form('dispatch') }
  const { router, view, go } = await openPages(pages)
  await router.push('/order/work/7/edit')
  // The work form is kept for this page too, so from here on both listen for the same customer.
  await router.push({ name: 'dispathTransfer', params: { type: 'work' } })
  await router.push({ name: 'selectCustomerSingle' })
  answer(CUSTOMER, 'Wang')
  await go(-1)
  expect(view.text()).toBe('Wang')
  await go(-1)
  // Its listener was called as well, but the dispatch form had been shown later and alone took the
  // choice.
  expect(view.text()).toBe('empty')
  await router.push({ name: 'selectCustomerSingle' })
  answer(CUSTOMER, 'Li')
  await go(-1)
  expect(view.text()).toBe('Li')
})

test('whoever goes back over a picker that waits finds it afresh next time', async () => {
  const pages = { orderWorkEdit: form('work'), dispathTransfer: form('dispatch') }
  const { router, view, go } = await openPages(pages)
  await router.push('/order/work/7/edit')
  await router.push({ name: 'dispathTransfer', params: { type: 'work' } })
  await router.push({ name: 'selectCustomerSingle' })
  answer(CUSTOMER, 'Wang')
  // Passes over the dispatch form without showing it. It has to be dropped all the same, or its
  // "Wang" would come back with the next visit.
  await go(-2)
  await router.push({ name: 'dispathTransfer', params: { type: 'work' } })
  expect(view.text()).toBe('empty')
})

test('a choice waits for the page behind the picker to be built, and for no later one', async () => {
  const unkept = defineComponent(() => {
    const customer = ref('nobody')
    // This page is not kept, so nobody listens while the picker is open. `answer` then stores the
    // choice with the place it was given, and `late` lets the new page fetch it when mounted.
    useBusAnswer(CUSTOMER, (chosen) => (customer.value = chosen), { late: true })
    return () => h('p', customer.value)
  })
  const { router, view, go } = await openPages({ feedback: unkept })
  await router.push('/feedback')
  await router.push({ name: 'selectCustomerSingle' })
  answer(CUSTOMER, 'Wang')
  await go(-1)
  await flushPromises()
  expect(view.text()).toBe('Wang')
  await router.push({ name: 'selectCustomerSingle' })
  answer(CUSTOMER, 'Li')
  // Goes past the page to home. When it is built later, the latest navigation started at home and
  // not at the picker, so "Li" is not handed over.
  await go(-2)
  await router.push('/feedback')
  await flushPromises()
  expect(view.text()).toBe('nobody')
})

test('two routes of one component are two pages, each with a draft of its own', async () => {
  const page = form('purchase')
  const pages = { purchaseDetail_add: page, purchaseDetail_edit: page }
  const { router, view, go } = await openPages(pages)
  await router.push({ name: 'purchaseDetail_add' })
  await router.push({ name: 'selectCustomerSingle' })
  answer(CUSTOMER, 'Wang')
  await go(-1)
  // Goes straight from one route to the other, with "Wang" in the draft. Reusing the component
  // would carry the draft into the record with id 8.
  await router.replace({ name: 'purchaseDetail_edit', params: { id: 8 } })
  expect([view.text(), happened.at(-1)]).toEqual([
    'empty',
    'purchase entered from purchaseDetail_add',
  ])
  // A reused page would have seen its id go from undefined to 8.
  expect(happened).not.toContain('purchase changed')
  await router.replace({ name: 'purchaseDetail_add' })
  expect(view.text()).toBe('empty')
})

test('a kept tab keeps its frame, and stays inside it while both are hidden', async () => {
  const { router, view, go } = await openPages({
    storeInfo: { name: 'shop', render: () => h(KeptView) },
    storeService: form('services'),
  })
  // The tab asks to be kept, the frame around it doesn't. Were the frame not kept along with it,
  // the tab's draft would be lost.
  await router.push('/storeInfo/service')
  await router.push({ name: 'selectCustomerSingle' })
  answer(CUSTOMER, 'Wang')
  await go(-1)
  expect(view.text()).toBe('Wang')
})

test('a kept frame starts afresh when it is left with a page that is not kept', async () => {
  // Counts how often the tab that is not kept is set up.
  let builds = 0
  const { router } = await openPages({
    storeInfo: { name: 'shop', render: () => h(KeptView) },
    storeDetail: {
      setup() {
        builds++
        return () => h('p')
      },
    },
    storeService: form('services'),
  })
  await router.push('/storeInfo/service')
  await router.replace('/storeInfo/detail')
  await router.push('/settings')
  await router.push('/storeInfo/detail')
  // One build inside the first frame and one after settings. A frame still kept from the service
  // tab would have brought the old tab back, with a count of 1.
  expect(builds).toBe(2)
})

test('six named pages are kept at most, those shown last', async () => {
  const unnamed = { __name: 'GoodsPicker', render: () => null } as object
  const { router } = await openPages({ goodSelect: unnamed, storeService: form('services') })
  const keepAlive = useKeepAliveStore()
  await router.push('/good/select')
  await router.push('/storeInfo/service')
  // Kept pages go by the name of their route, not by the component's own name "services". The
  // first page never asked to be kept, so it is not listed.
  expect(keepAlive.include).toEqual(['storeService'])
  // "services" is the seventh name and pushes out "storeService"; "g" then pushes out "b".
  for (const name of ['b', 'c', 'd', 'e', 'f', 'services', 'g']) keepAlive.keep(name)
  expect(keepAlive.include).toEqual(['c', 'd', 'e', 'f', 'services', 'g'])
})

test('a page that an error leaves blank can be loaded again', async () => {
  let order: { lines?: string[] } = {}
  const frame = defineComponent(
    (_, { slots }) =>
      () =>
        h('main', slots['default']!()),
  )
  // Without `lines` the join throws. That happens in the slot, while the frame inside the page
  // draws, so the page's own render function doesn't fail.
  const detail = defineComponent(() => () => h(frame, () => h('p', order.lines!.join())))
  const { router, view } = await openPages({ feedback: detail })
  const report = rs.fn()
  view.vm.$.appContext.config.errorHandler = report
  await router.push('/feedback')
  await flushPromises()
  expect(view.text()).toContain('重新加载')
  // `order` is not reactive: the new lines appear only because the button has the page drawn
  // again.
  order = { lines: ['机油'] }
  await view.get('button').trigger('click')
  // The one report is from the first attempt; the second drew without an error.
  expect([view.text(), report.mock.calls.length]).toEqual(['机油', 1])
})
