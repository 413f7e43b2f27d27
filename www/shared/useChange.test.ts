import { defineComponent, reactive, ref } from 'vue'
import { afterEach, expect, rs, test } from '@rstest/core'
import { enableAutoUnmount, flushPromises, mount } from '@vue/test-utils'
import { type RecordName } from './recordName'
import { useChange, useLateChanges } from './useChange'
import { isShownKey } from './useIsShown'
import type { LoadState, Reloadable } from './useRecord'

enableAutoUnmount(afterEach)

const noAnswer = { status: 600 }

/** A page with a button that saves the record; the test answers the request. */
function openPage(record: string, loading?: Reloadable, isShown = ref(true)) {
  const request = { resolve() {}, reject: (failure: unknown) => void failure }
  const sent = rs.fn()
  const goOn = rs.fn()
  let save!: ReturnType<typeof useChange>
  const page = mount(
    defineComponent(() => {
      save = useChange(
        record as RecordName,
        async () => {
          sent()
          await new Promise<void>((resolve, reject) => Object.assign(request, { resolve, reject }))
          return goOn
        },
        loading,
      )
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

test('after a lost answer the next attempt asks first, on a page opened later too', async () => {
  const left = openPage('order/new')
  const saving = left.save()
  left.request.reject(noAnswer)
  await saving
  left.leave()
  const page = openPage('order/new')
  for (const [button, sent] of [
    ['取消', 0],
    ['再次提交', 1],
  ] as const) {
    void page.save()
    await flushPromises()
    clickButton(button)
    await flushPromises()
    expect(page.sent).toHaveBeenCalledTimes(sent)
  }
  page.request.resolve()
})

test('a page that has loaded the record since doesn’t ask', async () => {
  const left = openPage('order/3')
  const saving = left.save()
  left.request.reject(noAnswer)
  await saving
  left.leave()
  const loading = reactive({ state: 'loading' as LoadState, reload: async () => {} })
  const page = openPage('order/3', loading)
  loading.state = 'ready'
  await flushPromises()
  void page.save()
  await flushPromises()
  expect(page.sent).toHaveBeenCalledTimes(1)
  page.request.resolve()
})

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
  void form.save()
  await flushPromises()
  expect(form.sent).toHaveBeenCalledTimes(2)
  form.request.resolve()
})
