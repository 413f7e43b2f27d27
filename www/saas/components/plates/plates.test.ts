/*
 * Types into the plate and VIN fields by means of the one keyboard that the whole page shares. It
 * is mounted as an app of its own under the body, so its keys are looked up in the document and
 * not in the field's wrapper. A field only emits its new value; `mountField` sets it as the prop
 * again, without which each key would start from the old text. The other tests cover scans, and
 * the way from a scanned VIN to the choice of a car model.
 */
import { defineComponent, h, KeepAlive, ref } from 'vue'
import { beforeEach, expect, rs, test } from '@rstest/core'
import { flushPromises, mount, type VueWrapper } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { VIN_CARTYPE_SELECTED } from '@saas/customers/car-choice/vinChoice'
import VkVinField from '@saas/customers/car-choice/VkVinField.vue'
import { core } from '@saas/frame/core'
import { androidHost } from '@saas/frame/host/fakeHost'
import { $share } from '@saas/frame/store/mailbox'
import VinInput from './VinInput.vue'
import VkPlateField from './VkPlateField.vue'

const push = rs.fn()

beforeEach(() => {
  setActivePinia(createPinia())
  Object.assign(core, { router: { push } })
})

const keys = () => [...document.querySelectorAll<HTMLElement>('.plate-keyboard .key')]

/** Taps keys of the open keyboard, one after the other. */
async function press(...texts: string[]) {
  // The layout can change with a key, as from provinces to digits, so the keys are looked up anew
  // for each text, after the last tap has been rendered. A text that isn't on the open layout
  // makes the test throw.
  for (const text of texts) {
    keys()
      .find((key) => key.textContent === text)!
      .click()
    await flushPromises()
  }
}

const keyboardGone = () => expect.poll(() => keys().length).toBe(0)

/** Mounts a field as pages do: what it gives back becomes its value. */
function mountField(component: object, props: Record<string, unknown> = {}) {
  // `field` is set only when `mount` returns; a value that is emitted before that is dropped.
  const take = (value: unknown) => void field?.setProps({ value })
  let field: VueWrapper | undefined = undefined
  // Attached to the body, so that taps bubble up to the document as on a page.
  return (field = mount(component, {
    attachTo: document.body,
    props: { ...props, 'onUpdate:value': take },
  }))
}

const valueOf = (field: VueWrapper) => (field.props() as { value?: unknown }).value
const plateOf = (field: VueWrapper) => field.emitted('change')?.at(-1)

// The number holds seven characters, so the final 6 is dropped. Seven deletes empty the number and
// the eighth takes the province; only then does the province keyboard come back, which has no
// delete key itself.
test('a plate is typed province first, and taken back the same way', async () => {
  const hooks: string[] = []
  const hook = (name: string) => () => hooks.push(name)
  const field = mountField(VkPlateField, {
    beforeProvKeyboardOpen: hook('province'),
    beforePlateKeyboardOpen: hook('number'),
    afterPlateKeyboardClose: hook('closed'),
  })
  await field.get('.province').trigger('click')
  await press('粤', ...'B12345D6')
  expect(plateOf(field)).toEqual(['粤B12345D', { provice: '粤', number: 'B12345D' }])
  await press(...Array<string>(8).fill('删除'))
  expect(plateOf(field)).toEqual(['', { provice: '', number: '' }])
  await press('沪')
  expect(field.emitted('input')?.at(-1)?.[0]).toBe('沪')
  document.body.click()
  // Changing between the field's own keyboards is no closing, so `closed` comes once, with the tap
  // beside the keyboard.
  expect(hooks).toEqual(['province', 'number', 'province', 'number', 'closed'])
  await keyboardGone()
})

test.each([
  ['沪A12345', '沪', 'A12345'],
  ['A12345', '省', 'A12345'],
  [null, '省', '车牌号'],
])('the plate %s shows in two parts', (value, province, number) => {
  const field = mountField(VkPlateField, { value })
  expect(field.findAll('.box').map((box) => box.text())).toEqual([province, number])
})

// Each scan takes the next answer: nothing, an error, then a plate that still has to be cleaned of
// its dot and line break and put in capitals. A second scanner would use up an answer too early
// and shift the later rounds.
test('a scan fills the plate; one that was left, or failed, leaves it', async () => {
  const answers = [{ data: '' }, { error: { code: 1, message: '' } }, { data: '粤b·8888d\n' }]
  androidHost({ scanPlateNum: () => answers.shift() })
  const field = mountField(VkPlateField, { value: '沪A12345' })
  await flushPromises()
  // Only `setTimeout` is faked: the clock can jump a second between the rounds while promises
  // settle as usual.
  rs.useFakeTimers({ toFake: ['setTimeout'] })
  for (const plate of ['沪A12345', '沪A12345', '粤B8888D']) {
    // The second tap opens no second scanner.
    for (let tap = 0; tap < 2; tap++) await field.get('.scan-icon').trigger('click')
    await flushPromises()
    expect(valueOf(field)).toBe(plate)
    rs.advanceTimersByTime(1000)
  }
  rs.useRealTimers()
  const scanned = { licensePlateFlag: '粤', licensePlateNumber: 'B8888D' }
  expect(field.emitted('plateScan')).toEqual([[scanned]])
  await field.setProps({ edit: false } as object)
  expect(field.findAll('button')).toHaveLength(0)
})

test('a VIN has seventeen characters; a read-only one opens no keyboard', async () => {
  // Sixteen characters: the 5 is the seventeenth and the 6 finds no room. Two deletes then leave
  // fifteen.
  const field = mountField(VkVinField, { edit: true, value: 'LSVCB6C4XMN01234' })
  await field.get('.van-field').trigger('click')
  await press('5', '6')
  expect(valueOf(field)).toBe('LSVCB6C4XMN012345')
  await press('删除', '删除')
  expect(field.emitted('change')?.at(-1)).toEqual(['LSVCB6C4XMN0123'])
  field.unmount()
  // The keyboard has to be gone first, or its old keys would be counted for the read-only field.
  await keyboardGone()
  await mountField(VkVinField, { edit: false }).get('.van-field').trigger('click')
  expect(keys()).toHaveLength(0)
})

test('a field hears when another takes the keyboard', async () => {
  const afterPlateKeyboardClose = rs.fn()
  const plate = mountField(VkPlateField, { afterPlateKeyboardClose })
  const vin = mountField(VinInput)
  await plate.get('.number').trigger('click')
  await vin.get('.box').trigger('click')
  // The VIN field's opener finds a keyboard that isn't its own and cancels it before it shows the
  // new one.
  expect(afterPlateKeyboardClose).toHaveBeenCalledOnce()
  expect(plate.find('.typing').exists()).toBe(false)
  await press('L')
  expect([valueOf(plate), valueOf(vin)]).toEqual([undefined, 'L'])
})

test('a scanned VIN leads to its car models, whose choice the field brings back', async () => {
  androidHost({ scanVinCode: () => ({ data: 'LSV1' }) })
  const shown = ref(true)
  const heard: unknown[] = []
  const hear = (...payload: unknown[]) => heard.push(...payload)
  const field = () => h(VkVinField, { edit: true, onInput: hear, onCartypeselected: hear })
  const page = mount(
    defineComponent(() => () => h(KeepAlive, () => (shown.value ? h(field) : undefined))),
  )
  await page.get('.scan-icon').trigger('click')
  await flushPromises()
  expect(push).toHaveBeenCalledWith({ name: 'vin2carType', query: { v: 'LSV1' } })

  // `KeepAlive` only deactivates the field, as when the user goes on to the page of car models.
  // The choice is sent while the field is out of sight, and has to have reached its listeners once
  // it is back, the VIN before the model.
  shown.value = false
  await flushPromises()
  $share.emit(VIN_CARTYPE_SELECTED, { vin: 'LSV2', carType: { Tid: '9' } })
  shown.value = true
  await flushPromises()
  expect(heard).toEqual(['LSV2', { Tid: '9' }])
})

// `active` is the index of the marked box after the keys, -1 for none. A tap beyond the text lands
// on the first empty box: with ABC, box 10 becomes box 3. A key in a filled box replaces its
// character. Delete in an empty box only steps back, and the next one removes the C. Once the
// seventeenth box is filled no box is active, and the 3 changes nothing.
test.each<[value: string, box: number, typed: string[], vin: string, active: number]>([
  ['ABC', 10, ['X'], 'ABCX', 4],
  ['ABC', 1, ['Z'], 'AZC', 2],
  ['ABC', 3, ['删除'], 'ABC', 2],
  ['ABC', 3, ['删除', '删除'], 'AB', 1],
  ['ABC', 0, ['删除', '删除', '删除', '删除'], '', 0],
  ['ABCDEFGHJKLMNPRS1', 16, ['2', '3'], 'ABCDEFGHJKLMNPRS2', -1],
])('VIN boxes: %s, box %d, keys %j', async (value, box, typed, vin, active) => {
  const field = mountField(VinInput, { value })
  const boxes = field.findAll('.box')
  await boxes[box]!.trigger('click')
  await press(...typed)
  expect(valueOf(field)).toBe(vin)
  expect(boxes.findIndex((one) => one.classes('active'))).toBe(active)
  document.querySelector<HTMLElement>('.plate-keyboard .done')!.click()
  await flushPromises()
  expect(field.find('.active').exists()).toBe(false)
})
