/*
 * Checks the rules of the draft without a page: which hour is the first on offer, when a chosen
 * one has become too soon, and how recipients turn into a request and into names. The times run on
 * a faked clock.
 */
import { afterEach, expect, rs, test } from '@rstest/core'
import { campaignOf, earliestHour, isTooSoon, namesOf } from './draft'

// Otherwise the faked clock would stay for the tests that follow.
afterEach(() => void rs.useRealTimers())

test.each([
  ['10:00:00', '12:00:00', false],
  // Chosen in time, confirmed too late.
  ['10:00:30', '13:00:00', true],
  ['10:01:00', '13:00:00', true],
  ['22:30:00', '01:00:00', true],
])('at %s the first hour is %s', (now, first, isNoonTooSoon) => {
  // The time has no zone, so it is local, as is the text that `toTimeString` gives.
  rs.useFakeTimers({ now: new Date(`2027-01-01T${now}`) })
  expect(earliestHour().toTimeString()).toContain(first)
  expect(isTooSoon('2027-01-01 12:00:00')).toBe(isNoonTooSoon)
})

const content = { id: 8, title: '洗车立减', link: '', message: '', messagesLeft: 9 }
const groups = [3, 7].map((id) => ({ id, groupName: `客群${id}` }))
/**
 * One with a name, one with only a phone number and one with neither, for each step of the
 * fallback in `namesOf`.
 */
const people = [{ id: 5, name: '张先生' }, { id: 6, phoneNumber: '139' }, { id: 9 }]

test('a message goes to groups or to single customers', () => {
  const sendTime = '2027-01-01 12:00:00'
  const common = { couponOrActiveId: 8, marketingMethod: 0, messageFlag: true, sendTime }
  const toGroups = { kind: 'group', count: 9, list: groups } as const
  const toPeople = { kind: 'person', count: 3, list: people } as const
  expect(campaignOf({ recipients: { ...toGroups, list: groups }, sendTime }, 0, content)).toEqual({
    ...common,
    customerGroupIds: '3,7',
  })
  expect(campaignOf({ recipients: toPeople, sendTime }, 0, content)).toEqual({
    ...common,
    customerIds: '5,6,9',
  })
  expect([namesOf(toGroups), namesOf(toPeople)]).toEqual(['客群3,客群7', '张先生,139,-'])
})
