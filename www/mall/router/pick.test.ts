import { defineComponent, h } from 'vue'
import { beforeEach, expect, test } from '@rstest/core'
import { core } from '../core'
import type { PagePath } from './pages'
import { pick, useChoice } from './pick'
import { openMall, settled } from './testMall'

let answers: unknown[] = []

const button = (text: string, onClick: () => unknown) => h('button', { onClick }, text)

/** Asks for a reason, and shows what it got each time. */
const form = defineComponent(() => {
  const ask = async () => answers.push(await pick<string>({ path: '/Reasons' as PagePath }))
  return () => [h('p', { class: 'page-text' }, 'form'), button('选择原因', ask)]
})

const reasons = defineComponent(() => {
  const answer = useChoice<string>()
  return () => [
    h('p', { class: 'page-text' }, 'reasons'),
    button('质量问题', () => answer('质量问题')),
    button('更多', () => core.open('push', { path: '/Reasons' })),
  ]
})

const pages = {
  '/List': { page: async () => ({ default: () => h('p', { class: 'page-text' }, 'list') }) },
  '/Form': { page: async () => ({ default: form }) },
  '/Reasons': { page: async () => ({ default: reasons }) },
}

beforeEach(() => {
  answers = []
})

async function openForm(keepsAllPages = false) {
  const mall = await openMall({ pages, keepsAllPages, leave: () => {} }, '/List')
  await core.open('push', { path: '/Form' })
  await settled()
  return mall
}

test.each([false, true])(
  'the page that asks gets the choice once it is shown again (all pages kept: %s)',
  async (keepsAllPages) => {
    const mall = await openForm(keepsAllPages)
    for (const expected of [['质量问题'], ['质量问题', '质量问题']]) {
      await mall.tap('选择原因')
      expect([mall.text(), answers.length]).toEqual(['reasons', expected.length - 1])
      // The second half of a double tap must not take the form along.
      void mall.tap('质量问题')
      await mall.tap('质量问题')
      expect([mall.text(), answers]).toEqual(['form', expected])
    }
  },
)

test('who goes back has chosen nothing; a choice on a further page leads back to the form', async () => {
  const mall = await openForm()
  await mall.tap('选择原因')
  core.back(-1)
  await settled()
  expect([mall.text(), answers]).toEqual(['form', [undefined]])

  await mall.tap('选择原因')
  await mall.tap('更多')
  await mall.tap('质量问题')
  expect([mall.text(), answers]).toEqual(['form', [undefined, '质量问题']])
})
