/*
 * Mounts the payment form with a fixed clock, a ready load state and a `send` that stays pending
 * until the test answers it, so each test decides how long a booking is under way. The payments
 * that `send` receives are collected in `sent`, and the tests compare them with what was typed and
 * tapped. Amounts are typed in yuan but passed and sent in fen.
 */
import { afterEach, beforeEach, expect, rs, test } from '@rstest/core'
import { flushPromises, mount } from '@vue/test-utils'
import { createPinia } from 'pinia'
import ActionBar from '../actions/ActionBar.vue'
import MoneyForm from './MoneyForm.vue'
import type { Payment } from './payment'

// The test's document has no screen.
HTMLElement.prototype.scrollIntoView = () => {}

beforeEach(() => void rs.setSystemTime(new Date(2027, 0, 1, 10, 30)))
afterEach(() => {
  rs.useRealTimers()
})

type FormProps = InstanceType<typeof MoneyForm>['$props']

function openForm(props: Partial<FormProps> = {}) {
  const sent: Payment[] = []
  // Does nothing until the form sends; each later `send` puts the resolver of its own promise
  // here.
  let answer = () => {}
  const send = (payment: Payment) => {
    sent.push(payment)
    return new Promise<() => void>((resolve) => (answer = () => resolve(() => {})))
  }
  const loading = { state: 'ready', reload: async () => {}, refresh: async () => {} } as const
  const preset = { cashierId: 7, cashierName: '王师傅', paymentModeCode: 'CASH' }
  const form = mount(MoneyForm, {
    props: {
      kind: '付款',
      party: '华东汽配',
      due: 30_000,
      record: 'bill/1',
      loading,
      preset,
      send,
      ...props,
    } as FormProps,
    global: { plugins: [createPinia()] },
  })
  const submit = async () => {
    form.getComponent(ActionBar).vm.$emit('act', 'book')
    await flushPromises()
  }
  // The wrapper reads `answer` when it is called. Returning the variable itself would hand out the
  // first, empty function.
  return { form, sent, submit, answer: () => answer() }
}

test('more than is due is never booked, and two taps book once', async () => {
  const { form, sent, submit, answer } = openForm()
  await form.get('[name=amount]').setValue('350')
  await submit()
  // The first payment has not been answered yet, so this tap must add nothing to `sent`. The typed
  // 350 yuan are cut to the 30,000 fen that are due.
  await submit()
  expect(sent).toEqual([
    {
      amount: 30_000,
      paymentModeCode: 'CASH',
      paymentDate: '2027-01-01 10:30:00',
      cashierId: 7,
      cashierName: '王师傅',
    },
  ])
  answer()
  await flushPromises()
  await form.get('[name=amount]').setValue('0.29')
  await submit()
  // In floating point 0.29 * 100 is 28.999999999999996, so cutting off the fraction instead of
  // rounding would book 28.
  expect(sent[1]!.amount).toBe(29)
  answer()
  await flushPromises()
})

test('what has been paid meanwhile is not booked as nothing', async () => {
  const { form } = openForm()
  await form.setProps({ due: 100 })
  expect(form.find('form').exists()).toBe(true)
  await form.setProps({ due: 0 })
  expect(form.text()).toBe('已结清')
  expect(openForm({ due: 0, paid: 100 }).form.text()).toBe('已结清')
})

// The first form is gone before its payment is answered, and each form has its own Pinia. What
// links them is the record, `bill/1` in both. `reload` also stands in for `refresh`, so either
// call satisfies the test.
test('a form that opens while the last payment is under way loads what is due after it', async () => {
  const last = openForm()
  await last.submit()
  last.form.unmount()
  const reload = rs.fn(async () => {})
  openForm({ loading: { state: 'ready', reload, refresh: reload } })
  last.answer()
  await flushPromises()
  expect(reload).toHaveBeenCalled()
})

test('what is missing is asked for, each page in its own words', async () => {
  const messages = { zero: '付款金额不能为0', invoiceNo: '请输入发票编号', invalid: '请按提示修改' }
  // With nothing due and an empty preset, the amount, the payer and the payment mode are all
  // missing.
  const { form, sent, submit } = openForm({
    due: 0,
    preset: {},
    messages,
    withInvoice: true,
  })
  await form.findAll('.van-radio')[0]!.trigger('click')
  await submit()
  const errors = () => form.findAll('.van-field__error-message').map((error) => error.text())
  expect(errors()).toEqual(['付款金额不能为0', '请选择付款人', '请选择支付方式', '请输入发票编号'])
  expect(document.body.textContent).toContain('请按提示修改')
  // The first radio asks for an invoice number, the second takes that demand back.
  await form.findAll('.van-radio')[1]!.trigger('click')
  expect(errors()).not.toContain('请输入发票编号')
  expect(sent).toEqual([])
})
