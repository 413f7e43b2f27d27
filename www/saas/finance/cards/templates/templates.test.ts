import { expect, test } from '@rstest/core'
import { mount } from '@vue/test-utils'
import type { CardLine } from '../cardLines'
import { type CardTemplate, FOREVER, MONTHS } from './api'
import { type TemplateDraft, totalsOf } from './draft'
import TemplateValidity from './TemplateValidity.vue'

const line = { serviceItemName: '', serviceShowName: '' }
const service: CardLine = {
  ...line,
  type: 1,
  measuredQuantity: 3,
  price: 80,
  originalPrice: 120,
  cardPrice: 100,
}
const goods: CardLine = { ...line, type: 2, measuredQuantity: 2, price: 50, cardPrice: 45 }
const template = { rechargeAmount: 200, presentAmount: 50, services: [service], goods: [goods] }

test.each([
  ['all of it', {}, 710, 590],
  ['exact', { rechargeAmount: 0.1, presentAmount: 0.2, services: [], goods: [] }, 0.3, 0.1],
  ['what is still to be typed', { services: [{ ...service, cardPrice: '' as const }] }, 710, 290],
  ['figures as texts', { rechargeAmount: '200' as never }, 710, 590],
])('the totals of a template: %s', (_, more, faceAmount, actualAmount) => {
  const draft = { ...template, ...more } as TemplateDraft
  expect(totalsOf(draft)).toEqual({ faceAmount, actualAmount })
})

test('a stored template without months stays valid forever until a number is typed', async () => {
  const stored: Partial<CardTemplate> = { expiryType: MONTHS, expiryPeriod: 0, forever: true }
  const draft = { ...template, ...stored } as TemplateDraft
  const block = mount(TemplateValidity, { props: { modelValue: draft, edit: true } })
  const months = block.get('input')
  expect(months.attributes('placeholder')).toBe('永久有效')
  await months.trigger('focus')
  await months.trigger('blur')
  expect(draft).toMatchObject(stored)
  await months.setValue('12')
  expect(draft).toMatchObject({ expiryPeriod: 12, forever: false })

  await block.findAll('.van-tab')[0]!.trigger('click')
  expect(draft).toMatchObject({ expiryType: FOREVER, expiryPeriod: '', forever: true })
})
