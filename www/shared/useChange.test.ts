import { defineComponent, reactive, ref } from 'vue'
import { afterEach, expect, rs, test } from '@rstest/core'
import { enableAutoUnmount, flushPromises, mount } from '@vue/test-utils'
import { type RecordName } from './recordName'
import { beforehand, type SubmitOptions, useChange, useLateChanges, useSubmit } from './useChange'
import { isShownKey } from './useIsShown'
import type { LoadState, Reloadable } from './useRecord'

enableAutoUnmount(afterEach)
afterEach(() => document.body.replaceChildren())

const noAnswer = { status: 600 }

/** A page with a button that saves the record; the test answers the request. */
function openPage(record: string, of: Reloadable | SubmitOptions = {}, isShown = ref(true)) {
  const request = { resolve() {}, reject: (failure: unknown) => void failure }
  const sent = rs.fn()
  const goOn = rs.fn()
  let save!: ReturnType<typeof useChange>
  const page = mount(
    defineComponent(() => {
      const name = record as RecordName
      async function send() {
        sent()
        await new Promise<void>((resolve, reject) => Object.assign(request, { resolve, reject }))
        return goOn
      }
      save = 'reload' in of ? useChange(name, send, of) : useSubmit(name, send, of)
      return () => null
    }),
    { global: { provide: { [isShownKey as symbol]: isShown } } },
  )
  return { request, sent, goOn, save, leave: () => page.unmount() }
}

const clickButton = (text: string) =>
  [...document.querySelectorAll('button')]
    .filter((one) => one.textContent === text)
    .at(-1)!
    .click()

const notice = () => document.querySelector('.van-toast')?.textContent ?? ''

test('what follows a change happens only while its page is shown', async () => {
  const page = openPage('order/1')
  void page.save()
  page.request.resolve()
  await flushPromises()
  expect(page.goOn).toHaveBeenCalledTimes(1)
  void page.save()
  page.leave()
  page.request.resolve()
  await flushPromises()
  expect([page.goOn.mock.calls.length, page.save.busy]).toEqual([1, false])
})

test('without an answer the record is loaded before anything can be sent', async () => {
  let loaded = () => {}
  const page = openPage('order/1', {
    reload: () => new Promise((resolve) => (loaded = () => resolve(undefined))),
  })
  const saving = page.save()
  page.request.reject(noAnswer)
  await flushPromises()
  void page.save()
  expect([page.sent.mock.calls.length, page.save.busy]).toEqual([1, true])
  loaded()
  await saving
  expect(page.save.busy).toBe(false)
})

test.each([
  ['record', 'ready', [0, 1]],
  ['list', undefined, [1, 0]],
] as const)('after a refusal the %s is loaded anew, quietly', async (_, state, calls) => {
  const [reload, refresh] = [rs.fn(async () => {}), rs.fn(async () => {})]
  const page = openPage('order/1', { state, reload, refresh })
  const saving = page.save()
  page.request.reject({ status: 200, code: 1, message: '订单已作废' })
  await saving
  expect([reload, refresh].map(({ mock }) => mock.calls.length)).toEqual(calls)
})

test('a page opened again waits for the change that hangs, and loads the record after it', async () => {
  const left = openPage('order/1')
  void left.save()
  left.leave()
  const load = rs.fn(async () => {})
  const page = openPage('order/1', { reload: load })
  const other = openPage('order/2')
  void page.save()
  expect([page.sent.mock.calls.length, page.save.busy, other.save.busy]).toEqual([0, true, false])
  left.request.resolve()
  await flushPromises()
  expect([load.mock.calls.length, page.save.busy]).toEqual([1, false])
})

test('only of a lost answer the user hears that the new record may be saved', async () => {
  for (const [failure, words] of [
    [{ status: 200, code: 1 }, ''],
    [noAnswer, '可能已经保存'],
  ] as const) {
    const page = openPage('supplier/new')
    void page.save()
    page.request.reject(failure)
    await flushPromises()
    expect(notice()).toContain(words)
    expect(!!notice()).toBe(!!words)
  }
})

test.each([
  ['that no page shows', 'order/2'],
  ['made by its page’s button too', 'order/new'],
])('a list that is shown by then learns of a change %s', async (_, besideIt) => {
  const page = openPage('order/new')
  openPage(besideIt)
  const reload = rs.fn()
  mount(defineComponent(() => (useLateChanges(reload), () => null)))
  for (const reloads of [0, 1]) {
    const saving = page.save()
    if (reloads) page.leave()
    page.request.resolve()
    await saving
    expect(reload).toHaveBeenCalledTimes(reloads)
  }
})

/** Taps, and answers a question with "再次提交"; says what that came to. */
async function tryAgain({ save, sent }: ReturnType<typeof openPage>) {
  const before = sent.mock.calls.length
  void save()
  await flushPromises()
  if (sent.mock.calls.length > before) return 'sends'
  if (!document.querySelector('.van-dialog')) return 'sends nothing'
  clickButton('再次提交')
  await flushPromises()
  return sent.mock.calls.length > before ? 'asks' : 'stays away'
}

const refused = { status: 200, code: 1 }

test.each([
  ['was refused', { adds: 'payment' }, refused, 'sends'],
  ['got no answer', { adds: 'payment' }, noAnswer, 'asks'],
  ['overwrote, and got no answer', {}, noAnswer, 'asks'],
] as const)('a form whose last attempt %s', async (last, options, failure, next) => {
  const form = openPage(`order/${last}`, options)
  const saving = form.save()
  form.request.reject(failure)
  await saving
  expect(await tryAgain(form)).toBe(next)
  form.request.resolve()
})

test('a read that fails before the sending leaves no doubt', async () => {
  const form = openPage('order/read', { adds: 'payment' })
  const saving = form.save()
  form.request.reject(await beforehand(Promise.reject({ ...noAnswer })).catch((failure) => failure))
  await saving
  expect(await tryAgain(form)).toBe('sends')
  form.request.resolve()
})

test('who can’t be led on is told so, can try again, and doesn’t add the same unasked', async () => {
  const form = openPage('order/stuck', { adds: 'payment' })
  form.goOn
    .mockReturnValueOnce(new Error('no network'))
    .mockReturnValueOnce(new Error('still none'))
  const saving = form.save()
  form.request.resolve()
  await flushPromises()
  clickButton('重试')
  await flushPromises()
  expect([form.goOn.mock.calls.length, form.sent.mock.calls.length]).toEqual([2, 1])
  clickButton('取消')
  await saving
  form.leave()
  const next = openPage('order/stuck', { adds: 'payment' })
  expect(await tryAgain(next)).toBe('asks')
  next.request.resolve()
})

test.each([
  ['a payment', 'order/5', { adds: 'payment' }, 'asks'],
  ['another customer', 'customer/new', { adds: '13800000002' }, 'sends'],
  ['what only overwrites', 'order/6', {}, 'sends'],
])('made after the user had left, then sent once more: %s', async (_, record, options, next) => {
  const left = openPage(record, record.endsWith('new') ? { adds: '13800000001' } : options)
  const saving = left.save()
  left.leave()
  left.request.resolve()
  await saving
  const form = openPage(record, options)
  expect(await tryAgain(form)).toBe(next)
  form.request.resolve()
})

test('after a lost answer another new customer is sent unasked, from another form', async () => {
  const left = openPage('customer/new', { adds: '13800000003' })
  const saving = left.save()
  left.request.reject(noAnswer)
  await saving
  const form = openPage('customer/new', { adds: '13800000004' })
  expect(await tryAgain(form)).toBe('sends')
  form.request.resolve()
  await flushPromises()
  // Corrected since, it may be the same one.
  expect(await tryAgain(left)).toBe('asks')
  left.request.resolve()
})

test.each([
  ['overwrites', {}, 'sends'],
  ['adds', { adds: 'payment' }, 'asks'],
])(
  'after a lost answer a form that %s, opened anew with the record',
  async (way, options, next) => {
    const left = openPage(`goods/${way}`, options)
    const saving = left.save()
    left.request.reject(noAnswer)
    await saving
    left.leave()
    const loading = reactive({ state: 'loading' as LoadState, reload: async () => {} })
    const form = openPage(`goods/${way}`, { ...options, loading })
    loading.state = 'ready'
    await flushPromises()
    expect(await tryAgain(form)).toBe(next)
    form.request.resolve()
  },
)

test('what the page under a form has loaded unseen settles no doubt', async () => {
  const isShown = ref(false)
  openPage('order/4', { reload: async () => {} }, isShown)
  const form = openPage('order/4')
  const saving = form.save()
  form.request.reject(noAnswer)
  await saving
  void form.save()
  await flushPromises()
  clickButton('取消')
  await flushPromises()
  expect(form.sent).toHaveBeenCalledTimes(1)
  isShown.value = true
  expect(await tryAgain(form)).toBe('sends')
  form.request.resolve()
})
