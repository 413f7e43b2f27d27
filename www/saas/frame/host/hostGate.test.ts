import { afterEach, expect, rs, test } from '@rstest/core'
import { setUserAgent } from './fakeHost'
import { hostHas, hostTooOldFor } from './hostGate'

afterEach(() => {
  rs.restoreAllMocks()
})

const gates = () => [
  hostHas('hostUserSignIn'),
  hostTooOldFor('photo'),
  hostTooOldFor('academy'),
  hostTooOldFor('afterSales'),
]

test.for([
  ['a browser', '', [false, false, false, false]],
  ['an unreadable version', 'PRT/ANDROID', [false, false, false, true]],
  ['3.79', 'PRT/IOS-3.79', [false, true, true, true]],
  ['3.9', 'PRT/IOS-3.9', [false, true, true, true]],
  ['3.98', 'PRT/IOS-3.98', [true, false, true, true]],
  ['4.2', 'PRT/IOS-4.2', [true, false, true, true]],
  ['4.2.1', 'PRT/IOS-4.2.1', [true, false, false, true]],
  ['4.5', 'PRT/ANDROID-4.5', [true, false, false, false]],
  ['4.10', 'PRT/ANDROID-4.10', [true, false, false, false]],
  ['10.0', 'PRT/ANDROID-10.0', [true, false, false, false]],
] as const)('gates in %s', ([, marker, expected]) => {
  setUserAgent(marker)
  expect(gates()).toEqual(expected)
})
