/*
 * Mounts the pages that add and edit a car above the page they were opened from, and saves through
 * them against a server that answers by URL. The tests look at three things: which changes were
 * posted and in what order, where the user lands afterwards, and what the address or the bus tells
 * the page that goes on with the car.
 */
import { beforeEach, expect, test } from '@rstest/core'
import { flushPromises } from '@vue/test-utils'
import { server } from '@shared/testServer'
import VkButton from '@saas/components/pages/VkButton.vue'
import VkPlateField from '@saas/components/plates/VkPlateField.vue'
import { Bus } from '@saas/frame/bus'
import { core } from '@saas/frame/core'
import { openPages } from '@saas/frame/router/testApp'
import { CAR_CHANGED } from './api'
import CarAdd from './CarAdd.vue'
import EditCustomerAndCar from './EditCustomerAndCar.vue'

const car = {
  id: 51,
  licensePlateFlag: '沪',
  licensePlateNumber: 'A8K326',
  tid: '9',
  vehicleType: 'B',
  vehicleModel: '北辰 S5',
}
const customer = { id: 5, name: '张先生', phoneNumber: '13800006621', vehicleVos: [car] }

// The test's browser has no layout.
Element.prototype.scrollIntoView = () => {}

/**
 * Part of a URL whose requests are answered with status 500; empty lets all succeed. It is read at
 * each request, so a test can switch it between two saves.
 */
let failing = ''

beforeEach(() => {
  server.sent = []
  failing = ''
  server.answer = (url) => {
    if (failing && url.includes(failing)) return { status: 500 }
    const added = { vehicleReq: { id: 52 } }
    const data = url.includes('/customer/detail') ? customer : url.includes('/add') ? added : null
    return { body: { code: 10000, data } }
  }
})

/**
 * Posts only, in the order sent, and cut down to what follows "/mini/", such as "vehicle/edit".
 */
const changes = () =>
  server.sent.filter(({ method }) => method === 'post').map(({ url }) => url.split('/mini/')[1])

/**
 * `from` is opened first so that it lies below the page under test, which returns there after
 * saving.
 */
async function openFrom(from: string, to: Parameters<typeof core.router.push>[0]) {
  const pages = { carAdd: CarAdd, editCustomerAndCar: EditCustomerAndCar }
  const { router, view, go } = await openPages(pages, from)
  Object.assign(core, { router })
  await router.push(to)
  await flushPromises()
  const save = async () => {
    view.getComponent(VkButton).vm.$emit('click', new MouseEvent('click'))
    await flushPromises()
  }
  const typePlate = async (provice: string, number: string) => {
    const field = view.getComponent(VkPlateField)
    // The field tells the whole plate and its two parts, since the record keeps them apart.
    field.vm.$emit('input', provice + number, { provice, number })
    await flushPromises()
  }
  return { router, view, go, save, typePlate }
}

const editor = (vehicleId: number) => ({
  name: 'editCustomerAndCar' as const,
  params: { customerId: 5, vehicleId },
})

test('the search by plate hears of a car under its new plate once it is saved', async () => {
  const corrected: unknown[] = []
  Bus.on(CAR_CHANGED, (tid) => corrected.push(tid))
  const { router, save, typePlate } = await openFrom('/order/choose/car', editor(51))
  await typePlate('浙', 'A8K326')
  // The customer is saved but the car is not: the page has to stay, and nobody may hear of a
  // correction yet.
  failing = '/vehicle/edit'
  await save()
  expect(changes()).toEqual(['customer/edit', 'vehicle/edit'])
  expect([router.currentRoute.value.name, corrected]).toEqual(['editCustomerAndCar', []])

  failing = ''
  await save()
  await expect.poll(() => router.currentRoute.value.name).toBe('orderChooseCar')
  // All are texts, ids too, because they are read back from the address.
  const query = { provice: '浙', number: 'A8K326', customerId: '5', vehicleId: '51' }
  expect(router.currentRoute.value.query).toEqual(query)
  // Told once, although it took two attempts, with the `tid` of the car's model.
  expect(corrected).toEqual(['9'])
})

test('what was corrected stays while the VIN is looked up', async () => {
  const { router, view, go } = await openFrom('/order/choose/car', editor(51))
  const name = () => view.get<HTMLTextAreaElement>('textarea[name=name]')
  await name().setValue('张大先生')
  await router.push({ name: 'vin2carType' })
  await go(-1)
  expect(name().element.value).toBe('张大先生')
})

test('without the car, which is another’s by now, the customer can still be corrected', async () => {
  // The customer's only car is 51, so 99 is not found among theirs.
  const { router, view, save } = await openFrom('/order/choose/car', editor(99))
  expect(view.text()).toContain('该车辆已不在客户名下')
  await save()
  expect(changes()).toEqual(['customer/edit'])
  await expect.poll(() => router.currentRoute.value.name).toBe('orderChooseCar')
})

test('a car that is added at reception is the one that reception goes on with', async () => {
  const { router, save, typePlate } = await openFrom('/allWelcome/13800006621', {
    name: 'carAdd',
    params: { customerId: 5 },
  })
  // Six characters, one too few for a plate: nothing is posted. One more digit makes it valid.
  await typePlate('沪', 'B5T90')
  await save()
  expect(changes()).toEqual([])
  await typePlate('沪', 'B5T901')
  await save()
  await expect.poll(() => router.currentRoute.value.name).toBe('allWelcome')
  expect(router.currentRoute.value.query).toEqual({ plateNumber: '沪B5T901' })
})
