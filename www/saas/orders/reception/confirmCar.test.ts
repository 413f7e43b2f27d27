/*
 * Opens the page with a fitment in the route's params, taps 开工单 and follows where that leads. Each
 * row checks three results together: the page reached, the customer and car in its query, and
 * whether the fitment lies in the shared mailbox. The fitment may be left there only when the work
 * order form is next to pick it up.
 */
import { beforeEach, expect, test } from '@rstest/core'
import { flushPromises } from '@vue/test-utils'
import { server } from '@shared/testServer'
import { core } from '@saas/frame/core'
import { openPages } from '@saas/frame/router/testApp'
import { $share } from '@saas/frame/store/mailbox'
import { type Fitment, FITMENT_CHOSEN } from '../fitment/maintenance/chosen'
import ConfirmCar from './ConfirmCar.vue'

const car = {
  id: '5101',
  customerId: '501',
  licensePlateFlag: '沪',
  licensePlateNumber: 'A8K326',
  brandType: '北辰',
  carName: 'S5',
  vehicleType: 'B',
  tid: '7',
}
const owner = { customerId: '501', customName: '张先生' }

beforeEach(() => {
  server.answer = (url) => {
    const list = [{ ...car, customList: [owner] }]
    const data = url.includes('searchByNumber')
      ? { list, total: 1 }
      : url.includes('detailInfo') && car
    return { body: { code: 10000, data: data || [] } }
  }
})

async function tap(text: string, within: Element) {
  // Of the question before, which is still on its way out, the buttons come first.
  const buttons = [...within.querySelectorAll('button')].reverse()
  // The text has to match exactly once trimmed; if there is no such button, the click throws and
  // the case ends here.
  buttons.find((button) => button.textContent!.trim() === text)!.click()
  await flushPromises()
}

// The car's tid is '7', so a fitted '8' brings up the question. 否 takes the fitment into the
// order, 是 leads to the maintenance list without it. With no carId, the page stays open for a car
// to be chosen.
test.each([
  ['the fitted car itself', { tid: '7', carId: '5101' }, undefined, 'orderWorkAdd'],
  ['another model, all the same', { tid: '8', carId: '5101' }, '否', 'orderWorkAdd'],
  ['another model, to be fitted', { tid: '8', carId: '5101' }, '是', 'maintenanceList'],
  ['a fitted model without a car', { tid: '7' }, undefined, 'orderChooseCar'],
])('a work order for %s', async (_, fitted, answer, page) => {
  const { router, view } = await openPages({ orderChooseCar: ConfirmCar })
  // Order code navigates through core.router, so it has to be the very router whose route is read
  // below.
  Object.assign(core, { router })
  const fitment: Fitment = { services: [], goods: [] }
  await router.push({ name: 'orderChooseCar', params: { fitted, fitment } })
  await flushPromises()
  expect($share.read(FITMENT_CHOSEN)).toBeUndefined()
  await tap('开工单', view.element.parentElement!)
  if (answer) await tap(answer, document.body)
  const { currentRoute } = router
  // The question leaves the history first.
  await expect.poll(() => currentRoute.value.name).toBe(page)
  const query = 'carId' in fitted ? { customerId: '501', vehicleId: '5101' } : {}
  expect(currentRoute.value.query).toMatchObject(query)
  // Any later order would take it.
  expect($share.read(FITMENT_CHOSEN)?.payload).toEqual(
    page === 'orderWorkAdd' ? fitment : undefined,
  )
})
