import { defineComponent, h, nextTick, ref } from 'vue'
import { expect, test } from '@rstest/core'
import { usePageTitle } from './pageTitle'
import { openPages } from './testApp'

test('a page keeps its own title through its navigations, and none for the pages after it', async () => {
  const customer = ref('张先生')
  const form = defineComponent({
    name: 'form',
    setup() {
      usePageTitle(() => `${customer.value}的维保单`)
      return () => h('form')
    },
  })
  const { router, go } = await openPages({ orderWorkEdit: form })
  await router.push('/order/work/7/edit')
  expect(document.title).toBe('张先生的维保单')
  await router.replace('/order/work/7/edit?step=2')
  expect(document.title).toBe('张先生的维保单')
  await router.push({ name: 'selectCustomerSingle' })
  customer.value = '李女士'
  await nextTick()
  expect(document.title).toBe(router.currentRoute.value.meta['title'])
  await go(-1)
  await expect.poll(() => document.title).toBe('李女士的维保单')
})

test('a record that comes while the next page is on its way does not name that page', async () => {
  const order = ref('订单详情')
  const pages = {
    feedback: defineComponent(() => {
      usePageTitle(() => order.value)
      return () => h('p')
    }),
    get settings() {
      order.value = '订单编号：7'
      return { render: () => null }
    },
  }
  const { router } = await openPages(pages)
  await router.push('/feedback')
  await router.push('/settings')
  expect(document.title).toBe('设置')
})
