/*
 * Checks which state `slotState` gives a slot, above all where the grace period crosses midnight
 * and where several states would fit.
 */
import { expect, test } from '@rstest/core'
import { slotState } from './slots'

/**
 * Months count from 0, so this is 5 January, 00:10. A slot of 23:51 the day before lasts until
 * 00:11 and is still free; one of 23:49 ended at 00:09.
 */
const now = new Date(2027, 0, 5, 0, 10)

test.each([
  ['no places', '2027-01-05', { startTime: '08:00', totalCount: 0, reservedCount: 0 }, 'busy'],
  ['begun 19 minutes ago', '2027-01-04', { startTime: '23:51', totalCount: 1 }, 'free'],
  ['begun 21 minutes ago', '2027-01-04', { startTime: '23:49', totalCount: 1 }, 'over'],
  ['over, and full', '2027-01-04', { startTime: '08:00', totalCount: 1, reservedCount: 1 }, 'over'],
  ['later on a day just begun', '2027-01-05', { startTime: '08:00', totalCount: 1 }, 'free'],
  ['full', '2027-01-05', { startTime: '08:00', totalCount: 3, reservedCount: 3 }, 'full'],
  [
    'fewer places than before',
    '2027-01-05',
    { startTime: '08:00', totalCount: 3, reservedCount: 5 },
    'full',
  ],
  [
    'told what is left',
    '2027-01-05',
    { startTime: '08:00', totalCount: 3, remainCount: 0 },
    'full',
  ],
])('%s', (_, day, slot, state) => {
  expect(slotState(slot, day, now)).toBe(state)
})
