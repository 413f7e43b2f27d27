/*
 * Takes a record through the calls a form makes, first `rememberStoredClass`, then `setCarType`
 * for each chosen model, and checks which class the car ends up with and whether it may still be
 * changed.
 */
import { reactive } from 'vue'
import { expect, test } from '@rstest/core'
import { newCar, type Vehicle } from './api'
import { isClassFixed, rememberStoredClass, setCarType } from './carModel'

const fromCatalogue = { Brand: 'B - 北辰', BrandType: '北辰', CarName: 'S5', VehicleId: 'VE-S5' }
const byVin = { BrandType: '北辰', CarName: 'S5', SalesName: '豪华型', Tid: '9', code: 'C' }

const stored = (vehicleType?: string): Vehicle => ({ id: 1, vehicleModel: '北辰 S5', vehicleType })

// For example, `byVin` sets class C and fixes it; `fromCatalogue` after it has no code, so C stays
// but can be changed again.
test.each([
  ['a new car', newCar(), [], 'A', false],
  ['a model from the catalogue brings no class', newCar(), [fromCatalogue], 'A', false],
  ['one found by its VIN does', newCar(), [byVin], 'C', true],
  ['but not for the next model', newCar(), [byVin, fromCatalogue], 'C', false],
  ['a stored car may change it with its model', stored('D'), [fromCatalogue], 'D', false],
  ['one without a class can be given one', stored(), [fromCatalogue], undefined, false],
  ['a picker that was left changes nothing', stored('D'), [undefined], 'D', true],
])('the class of a car goes with its model: %s', (_, record, models, vehicleType, isFixed) => {
  // The class is remembered by object, not by id, so the same record has to go through all calls.
  const car = reactive(record)
  rememberStoredClass(car)
  for (const model of models) setCarType(car, model)
  expect([car.vehicleType, isClassFixed(car)]).toEqual([vehicleType, isFixed])
})

test('a chosen model replaces all of the former one', () => {
  const car = { ...newCar(), tid: '1', nian: '2019' }
  setCarType(car, fromCatalogue)
  expect(car).toMatchObject({ vehicleModel: '北辰 S5 ', productId: 'VE-S5', brand: 'B - 北辰' })
  // Fields that the model lacks are assigned as undefined, which clears the old values.
  expect([car.tid, car.nian]).toEqual([undefined, undefined])
})
