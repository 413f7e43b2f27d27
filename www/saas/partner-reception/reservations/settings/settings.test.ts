/*
 * Takes a time configuration from a faked answer through `getTimeConfig`, the edits of `places.ts`
 * and `saveTimeConfig`, and looks at the body that is sent last.
 */
import { expect, test } from '@rstest/core'
import { openShop, requests } from '../../arrivals/testShop'
import { getTimeConfig, saveTimeConfig } from './api'
import { addDate, removeDate } from './places'

const slot = (reserveCount: unknown) => ({ startTime: '08:00', endTime: '09:00', reserveCount })

test('dates that lost their places go along, unless they got new ones', async () => {
  // The answer mixes numbers as text, nulls and missing lists, all of which reading has to make
  // whole.
  openShop(6, {
    'reserve-time-config': {
      weekConfigList: [
        { weekDay: '1', timeIntervalList: [{ ...slot('3'), id: 7 }] },
        { weekDay: '2', timeIntervalList: [slot(null)] },
        { weekDay: '3', timeIntervalList: null },
      ],
      dateConfigList: [{ yearDay: '2027-01-04' }, { yearDay: '2027-01-05' }],
    },
  })
  const config = await getTimeConfig('CarWash')
  // Both dates are listed as deleted at first; adding the 5th again takes it off, so only the 4th
  // is left.
  removeDate(config, '2027-01-04')
  removeDate(config, '2027-01-05')
  addDate(config, '2027-01-05')
  await saveTimeConfig('CarWash', config)

  const [, body] = requests().pop()!
  // Dates are sent before weekdays, so the one remaining date comes first.
  const [date, ...weekdays] = body.timeDayConfigList
  expect(body).toMatchObject({ reserveType: 'CarWash', deleteDateList: ['2027-01-04'] })
  expect(date).toMatchObject({ configType: 1, yearDay: '2027-01-05' })
  expect(date.timeIntervalList).toHaveLength(16)
  expect(date.timeIntervalList.at(-1)).toEqual({
    startTime: '23:00',
    endTime: '24:00',
    reserveCount: 0,
  })
  // The text "3" has become a number, null places 0 and a null list an empty one; the slot's `id`
  // isn't sent back.
  expect(weekdays).toEqual([
    { configType: 0, weekDay: 1, timeIntervalList: [slot(3)] },
    { configType: 0, weekDay: 2, timeIntervalList: [slot(0)] },
    { configType: 0, weekDay: 3, timeIntervalList: [] },
  ])
})

test('a type without settings has no places yet', async () => {
  openShop(6)
  expect(await getTimeConfig('CarWash')).toEqual({
    weekConfigList: [],
    dateConfigList: [],
    deleteDateList: [],
  })
})
