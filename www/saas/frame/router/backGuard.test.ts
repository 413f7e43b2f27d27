/*
 * Checks that going back in the browser closes what lies open over a page, one layer a step,
 * before it leaves the page. The tests open a page, show a popup on it and step back.
 * `history.back()` takes effect later, so most results are polled. The popup's state is shared by
 * the tests, and those that use it open it themselves.
 */
import { type Component, defineComponent, h, ref } from 'vue'
import { expect, rs, test } from '@rstest/core'
import { flushPromises } from '@vue/test-utils'
import { ActionSheet, Calendar, ImagePreview, Popup, showConfirmDialog, showToast } from 'vant'
import { isUpper } from '@shared/pageTwice'
import { openPages } from './testApp'

const sheet = ref(false)
const form = defineComponent(
  () => () =>
    h(Popup, { show: sheet.value, 'onUpdate:show': (shown) => void (sheet.value = shown) }),
)

async function openForm() {
  const app = await openPages({ feedback: form })
  await app.router.push('/feedback')
  sheet.value = true
  await flushPromises()
  return { ...app, state: () => [sheet.value, app.router.currentRoute.value.name] }
}

test('back closes what is open, the topmost first, and only then leaves', async () => {
  const { state } = await openForm()
  // Vant rejects a dismissed dialog with "cancel"; the catch turns that into a value to compare.
  const question = showConfirmDialog({ message: '确定吗？' }).catch((answer: string) => answer)
  // The toast takes no step of its own: three steps close the dialog, close the sheet and leave
  // the page.
  showToast('保存中')
  await flushPromises()
  history.back()
  expect(await question).toBe('cancel')
  expect(state()).toEqual([true, 'feedback'])
  history.back()
  await expect.poll(state).toEqual([false, 'feedback'])
  history.back()
  await expect.poll(state).toEqual([false, 'home'])
})

test('on the page that was opened first too; once nothing is open, it lies there once', async () => {
  const { router } = await openPages({ feedback: form }, '/feedback')
  const state = () => [sheet.value, router.currentRoute.value.name, isUpper(history.state)]
  sheet.value = true
  await flushPromises()
  history.back()
  await expect.poll(state).toEqual([false, 'feedback', false])

  // Closed by a choice that leads on.
  sheet.value = true
  // While the sheet is open the current history entry is marked as upper. The push below has to
  // get rid of that entry, or the way back from settings would stop at it.
  await expect.poll(state).toEqual([true, 'feedback', true])
  sheet.value = false
  await router.push('/settings')
  expect(state()).toEqual([false, 'settings', false])
  const { length } = history
  history.back()
  await expect.poll(state).toEqual([false, 'feedback', false])

  // Left over in the history.
  history.pushState({ ...history.state, isUpper: true }, '')
  // The marked entry has taken the place of settings in the history, so the length is unchanged so
  // far. If the push left it there, the history would be one longer.
  await router.push('/settings')
  expect(history.length).toBe(length)
})

const parts: [name: string, part: Component][] = [
  ['a menu', ActionSheet],
  ['a calendar', Calendar],
  ['an enlarged picture', ImagePreview],
]

test.each(parts)('%s closes on back', async (_, part) => {
  const close = rs.fn()
  // `show` stays true whatever happens, so the part can only ask to be closed: one event with
  // false, while the page stays.
  const page = { render: () => h(part, { show: true, 'onUpdate:show': close }) }
  const { router } = await openPages({ feedback: page })
  await router.push('/feedback')
  history.back()
  await expect.poll(() => close.mock.calls).toEqual([[false]])
  expect(router.currentRoute.value.name).toBe('feedback')
})

test('a page that goes back by itself leaves with its sheet open', async () => {
  const { go, state } = await openForm()
  // The step comes from the page's side, so it must not be spent on closing the sheet.
  await go(-1)
  expect(state()[1]).toBe('home')
})

test('a message outlives the way back', async () => {
  const { go } = await openForm()
  showToast('收货成功')
  await go(-1)
  await flushPromises()
  // A hidden toast would have display "none" here.
  expect(document.querySelector<HTMLElement>('.van-toast')!.style.display).toBe('')
})
