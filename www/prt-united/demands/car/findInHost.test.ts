import { beforeEach, expect, test } from '@rstest/core'
import { createPinia, setActivePinia } from 'pinia'
import { enterHost } from '@mall/host/testHost'
import { useMallStore } from '@mall/store'
import { findInHost } from './findInHost'

beforeEach(() => void setActivePinia(createPinia()))

const model = { brand: 'B - 北辰', vehicle: 'S5', tid: '5' }
const arrival = { vin: 'V1', carNumber: '沪A1', vehicleType: model, recIdStr: '9' }

test.each([
  ['dravik', '5.30.9', 'photo', { ...model, vinCode: 'V1' }, { car: { vinCode: 'V1', tid: '5' } }],
  ['dravik', '5.31.0', 'photo', { vinCode: 'V1' }, { vin: { vinCode: 'V1' } }],
  ['dravik', '5.31.0', 'arrival', { vinCode: 'V1', tid: 5 }, { vin: { vinCode: 'V1', tid: 5 } }],
  ['dravik', '5.31.0', 'arrival', model, { car: { carBrand: '北辰', tid: '5' } }],
  ['dravik', '', 'photo', undefined, { car: {} }],
  [
    ...(['olvane', '1.7.8', 'arrival', arrival] as const),
    { vin: { vinCode: 'V1', tid: '5', arrivalRecordId: '9' } },
  ],
  ['olvane', '1.7.7', 'arrival', arrival, { car: { carNo: '沪A1', vinCode: 'V1', tid: '5' } }],
] as const)('%s %s: %s', async (host, appVersion, way, data, found) => {
  const answer = { success: true, data }
  enterHost(`${host}-ios`, { answers: { fetchCarInfo: answer, openOVReceptionList: answer } })
  useMallStore().appVersion = appVersion
  expect(await findInHost(way, host === 'olvane')).toMatchObject(found)
})

test('a user who gives up has found nothing', async () => {
  enterHost('dravik-ios', { answers: { fetchCarInfo: { success: false } } })
  expect(await findInHost('photo', false)).toBeUndefined()
})
