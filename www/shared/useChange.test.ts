import { afterEach, expect, rs, test } from '@rstest/core'
import { enableAutoUnmount, flushPromises, mount } from '@vue/test-utils'
import { defineComponent } from 'vue'
import { useChange, useLateChanges } from './useChange'

enableAutoUnmount(afterEach)

const noAnswer = { status: 600 }

/** A page with a button that saves the record; the test answers the request. */
function openPage(record: string, load?: () => Promise<void>) {
  const request = { resolve() {}, reject: (failure: unknown) => void failure }
  const sent = rs.fn()
  const goOn = rs.fn()
  let save!: ReturnType<typeof useChange>
  const page = mount(
    defineComponent(() => {
      save = useChange(
        record,
        async () => {
          sent()
          await new Promise<void>((resolve, reject) => Object.assign(request, { resolve, reject }))
          return goOn
        },
        load && { reload: load },
      )
      return () => null
    }),
  )
  return { request, sent, goOn, save, leave: () => page.unmount() }
}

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
  const page = openPage('order/1', () => new Promise((resolve) => (loaded = resolve)))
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
  const page = openPage('order/1', load)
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

test('a list that is shown by then learns of a change that no page shows', async () => {
  const page = openPage('order/new')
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
