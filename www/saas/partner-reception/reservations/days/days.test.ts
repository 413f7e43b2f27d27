/*
 * Checks which family's reservations a shop of a given type gets to see, and how the day list
 * behaves across midnight.
 */
import { afterEach, expect, rs, test } from '@rstest/core'
import { openShop, requests } from '../../arrivals/testShop'
import { getUserReserveList } from '../api'
import { hasReserved, listOf } from '../families'
import { useDayListStore } from './store'

afterEach(() => void rs.useRealTimers())

test.each([
  [6, 'saas', true],
  [6, 'zelvo', true],
  [1, 'saas', true],
  [1, 'zelvo', false],
])('a shop of type %i sees reservations of the family %s: %s', async (type, family, isSeen) => {
  openShop(type, { 'user-reserve-list': { [`${family}ReserveList`]: [{ bizId: 1 }] } })
  expect(hasReserved(await getUserReserveList({ mobile: '13800138000' }))).toBe(isSeen)
  // A shop without the second list finds everything on `saas`, whatever the source.
  expect(listOf(family)).toBe(isSeen ? family : 'saas')
})

test('a list left open overnight shows the new day, but never mixes two', async () => {
  // Only `Date` is faked, so timers run on as usual. The second page is asked for on January 2 but
  // still for January 1; the refresh begins at page 1 and takes the new day.
  rs.useFakeTimers({ toFake: ['Date'], now: new Date(2027, 0, 1, 23) })
  openShop(6, { 'reserve-list': { results: [{ bizId: 1 }], total: '40' } })
  const store = useDayListStore('saas')
  await store.find()
  rs.setSystemTime(new Date(2027, 0, 2, 8))
  await store.next()
  await store.refresh()
  expect(requests().map(([, query]) => [query.reserveDate, query.currentIndex])).toEqual([
    ['2027-01-01', 1],
    ['2027-01-01', 2],
    ['2027-01-02', 1],
  ])
})
