import { expect, test } from '@rstest/core'
import { mount } from '@vue/test-utils'
import PickerSheet from '@saas/components/pickers/PickerSheet.vue'
import OpeningHours from './OpeningHours.vue'

const hours = (first: number, last: number) => [first, last].map(String)

test.for([
  ['opening', '08:00', '18:00', '09:15', '09:15', hours(0, 18)],
  ['opening', '08:00', '10:20', '10:40', '10:20', hours(0, 10)],
  ['opening', null, null, '10:40', '10:40', hours(0, 23)],
  ['closing', '09:50', '18:00', '09:30', '09:50', hours(9, 23)],
  ['closing', '', '', '00:00', '00:00', hours(0, 23)],
] as const)(
  'a new %s time for %s to %s: %s becomes %s',
  ([which, opening, closing, chosen, time, offered]) => {
    const field = mount(OpeningHours, { props: { opening, closing } })
    const sheets = field.findAllComponents(PickerSheet)
    const { columns, choose } = sheets[which === 'opening' ? 0 : 1]!.props()
    const texts = (columns[0] as { text: string }[]).map(({ text }) => String(Number(text)))
    expect([texts[0], texts.at(-1)]).toEqual(offered)
    choose([], chosen.split(':'))
    expect(field.emitted(`update:${which}`)).toEqual([[time]])
  },
)
