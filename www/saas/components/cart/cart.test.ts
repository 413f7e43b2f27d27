import { afterEach, expect, test } from '@rstest/core'
import { enableAutoUnmount, flushPromises, mount } from '@vue/test-utils'
import { delay } from '@saas/frame/utils/commonUtils'
import { totalsOf } from './selectionCart'
import VkCart from './VkCart.vue'

const service = { id: 1, name: '精洗', price: 800 }
const goods = { id: 2, name: '机油', price: 1250, count: 2, stepper: true, discount: 5 }
const groups = [
  { title: '服务项目', items: [service] },
  { title: '商品', items: [goods] },
]

enableAutoUnmount(afterEach)

test.each([
  [{}, { count: 1, amount: 800 }],
  [{ count: 0 }, { count: 0, amount: 0 }],
  [{ count: 3 }, { count: 3, amount: 2400 }],
  [{ price: null }, { count: 1, amount: 0 }],
])('a line with %j counts', (more, totals) => {
  expect(totalsOf([{ title: '服务项目', items: [{ ...service, ...more }] }])).toEqual(totals)
})

test('the cart hands back what becomes of its lines', async () => {
  const cart = mount(VkCart, { props: { value: groups } })
  expect(cart.text()).toBe('3 合计 ¥33.00确定')
  await cart.get('.cart').trigger('click')
  for (const button of ['.van-stepper__plus', '.remove', '.clear']) {
    document.querySelector<HTMLElement>(button)!.click()
    await delay(10)
  }
  const [services, oils] = groups as [(typeof groups)[0], (typeof groups)[0]]
  expect(cart.emitted('update:value')).toEqual([
    [[services, { ...oils, items: [{ ...goods, count: 3 }] }]],
    [[{ ...services, items: [] }, oils]],
    [
      [
        { ...services, items: [] },
        { ...oils, items: [] },
      ],
    ],
  ])
  await cart.setProps({ value: [], showMoney: false })
  await flushPromises()
  expect(cart.text()).toBe('0确定')
  expect(document.body.textContent).toContain('还没有选择')
})

test('a typed number counts for the button that is tapped next', async () => {
  const cart = mount(VkCart, { props: { value: groups } })
  await cart.get('.cart').trigger('click')
  const input = document.querySelector<HTMLInputElement>('.van-stepper__input')!
  for (const text of ['', '7']) {
    input.value = text
    input.dispatchEvent(new Event('input'))
    await cart.vm.$nextTick()
  }
  const told = cart.emitted<[typeof groups]>('change')!
  expect(told.map(([[, oils]]) => oils!.items[0])).toEqual([{ ...goods, count: 7 }])
})
