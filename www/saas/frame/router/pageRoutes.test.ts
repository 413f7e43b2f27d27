import { readdirSync, readFileSync } from 'node:fs'
import { defineComponent, h } from 'vue'
import { expect, test } from '@rstest/core'
import { allPages } from '@saas/allPages'
import { openPages } from './testApp'

const page = defineComponent({
  props: ['id', 'mobile', 'orderId', 'plate'],
  setup: (props) => () => h('p', JSON.stringify(props)),
})

const pages = {
  customerAdd: page,
  revenueDetail: page,
  verificationDetail: page,
  reservationAdd: page,
  customerShow: page,
}

test.for([
  ['/customer/7/detail?id=8', { id: '7' }],
  ['/customer/add?plate=A1&innerHTML=<b>x</b>', { plate: 'A1' }],
  ['/revenue/detail/7?orderId=8&plate=A1', { orderId: '7', plate: 'A1' }],
  ['/zelvo/verification/detail/7?orderId=8', { orderId: '8' }],
  ['/zelvo/reservation/add/13800138000?plate=A1', { mobile: '13800138000', plate: 'A1' }],
] as const)('%s gives its page what it declares', async ([address, props]) => {
  const { view } = await openPages(pages, address)
  expect(view.find('p').html()).toBe(`<p>${JSON.stringify(props)}</p>`)
})

test('links in templates, where names are not type-checked, lead to pages that there are', () => {
  const files = readdirSync('www/saas', { recursive: true, encoding: 'utf8' })
  const templates = files.filter((file) => file.endsWith('.vue'))
  const names = templates.flatMap((file) =>
    [...readFileSync(`www/saas/${file}`, 'utf8').matchAll(/:to="\{\s*name: '(\w+)'/g)].map(
      ([, name]) => name!,
    ),
  )
  expect(names).not.toEqual([])
  expect(names.filter((name) => !(name in allPages))).toEqual([])
})
