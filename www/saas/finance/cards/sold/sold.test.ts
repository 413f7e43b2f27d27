/*
 * Checks the rules for sold cards: which buttons a card's state allows, what a sale takes over
 * from its template, the usual price, and what is sent when a card is saved. Most cases call the
 * functions directly; the last one mounts the customer form in a test app to validate it.
 */
import { h, ref } from 'vue'
import { expect, test } from '@rstest/core'
import dayjs from 'dayjs'
import { Form, type FormInstance } from 'vant'
import { server } from '@shared/testServer'
import { isFilledIn } from '@saas/components/fields/isFilledIn'
import BaseForm from '@saas/customers/customer/BaseForm.vue'
import { openPages } from '@saas/frame/router/testApp'
import type { MemberCard } from '../api'
import type { CardLine } from '../cardLines'
import type { CardTemplate } from '../templates/api'
import { saveCard } from './api'
import { listPriceOf, newSale, ofTemplate } from './sale'
import { soldCardActions } from './states'

// Payment decides which button can appear. An unpaid card can still be paid for when it is used
// up, but an expired one offers nothing either way.
test.each<[MemberCard['paymentStatus'], MemberCard['cardStatusCode'], string[]]>([
  ['PAYMENT_NOT', 'ACTIVATED', ['收银']],
  ['PAYMENT_NOT', 'FINISHED', ['收银']],
  ['PAYMENT_NOT', 'EXPIRED', []],
  ['PAYMENT_OK', 'ACTIVATED', ['快速核销']],
  ['PAYMENT_OK', 'FINISHED', []],
  ['PAYMENT_OK', 'EXPIRED', []],
])('what can be done with a card: %s, %s', (paymentStatus, cardStatusCode, words) => {
  const { buttons } = soldCardActions({ id: 1, paymentStatus, cardStatusCode })
  expect(buttons.map(({ text }) => text)).toEqual(words)
})

const today = dayjs().format('YYYY-MM-DD')

// ofTemplate moves the end to the last second of its day before comparing it with now. A template
// ending today at 00:00:00 is therefore still valid, while one from 2020 loses its date.
test.each([
  ['its last day is today', { expiryDate: `${today} 00:00:00` }, `${today} 23:59:59`, false],
  ['it has ended', { expiryDate: '2020-01-01 23:59:59' }, null, false],
  ['no end', {}, null, false],
  ['forever', { forever: true }, null, true],
])('how long a card of a template is valid: %s', (_, template, expiryDate, forever) => {
  expect(ofTemplate(template as CardTemplate)).toMatchObject({ expiryDate, forever })
})

// The template's own bonus is taken out and the sale's put in: 1000 - 50 + 80 = 1030, and 1000 -
// 50 + 0 = 950.
test.each([
  [80, 1030],
  [0, 950],
])('with a bonus of %i the usual price of a card is %i', (presentAmount, price) => {
  const sale = { ...newSale(), originFaceAmount: 1000, originPresentAmount: 50, presentAmount }
  expect(listPriceOf(sale)).toBe(price)
})

test('what is added to a sold card has no price on it', async () => {
  const line = { type: 1, serviceItemName: '精洗', cardPrice: 102 } as CardLine
  // The line with id 7 was on the card already and keeps its 102; the same line without an id
  // counts as added.
  const cardServiceItem = [{ ...line, id: 7 }, line]
  await saveCard({ id: 1, forever: true, cardServiceItem, cardGoodsItem: [] })
  const sent = JSON.parse(server.sent[0]!.data) as { cardServiceItem: CardLine[] }
  expect(sent.cardServiceItem.map(({ cardPrice }) => cardPrice)).toEqual([102, undefined])
})

test('a customer who has given neither name nor phone can buy a card', async () => {
  const page = ref<FormInstance>()
  // The model holds just the customer's id, so a rule that required name or phone would make the
  // check fail.
  const fields = () => h(BaseForm, { modelValue: { customerId: 7 } })
  await openPages({ home: () => h(Form, { ref: page }, fields) })
  expect(await isFilledIn(page.value!)).toBe(true)
})
