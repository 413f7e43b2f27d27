/*
 * Drives a form page through its footer slot, with a field whose check stays pending until the
 * test answers it.
 */
import { h } from 'vue'
import { expect, rs, test } from '@rstest/core'
import { flushPromises, mount } from '@vue/test-utils'
import { Field } from 'vant'
import { recordName } from '@shared/recordName'
import FormPage from './FormPage.vue'

// The test's document has no screen.
HTMLElement.prototype.scrollIntoView = () => {}

test('taps during a check that asks the backend send once', async () => {
  let answer = (_isRight: boolean) => {}
  const send = rs.fn(async () => {})
  // Each check puts its resolver into `answer`, so only the latest one can be answered.
  const validator = () => new Promise<boolean>((resolve) => (answer = resolve))
  const page = mount(FormPage, {
    props: { record: recordName('coupon'), send },
    slots: {
      default: () => h(Field, { name: 'shop', rules: [{ validator, message: '门店信息不完整' }] }),
      footer: ({ submit }) => h('b', { onClick: () => submit(undefined) }),
    },
  })
  await page.get('b').trigger('click')
  await page.get('b').trigger('click')
  // Two taps have been made by now, and one right answer leads to a single send.
  answer(true)
  await flushPromises()
  await page.get('b').trigger('click')
  // The third tap's check fails, so the count stays at one and the field shows its message.
  answer(false)
  await flushPromises()
  expect(send).toHaveBeenCalledTimes(1)
  expect(page.text()).toContain('门店信息不完整')
})
