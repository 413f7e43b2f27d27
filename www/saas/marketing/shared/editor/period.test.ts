/*
 * Picks a start in the mounted fields and checks what they emit: the start itself, and an end only
 * where the old one would come before it.
 */
import { expect, test } from '@rstest/core'
import { mount } from '@vue/test-utils'
import VkDatePicker from '@saas/components/pickers/VkDatePicker.vue'
import PeriodFields from './PeriodFields.vue'

// A start by date begins at midnight and a moved end closes the same day, so an end on that day
// stays. An empty end is left alone.
test.each([
  ['datetime', '2030-05-02 08:29:00', '2030-05-02 08:30:00', '2030-05-02 08:30:00'],
  ['datetime', '2030-05-02 08:31:00', undefined, '2030-05-02 08:30:00'],
  ['datetime', '', undefined, '2030-05-02 08:30:00'],
  ['date', '2030-05-01 23:59:59', '2030-05-02 23:59:59', '2030-05-02 00:00:00'],
  ['date', '2030-05-02 23:59:59', undefined, '2030-05-02 00:00:00'],
] as const)('%s: an end at "%s" moves to %s when the start is %s', (type, end, moved, start) => {
  // As in a form, which holds both.
  const listeners = { 'onUpdate:start': () => {}, 'onUpdate:end': () => {} }
  const fields = mount(PeriodFields, { props: { type, start: '', end, ...listeners } })
  // Months count from 0, so 4 is May.
  fields.findComponent(VkDatePicker).vm.$emit('confirm', new Date(2030, 4, 2, 8, 30))
  const { 'update:start': starts, 'update:end': ends } = fields.emitted()
  expect([starts, ends]).toEqual([[[start]], moved && [[moved]]])
})
