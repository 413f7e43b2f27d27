/*
 * Mounts the controls that choose business and goods categories, and uses them as a user would:
 * open the field, tap words in the sheet, look at the events. One stubbed server answers with
 * either tree, depending on the address asked for. The sheets are searched for in `document`, not
 * in the mounted wrapper, so each test's components have to be unmounted before the next test
 * looks there.
 */
import { afterEach, beforeEach, expect, test } from '@rstest/core'
import { enableAutoUnmount, flushPromises, mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { server } from '@shared/testServer'
import VkBusiness from './VkBusiness.vue'
import VkBusinessDropdownMenu from './VkBusinessDropdownMenu.vue'
import VkCommoditySelector from './VkCommoditySelector.vue'

const node = (code: string, name: string, subNodeList?: object[]) => ({ code, name, subNodeList })
const business = [
  node('1', '保养', [node('11', '小保养'), node('12', '大保养')]),
  node('2', '轮胎', [node('21', '补胎')]),
]

const goods = (categoryId: number, categoryName: string, childList?: object[]) => ({
  categoryId,
  categoryName,
  isLeaf: !childList,
  ...(childList && { childList }),
})
const tree = [goods(1, '保养件', [goods(2, '机油'), goods(3, '滤清器')]), goods(4, '玻璃水')]

let isDown: boolean

// Each test needs a fresh Pinia: categories left in the store by an earlier one would keep it from
// asking the server again.
beforeEach(() => {
  setActivePinia(createPinia())
  isDown = false
  server.answer = (url) => {
    const data = url.includes('businessCategory') ? business : tree
    // `isDown` is read at each request, so a test can bring the server back between mounting and
    // tapping.
    return isDown ? 'no answer' : { body: { code: 10000, data } }
  }
})
enableAutoUnmount(afterEach)

/** Taps what stands in the page's sheets under these words. */
async function tap(...texts: string[]) {
  for (const text of texts) {
    const found = [...document.querySelectorAll<HTMLElement>('.van-popup *')]
    // A wrapper may have the same text as the element inside it and comes earlier in the document,
    // so the last match is the innermost one. Its click bubbles up to whoever listens.
    found
      .filter((element) => element.textContent!.trim() === text)
      .at(-1)!
      .click()
    // Lets the sheet show the next level before its words are looked for.
    await flushPromises()
  }
}

const marked = () => document.querySelector('.van-tree-select__item--active')?.textContent

test('a business category is chosen in two steps', async () => {
  // Both listeners write to one list, so the order is checked too: `value` comes before `change`.
  const told: unknown[][] = []
  const tell = (name: string) => (payload: unknown) => void told.push([name, payload])
  const field = mount(VkBusiness, {
    props: {
      value: '保养/大保养',
      'onUpdate:value': tell('value'),
      onChange: tell('change'),
    },
  })
  await flushPromises()
  await field.get('.van-field').trigger('click')
  expect(marked()).toBe('大保养')
  await tap('轮胎', '补胎')
  const choice = {
    preBusinessCategoryCode: '2',
    preBusinessCategoryName: '轮胎',
    businessCategoryCode: '21',
    businessCategoryName: '补胎',
  }
  expect(told).toEqual([
    ['value', '轮胎/补胎'],
    ['change', choice],
  ])
})

test.each([{ edit: false }, { disabled: true }])('%j: the sheet stays closed', async (props) => {
  const field = mount(VkBusiness, { props })
  await field.get('.van-field').trigger('click')
  expect(document.querySelector('.van-popup')).toBeNull()
})

test('categories that could not be loaded are there at the next tap', async () => {
  isDown = true
  const field = mount(VkBusiness)
  await flushPromises()
  // The first load has failed by now and left the store's list empty, so asking again isn't
  // skipped.
  isDown = false
  await field.get('.van-field').trigger('click')
  await flushPromises()
  await tap('轮胎', '补胎')
  expect(field.emitted('change')).toHaveLength(1)
})

test('the filter tells the code of what it shows', async () => {
  const menu = mount(VkBusinessDropdownMenu, { attachTo: document.body })
  await flushPromises()
  expect(menu.text()).toContain('全部分类')
  await menu.get('.van-dropdown-menu__item').trigger('click')
  await tap('保养', '小保养')
  expect(menu.get('.van-dropdown-menu__title').text()).toBe('小保养')
  expect(menu.emitted('change')).toEqual([['11']])
})

test('a goods category is told with those above it; its neighbour takes its place', async () => {
  // Saved records hold the ids as texts.
  const value = [
    { categoryId: '1', categoryName: '保养件' },
    { categoryId: '2', categoryName: '机油' },
  ]
  const field = mount(VkCommoditySelector, { props: { value } })
  await flushPromises()
  await field.get('.van-field').trigger('click')
  await tap('滤清器')
  // The parent goes back as it was handed in, its id still a text, while the new leaf has the
  // tree's number 3. The outer brackets are the event's list of arguments.
  const chosen = [[value[0], { categoryId: 3, categoryName: '滤清器' }]]
  expect([field.emitted('change'), field.emitted('input')]).toEqual([[chosen], [chosen]])

  await field.get('.van-field').trigger('click')
  document.querySelector<HTMLElement>('[aria-label=清空]')!.click()
  await flushPromises()
  await tap('玻璃水')
  expect(field.emitted('change')!.at(-1)).toEqual([[{ categoryId: 4, categoryName: '玻璃水' }]])
})
