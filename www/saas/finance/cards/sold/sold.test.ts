import { expect, test } from '@rstest/core'
import dayjs from 'dayjs'
import type { MemberCard } from '../api'
import type { CardTemplate } from '../templates/api'
import { listPriceOf, newSale, ofTemplate } from './sale'
import { soldCardActions } from './states'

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

test.each([
  ['its last day is today', { expiryDate: `${today} 00:00:00` }, `${today} 23:59:59`, 0],
  ['it has ended', { expiryDate: '2020-01-01 23:59:59' }, null, 0],
  ['no end', {}, null, 0],
  ['forever', { forever: true }, null, 1],
])('how long a card of a template is valid: %s', (_, template, expiryDate, isForever) => {
  expect(ofTemplate(template as CardTemplate)).toMatchObject({ expiryDate, isForever })
})

test.each([
  [80, 1030],
  [0, 950],
])('with a bonus of %i the usual price of a card is %i', (presentAmount, price) => {
  const sale = { ...newSale(), originFaceAmount: 1000, originPresentAmount: 50, presentAmount }
  expect(listPriceOf(sale)).toBe(price)
})
