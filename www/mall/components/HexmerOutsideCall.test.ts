/*
 * Tests the call dialog through the document, as a user sees it: its text, its buttons and the
 * events that the component emits. One test starts with a known number, the other has the user
 * type one.
 */
import { afterEach, expect, test } from '@rstest/core'
import { enableAutoUnmount, mount } from '@vue/test-utils'
import { Popup } from 'vant'
import HexmerOutsideCall from './HexmerOutsideCall.vue'

// Each component is attached to the body, so a dialog left over from one test would be found by
// the next.
enableAutoUnmount(afterEach)

const dialog = () => document.querySelector<HTMLElement>('.van-dialog')!
const button = (label: string) =>
  [...dialog().querySelectorAll('button')].find((one) => one.textContent!.trim() === label)

/**
 * The dialog opens only on a tap on the phone element; props given here override the defaults.
 */
async function open(props: object) {
  const call = mount(HexmerOutsideCall, {
    props: { type: 'mobile', calledRole: '供应商', isInApp: true, ...props },
    attachTo: document.body,
  })
  await call.find('.phone').trigger('click')
  return call
}

test('the call goes out from the number as it is, and a virtual number ends the dialog', async () => {
  const call = await open({ callingNumber: '13812346621' })
  expect(dialog().textContent).toContain('138-1234-6621')
  button('立即呼叫')!.click()
  expect(call.emitted('getCallNumber')).toEqual([['13812346621']])
  await call.setProps({ apiResult: { message: '号码已用完' } })
  // A refusal leaves the dialog open; an empty display means that it is not hidden.
  expect(dialog().style.display).toBe('')
  await call.setProps({ virtualNumber: '17012345678', apiResult: {} })
  expect(dialog().style.display).toBe('none')
  call.findComponent(Popup).vm.$emit('closed')
  // A later refusal would else be taken for this number.
  expect(call.emitted('update:virtualNumber')).toEqual([['']])
})

test('without a number of their own the user types one, which must be a mobile number', async () => {
  const call = await open({})
  expect([dialog().textContent, button('立即呼叫')]).toEqual([
    expect.stringContaining('本机号码获取失败'),
    undefined,
  ])
  button('手动填写')!.click()
  await call.vm.$nextTick()
  // The rows run in turn on one dialog, and calls is the total so far. Ten digits disable the
  // button; eleven digits starting with 2 leave it enabled, yet no call goes out.
  const states: [typed: string, disabled: boolean, calls: number][] = [
    ['', false, 0],
    ['1381234662', true, 0],
    ['23812346621', false, 0],
    ['13812346621', false, 1],
  ]
  for (const [typed, disabled, calls] of states) {
    const input = dialog().querySelector('input')!
    input.value = typed
    // Setting value from a script fires no event, so the component must be told.
    input.dispatchEvent(new Event('input'))
    await call.vm.$nextTick()
    expect(button('立即呼叫')!.disabled).toBe(disabled)
    button('立即呼叫')!.click()
    expect(call.emitted('getCallNumber')?.length ?? 0).toBe(calls)
    // The button takes the next tap after 300 ms.
    await new Promise((resolve) => setTimeout(resolve, 310))
  }
})
