import { expect, rs, test } from '@rstest/core'
import { type CarSelectStep, chooseCar, setCarPicker } from './carPicker'

/** A picker whose user takes the first row of every list and leaves after `picks` of them. */
function pickerWith(catalogue: Record<string, unknown>[][], picks = Infinity) {
  const close = rs.fn()
  const stepAfter = (value: CarSelectStep['value']): CarSelectStep => ({
    level: (value.length === 5 ? 'end' : value.length) as CarSelectStep['level'],
    value,
    next: async ([list]) =>
      value.length < picks ? stepAfter([...value, list![0]!]) : { level: 'end', value },
  })
  setCarPicker(async () => ({
    open: async () => stepAfter([]),
    close,
    async onSelect({ level, value, next }) {
      const list = catalogue[level as number] ?? []
      return list.length ? next?.([list]) : { level: 'end', value, isSelectEnd: true }
    },
  }))
  return close
}

const levels = [{ Brand: 'A 奥迪' }, { CarName: 'A4' }, { PaiLiang: '2.0T' }, { Nian: '2020' }]
const catalogue = [...levels, { Tid: '9' }].map((record, level) => [{ ...record, name: level }])

test('a car model is what its five levels say together', async () => {
  pickerWith(catalogue)
  const whole = Object.assign({}, ...levels, { Tid: '9', name: 4 })
  await expect(chooseCar()).resolves.toEqual(whole)
})

test('a level without records ends the choice; leaving the picker chooses nothing', async () => {
  const close = pickerWith(catalogue.slice(0, 3))
  const { Nian: _, ...known } = Object.assign({}, ...levels, { name: 2 })
  await expect(chooseCar()).resolves.toEqual(known)
  expect(close).toHaveBeenCalledOnce()
  pickerWith(catalogue, 1)
  await expect(chooseCar()).resolves.toBeUndefined()
})
