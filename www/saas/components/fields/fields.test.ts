import { ref } from 'vue'
import { afterEach, beforeEach, expect, rs, test } from '@rstest/core'
import { mount } from '@vue/test-utils'
import { createPinia } from 'pinia'
import { closeToast } from 'vant'
import VkVinField from '@saas/customers/car-choice/VkVinField.vue'
import OptionPickerField from './OptionPickerField.vue'
import { useEditScope } from './useEditScope'
import VkMoneyField from './VkMoneyField.vue'
import VkNumberField from './VkNumberField.vue'
import VkWrappedField from './VkWrappedField.vue'
import VkWrappedStepper from './VkWrappedStepper.vue'

beforeEach(() => void rs.useFakeTimers())
afterEach(() => {
  closeToast(true)
  document.body.replaceChildren()
  rs.useRealTimers()
})

const told = () => document.querySelector('.van-toast')?.textContent ?? ''

const edit = ref(true)
const open = rs.fn()

/** A page with a typed field, one with a picker of the page's, and one that opens something else. */
const page = {
  components: { VkWrappedField },
  setup: () => ({ pickers: useEditScope(edit), open }),
  template: `
    <vk-wrapped-field label="备注" non-edit-placeholder="-" />
    <vk-wrapped-field label="生日" name="birthday" popover />
    <vk-wrapped-field label="车型" @click="open" />
    <output>{{ Object.keys(pickers) }}</output>`,
}

test.each([
  [true, ['请填写备注|', '点击选择生日', '点击选择车型'], 'birthday', 1],
  [false, ['-', '', ''], '', 0],
])('while a page is edited (%s) its fields read %j', async (edited, hints, picker, opened) => {
  edit.value = edited
  open.mockClear()
  const form = mount(page)
  const fields = form.findAll('.van-field__control')
  for (const field of fields) await field.trigger('click')
  const hintOf = ({ element }: (typeof fields)[0]) =>
    element instanceof HTMLInputElement ? `${element.placeholder}|` : element.textContent
  expect(fields.map(hintOf)).toEqual(hints)
  expect(form.get('output').text()).toContain(picker)
  expect(open).toHaveBeenCalledTimes(opened)
})

test.each([true, false])('fields made of others follow the form too (%s)', async (edited) => {
  document.body.innerHTML = ''
  edit.value = edited
  const components = { VkMoneyField, VkVinField, VkWrappedStepper, OptionPickerField }
  const form = mount(
    {
      components,
      setup: () => void useEditScope(edit),
      template: `
      <vk-money-field :value="100" /><vk-wrapped-stepper :value="2" />
      <option-picker-field label="服务" :options="[]" /><vk-vin-field value="L" />`,
    },
    { global: { plugins: [createPinia()] } },
  )
  expect(form.findAll('input')).toHaveLength(edited ? 2 : 0)
  for (const field of form.findAll('.van-field__control')) await field.trigger('click')
  expect(document.querySelectorAll('.vk-popup, .plate-keyboard')).toHaveLength(edited ? 2 : 0)
})

test.each([
  ['number', '2', [0, 1]],
  ['text', '张', [1, 1]],
])('a tap beside a %s is ready for more', async (type, value, selection) => {
  const field = mount(VkWrappedField, { props: { type, value } as object, attachTo: document.body })
  const input = field.get('input').element
  input.setSelectionRange(0, 0)
  input.focus()
  rs.runAllTimers()
  expect([input.selectionStart, input.selectionEnd]).toEqual(selection)
})

test.each([
  [{ type: 'tel', maxlength: 11 }, '021-58901234-8008', '021-58901234-800'],
  [{ type: 'textarea', rows: 1 }, '后门进\n找老周', '后门进\n\n找老周', '后门进\n找老周'],
  [{ type: 'textarea', maxlength: 3 }, '四个字符', '四个字'],
  [{ type: 'textarea', maxlength: 3 }, '旧备注', '新的备注', '新的备'],
  [{ type: 'tel', maxlength: 11 }, '13900001234', '+86 137-0013-7000', '13700137000'],
])('a field (%j) changes only what is typed into "%s"', async (props, value, typed, ...cleaned) => {
  const field = mount(VkWrappedField, { props: { ...props, value } as object })
  const input = field.get<HTMLInputElement>('input, textarea')
  await field.setProps({ value: '' })
  await field.setProps({ value })
  expect([input.element.value, field.emitted('input')]).toEqual([value, undefined])
  await input.setValue(typed)
  expect(input.element.value).toBe(cleaned[0] ?? typed)
})

test('a name takes several lines, but no line breaks', async () => {
  const field = mount(VkWrappedField, { props: { type: 'textarea', rows: 1 } as object })
  await field.get('textarea').setValue('城东\n汽修')
  expect(field.emitted('input')).toEqual([['城东汽修']])
})

type NumberProps = InstanceType<typeof VkNumberField>['$props']

test.for<[NumberProps, typed: string, given: number | '', during: string, after: string]>([
  [{ toFixed: 2 }, '1.239', 1.23, '1.23', '1.23'],
  [{ toFixed: 2, autoFixed: true, div: 100 }, '0012.5', 1250, '12.5', '12.50'],
  [{ toFixed: 2, min: 1, allowEmptyValue: false }, '-5', 1, '', '1'],
  [{ toFixed: 0 }, '5.', 5, '5', '5'],
  [{ toFixed: 0 }, '12345.6', 12345, '12345', '12345'],
  [{ toFixed: 2, autoFixed: true, div: 100 }, '12，5', 1250, '12.5', '12.50'],
  [{ toFixed: 1, div: 100 }, '2.25', 220, '2.2', '2.2'],
  [{}, '1.00', 1, '1.00', '1'],
  [{ min: 1, max: 99 }, '150', 99, '99', '99'],
  [{ toFixed: 2, autoFixed: true, div: 100, max: 4999.5 }, '60', 4999.5, '49.995', '50.00'],
  [{ min: 10, max: 99 }, '2', 10, '2', '10'],
  [{}, '', '', '', ''],
  [{}, '.', 7, '.', '7'],
])('a number field (%j) takes "%s" as %j', async ([props, typed, given, during, after]) => {
  const value = ref<number | ''>(7)
  const page = mount({
    components: { VkNumberField },
    setup: () => ({ props, value }),
    template: '<vk-number-field v-bind="props" v-model:value="value" />',
  })
  const input = page.get('input')
  await input.trigger('focus')
  await input.setValue(typed)
  expect([value.value, input.element.value]).toEqual([given, during])
  await input.trigger('blur')
  expect(input.element.value).toBe(after)
})

test('hours that are too low are told when they are put right, not those that were there before', async () => {
  const value = ref(50)
  const page = mount({
    components: { VkNumberField },
    setup: () => ({ value }),
    template: '<vk-number-field v-model:value="value" :div="100" :min="100" :to-fixed="1" />',
  })
  const input = page.get('input')
  await input.trigger('focus')
  await input.trigger('blur')
  expect([value.value, told()]).toEqual([50, ''])
  await input.trigger('focus')
  await input.setValue('0.4')
  await input.trigger('blur')
  expect([value.value, told()]).toEqual([100, '不能小于1'])
})

test.each([
  ['money', undefined, [[0]], '0.00'],
  ['money', '1234', [[1234]], '12.34'],
  ['money', 5, [], '0.05'],
  ['number', undefined, [], ''],
  ['number', 150, [], '150'],
])('a %s field created with %j gives %j at once', (kind, value, given, shown) => {
  const onInput = rs.fn()
  const component = kind === 'money' ? VkMoneyField : VkNumberField
  const field = mount(component as typeof VkNumberField, {
    props: { value, max: 99, onInput } as NumberProps,
  })
  expect(onInput.mock.calls).toEqual(given)
  expect(field.get('input').element.value).toBe(shown)
})

test.each([-250, 12345.5, 15000])(
  'a tap into an amount of %s fen changes nothing',
  async (value) => {
    const field = mount(VkMoneyField, { props: { value, max: 14000 } as object })
    await field.get('input').trigger('focus')
    await field.get('input').trigger('blur')
    expect(field.findComponent(VkNumberField).emitted('input')).toBeUndefined()
  },
)

test('a number that the page puts in while another is typed replaces it', async () => {
  const field = mount(VkNumberField, { props: { value: 1 } })
  await field.get('input').trigger('focus')
  await field.setProps({ value: 30 })
  expect(field.get('input').element.value).toBe('30')
})

test('a stepper tells the settled quantity a moment after the change', async () => {
  const stepper = mount(VkWrappedStepper, { props: { value: 1 } })
  const plus = stepper.get('.van-stepper__plus')
  await plus.trigger('click')
  expect([stepper.emitted('handleChange'), stepper.emitted('change')]).toEqual([[[2]], undefined])
  await rs.advanceTimersByTimeAsync(0)
  expect(stepper.emitted('change')).toEqual([[2]])
  // Whatever is tapped next takes the focus.
  await plus.trigger('blur')
  expect(told()).toBe('')
})

test.each([
  [{ required: true, value: 68 }, '', '68', ''],
  [{ value: 4 }, '', '1', '不能小于1'],
  [{ value: 4 }, '12。5', '12.5', ''],
  [{ value: 2.5 }, '0.5', '1', '不能小于1'],
  [{ value: 2, max: 36 }, '40', '36', '不能大于36'],
])(
  'a stepper (%j) is left with "%s" in it: it says why that is %s now',
  async (props, typed, shown, notice) => {
    const input = mount(VkWrappedStepper, { props }).get('input')
    await input.setValue(typed)
    await input.trigger('blur')
    await rs.advanceTimersByTimeAsync(0)
    expect(input.element.value).toBe(shown)
    expect(told()).toBe(notice)
  },
)

test('a stepper shows a quantity beyond its limits as it is, until it is changed', async () => {
  const stepper = mount(VkWrappedStepper, { props: { value: 5, max: 3 } })
  expect(stepper.get('input').element.value).toBe('5')
  await stepper.get('.van-stepper__minus').trigger('click')
  await rs.advanceTimersByTimeAsync(0)
  expect([stepper.get('input').element.value, stepper.emitted('change')]).toEqual(['3', [[3]]])
})

const options = [
  { label: '洗车', value: 'wash' },
  { label: '保养', value: 'care' },
]

async function openOptions(props: object) {
  document.body.innerHTML = ''
  const field = mount(OptionPickerField<string>, { props: { options, editable: true, ...props } })
  const tap = async (text: string) => {
    const words = [...document.querySelectorAll('.van-cell__title, button')]
    words
      .find((word) => word.textContent === text)!
      .dispatchEvent(new Event('click', { bubbles: true }))
    await rs.advanceTimersByTimeAsync(1000)
  }
  await field.get('.van-field__control').trigger('click')
  return { field, tap }
}

test('an option field forgets a choice that was given up', async () => {
  const { field, tap } = await openOptions({ value: ['wash', 'gone'], multiple: true })
  expect(field.get('.van-field__control').text()).toBe('洗车,')
  await tap('保养')
  await tap('取消')
  await field.get('.van-field__control').trigger('click')
  await tap('洗车')
  await tap('确认')
  expect(field.emitted('input')!.map(([choice]) => choice)).toEqual([['gone']])
})

test.each([
  [{}, [], ''],
  [{}, ['洗车', '保养'], 'care'],
  [{ multiple: true }, ['洗车', '洗车'], []],
  [{ multiple: true }, ['保养', '洗车'], ['care', 'wash']],
  [{ editable: false }, undefined, undefined],
])('an option field (%j): ticking %j gives %j', async (props, ticked, choice) => {
  const { field, tap } = await openOptions(props)
  if (!ticked) return expect(document.querySelector('.vk-popup')).toBeNull()
  for (const label of ticked) await tap(label)
  await tap('确认')
  expect(field.emitted('input')![0]![0]).toEqual(choice)
})
