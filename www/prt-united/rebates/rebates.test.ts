/*
 * Checks the pure rules of the activity pages: how tiers are drawn and which one is current, how
 * counts are worded, and which app versions get the coupon page. The tables call the functions
 * directly; just the coupon test needs a simulated host, whose recorded calls it reads.
 */
import { afterEach, expect, rs, test } from '@rstest/core'
import { enterHost } from '@mall/host/testHost'
import { inUnit, unitWord } from './countTexts'
import { openCoupons } from './openCoupons'
import { currentTier, tierLooks } from './tiers/tierLooks'

rs.spyOn(console, 'log').mockImplementation(() => {})
afterEach(() => void rs.restoreAllMocks())

/** "110": the first two of three tiers are reached. */
const tiersOf = (reached: string) => [...reached].map((digit) => ({ achieved: digit === '1' }))

// Status 1 with "110": both reached tiers are passed, as neither is the last, the line to the
// third fades, and index 2 is the next to reach. Status 5 is unknown, so nothing is drawn, yet
// `currentTier` still gives the highest reached, 1.
test.each([
  [0, '000', 'plain plain plain', 'pale pale', 0],
  [1, '110', 'passed passed plain', 'red fading', 2],
  [1, '111', 'passed passed current', 'red red', 2],
  [2, '100', 'current missed missed', 'red pale', 0],
  [3, '110', 'passed current plain', 'red pale', 1],
  [4, '000', 'missed missed missed', 'pale pale', 0],
  [4, '110', 'passed current missed', 'red red', 1],
  [5, '110', '', '', 1],
] as const)('tiers at status %i, reached %s', (status, reached, dots, lines, current) => {
  const tiers = tiersOf(reached)
  const looks = tierLooks(tiers, status, { marksOnlyLast: true })
  expect(looks.map(({ dot }) => dot).join(' ')).toBe(dots)
  // The first tier's line is left out: no tier precedes it, so it is pale at statuses 0 to 4.
  expect(
    looks
      .slice(1)
      .map(({ line }) => line)
      .join(' '),
  ).toBe(lines)
  expect(currentTier(tiers, status)).toBe(current)
})

test('a card marks the highest tier that is reached, also while the activity runs', () => {
  expect(tierLooks(tiersOf('110'), 1).map(({ dot }) => dot)).toEqual(['passed', 'current', 'plain'])
})

test.each([
  [undefined, 0, '数量 0件'],
  ['300', 1, '金额 ¥300'],
  [12.5, 2, '容量 12.5升'],
  [7, undefined, '容量 7'],
])('%s in unit %s', (value, unit, text) => {
  expect(`${unitWord(unit)} ${inUnit(value, unit)}`).toBe(text)
})

// Version parts compare as numbers, so 6.9 is older than 6.15; 6.15 itself still gets the toast
// and no native call.
test.each([
  ['6.15.2', true],
  ['6.9', false],
  ['6.15 Safari', false],
])('the Partora app %s has a page of coupons: %s', (version, hasPage) => {
  enterHost('prt-ios')
  rs.spyOn(navigator, 'userAgent', 'get').mockReturnValue(`iPhone PRT/iOS-${version}`)
  openCoupons()
  expect(window.hostCalls.map(({ params }) => params)).toEqual(
    hasPage ? [{ url: 'prt://coupon' }] : [],
  )
})
