/*
 * Opens the VIN page above the form for a new customer, with a server that holds each answer until
 * the test lets it through by its VIN. The tests thus decide in which order answers come in, type
 * through the input's own event, and read the choice from the mailbox where the page leaves it.
 */
import { expect, test } from '@rstest/core'
import { flushPromises } from '@vue/test-utils'
import { server } from '@shared/testServer'
import VinInput from '@saas/components/plates/VinInput.vue'
import { core } from '@saas/frame/core'
import { openPages } from '@saas/frame/router/testApp'
import { $share } from '@saas/frame/store/mailbox'
import { VIN_CARTYPE_SELECTED } from './vinChoice'
import VinScanResult from './VinScanResult.vue'

const [first, second] = ['LSVCB6C4XMN012345', 'LSVCB6C4XMN012346']

/** Opens the page for the first VIN; its answers wait until they are let through. */
async function openLookup() {
  const arrive: Record<string, (models: object[]) => void> = {}
  server.answer = () =>
    new Promise((resolve) => {
      // The newest request is read here, so the server has to record a request before it asks for
      // the answer.
      const vin = String((server.sent.at(-1)!.params as { vin: string }).vin)
      arrive[vin] = (recognitionVinItem) =>
        resolve({ body: { code: 10000, data: { recognitionVinItem } } })
    })
  const { router, view } = await openPages({ vin2carType: VinScanResult }, '/customer/add')
  Object.assign(core, { router })
  // Lower case and a line break, as a sloppy address may bring them: `arrive[first]` exists only
  // if the page tidies the VIN before it asks.
  await router.push({ name: 'vin2carType', query: { v: `${first.toLowerCase()}\n` } })
  await flushPromises()
  const type = async (vin: string) => {
    view.getComponent(VinInput).vm.$emit('update:value', vin)
    await flushPromises()
  }
  const models = () => view.findAll('.van-cell--clickable').map((row) => row.text())
  return { arrive, view, type, models, router }
}

test('a late answer to an earlier VIN is dropped; the chosen model goes back with its VIN', async () => {
  const { arrive, view, type, models, router } = await openLookup()
  await type(second)
  arrive[second]!([
    { brandType: '北辰', carName: 'S5' },
    { vehicleModel: '北辰 E3', code: 'B' },
  ])
  await flushPromises()
  // The earlier VIN is answered last; its model must not replace the two rows already shown.
  arrive[first]!([{ vehicleModel: '安驰', vin: first }])
  await flushPromises()
  expect(models()).toEqual(['北辰 S5', '北辰 E3'])

  await view.findAll('.van-cell--clickable')[1]!.trigger('click')
  await expect.poll(() => router.currentRoute.value.name).toBe('customerAdd')
  const { payload } = $share.read(VIN_CARTYPE_SELECTED)!
  // Neither model names a VIN, so the one in the payload has to be the VIN that was typed.
  expect(payload).toMatchObject({ vin: second, carType: { vehicleModel: '北辰 E3', code: 'B' } })
})

test('a VIN that nobody knows can be recorded alone, an unfinished one not', async () => {
  const { arrive, view, type } = await openLookup()
  arrive[first]!([])
  await flushPromises()
  expect(view.text()).toContain('暂无查询结果')
  // Sixteen characters, one short of a whole VIN: the former result must disappear.
  await type(first.slice(0, 16))
  expect(view.text()).not.toContain('暂无查询结果')
  await type(first)
  arrive[first]!([])
  await flushPromises()
  await view.get('.vk-button').trigger('click')
  expect($share.read(VIN_CARTYPE_SELECTED)!.payload).toEqual({ vin: first, carType: undefined })
})
