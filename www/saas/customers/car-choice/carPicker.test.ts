/*
 * Checks how the plate search turns typed or preset plates into a chosen car. The server keeps
 * every answer back until the test releases it through `arrive`, so a test decides in which order
 * searches are answered. Results are read from the rows on screen and from the `change` and
 * `input` events.
 */
import { beforeEach, expect, test } from '@rstest/core'
import { flushPromises, mount } from '@vue/test-utils'
import { server } from '@shared/testServer'
import CarPicker from './CarPicker.vue'

const [zhang, li] = [
  { customerId: '501', customName: '张先生', phoneNumber: '13800006621' },
  { customerId: '502', customName: '李女士', phoneNumber: '13700002468' },
]
const car = (id: string, number: string, customList: object[]) => ({
  id,
  customList,
  licensePlateFlag: '沪',
  licensePlateNumber: number,
})
/**
 * The first car has two owners and the second has none, which makes three rows when both are
 * found: one for each owner and one for the car alone.
 */
const cars = [car('1', 'A8K326', [zhang, li]), car('2', 'A8K399', [])]

/** The answers to come, by the plate that they are for. */
let arrive: Record<string, () => void>

beforeEach(() => {
  server.sent = []
  arrive = {}
  server.answer = (url) => {
    // The request being answered is the last one recorded; its search text filters the cars by
    // prefix and becomes the key in `arrive`.
    const { search } = JSON.parse(server.sent.at(-1)!.data) as { search: string }
    const list = cars.filter((one) => `沪${one.licensePlateNumber}`.startsWith(search))
    expect(url).toContain('searchByNumber')
    return new Promise((resolve) => {
      arrive[search] = () => resolve({ body: { code: 10000, data: { list, total: list.length } } })
    })
  }
})

const searches = () => server.sent.map(({ data }) => JSON.parse(data) as object)

async function openPicker(value = {}) {
  const picker = mount(CarPicker, { props: { value }, attachTo: document.body })
  await flushPromises()
  return picker
}

async function type(picker: Awaited<ReturnType<typeof openPicker>>, plate: string) {
  picker.getComponent({ name: 'VkPlateField' }).vm.$emit('input', plate)
  await flushPromises()
}

test('a preset plate with its owner is chosen without a tap', async () => {
  // The preset id is a number while the owners carry strings, and the second owner still has to be
  // matched.
  const picker = await openPicker({ provice: '沪', number: 'A8K326', customerId: 502 })
  expect(searches()).toMatchObject([{ search: '沪A8K326', pageNum: 0, pageSize: 20 }])
  arrive['沪A8K326']!()
  await flushPromises()
  expect(picker.emitted('change')).toMatchObject([[{ id: '1#502', customerInfo: li }]])
})

test('what is typed during a search is searched for; a car has a row for each owner', async () => {
  const picker = await openPicker()
  await picker.get('.number').trigger('click')
  await type(picker, '沪A8K3')
  await type(picker, '沪A8K39')
  // The newer search is answered first. The older answer, which would bring both cars, must not
  // replace its single row.
  arrive['沪A8K39']!()
  await flushPromises()
  arrive['沪A8K3']!()
  await flushPromises()
  const rows = () => picker.findAll('.results .van-cell').map((row) => row.text())
  expect(rows()).toEqual(['沪A8K399'])

  await type(picker, '沪A8K3')
  arrive['沪A8K3']!()
  await flushPromises()
  expect(rows()).toHaveLength(3)
  // The third row is the car without owners, so its id has no customer part and its `customerInfo`
  // is empty.
  await picker.findAll('.results .van-cell')[2]!.trigger('click')
  expect(picker.emitted('change')).toMatchObject([[{ id: '2', customerInfo: {} }]])
  expect(picker.find('.results').exists()).toBe(false)
})

test('left without a choice, the picker shows the plate of the chosen car again', async () => {
  const picker = await openPicker({ provice: '沪', number: 'A8K326', customerId: 501 })
  await picker.get('.number').trigger('click')
  await type(picker, '沪A8')
  await picker.get('.backdrop').trigger('click')
  // Closing by the backdrop puts the whole plate back in place of the half-typed 沪A8.
  expect(picker.emitted('input')!.at(-1)).toEqual(['沪A8K326'])
})
