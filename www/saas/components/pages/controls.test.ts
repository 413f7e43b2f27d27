/*
 * Tests buttons, searches, tabs, blocks and kept pages by what they emit and show. The clock is
 * faked throughout, so waiting happens only through `advanceTimersByTime`, and pauses can be
 * measured exactly. The tests of kept pages switch a `v-if` inside `KeepAlive`, which takes the
 * page out of the document without unmounting it.
 */
import { KeepAlive, nextTick } from 'vue'
import { afterEach, beforeEach, expect, rs, test } from '@rstest/core'
import { mount } from '@vue/test-utils'
import VkBlock from '@shared/components/VkBlock.vue'
import VkTabsNavs from '../blocks/VkTabsNavs.vue'
import VkSearch from '../search/VkSearch.vue'
import VkPopup from '../sheets/VkPopup.vue'
import VkButton from './VkButton.vue'
import VkPage from './VkPage.vue'

beforeEach(() => void rs.useFakeTimers())
afterEach(() => void rs.useRealTimers())

test('a button lets one tap a second through; the others reach nothing', () => {
  // Prevents the form's own submission, which would try to load another page.
  const submit = rs.fn((event: Event) => event.preventDefault())
  const card = rs.fn()
  // Attached to the document, because a button submits its form only when the form is connected.
  const page = mount(
    {
      components: { VkButton },
      props: ['save'],
      template: `<form @submit="$attrs.submit" @click="$attrs.card">
        <vk-button native-type="submit" @click="save" /></form>`,
    },
    { props: { save: rs.fn() }, attrs: { submit, card }, attachTo: document.body },
  )
  // The taps come at 1, 501 and 1101 ms. The second is within a second of the first and is
  // dropped. The third is 1100 ms after the first but only 600 ms after the dropped one, so a
  // dropped tap must not start the second anew.
  for (const wait of [1, 500, 600]) {
    rs.advanceTimersByTime(wait)
    page.get('button').element.click()
  }
  // The button's handler, the form's submission and the click on the surrounding form each happen
  // twice: a dropped tap doesn't bubble or submit either.
  expect([page.props('save'), submit, card].map((call) => call.mock.calls.length)).toEqual([
    2, 2, 2,
  ])
})

test('a search tells every change, each pause once, and a clear', async () => {
  const search = mount(VkSearch)
  const field = search.get('input')
  await field.setValue(' ab')
  await field.setValue(' abc ')
  // Both texts were typed without a pause, so `change` comes once, with the trimmed `abc`, while
  // `input` came for each.
  rs.advanceTimersByTime(300)
  await search.trigger('submit')
  // Clearing emits `input` and `search` with an empty text, and `change` follows after the next
  // pause.
  await search.get('.clear').trigger('click')
  rs.advanceTimersByTime(300)
  expect(search.emitted()).toMatchObject({
    input: [['ab'], ['abc'], ['']],
    change: [['abc'], ['']],
    search: [['abc'], ['']],
  })
})

test('half-typed Chinese is no change', async () => {
  const search = mount(VkSearch)
  const field = search.get('input')
  await field.trigger('compositionstart')
  // The letters typed on the way to a character arrive between `compositionstart` and
  // `compositionend`; only the finished character is emitted.
  field.element.value = 'zhang'
  await field.trigger('input')
  field.element.value = '张'
  await field.trigger('compositionend')
  expect(search.emitted('input')).toEqual([['张']])
})

test.each([
  [false, 'first'],
  [true, 'second'],
])('a search with syncVal %s shows the %s text', async (syncVal, shown) => {
  const search = mount(VkSearch, { props: { value: 'first', syncVal } })
  // Without `syncVal` the value counts only at the start, and a later one doesn't replace the
  // text.
  await search.setProps({ value: 'second' })
  expect(search.get('input').element.value).toBe(shown)
})

test('another tab is told with the old entry at the side, then the first one is shown', async () => {
  const navs = [{ text: '全部' }, { text: '保养' }]
  const tabs = [{ text: '服务项目' }, { text: '商品' }]
  const page = mount(VkTabsNavs, { props: { navs, tabs } })
  page.vm.changeNav(1)
  // The event still carries the entry chosen before, `navs[1]`; only afterwards does `obj` go back
  // to `navs[0]`. Resetting first would report the wrong pair.
  page.vm.changeTab(1)
  expect(page.emitted()).toMatchObject({
    navAction: [[{ nav: navs[1], tab: tabs[0] }]],
    tabAction: [[{ nav: navs[1], tab: tabs[1] }]],
  })
  expect(page.vm.obj).toEqual({ nav: navs[0], tab: tabs[1] })
})

test("a section's listeners are its title's", async () => {
  const open = rs.fn()
  const block = mount(VkBlock, {
    props: { title: '服务项目', collapse: true, minHeight: '2rem' },
    attrs: { onClick: open },
    slots: { default: '<p class="row" />' },
  })
  // A click on the content must not reach the listener, although it was given to the whole block.
  await block.get('.row').trigger('click')
  expect(open).not.toHaveBeenCalled()
  await block.get('.van-cell').trigger('click')
  expect(open).toHaveBeenCalledTimes(1)
})

test('a kept page is shown again where it was left', async () => {
  const app = mount(
    {
      components: { KeepAlive, VkPage },
      data: () => ({ shown: true }),
      template: `<KeepAlive><VkPage v-if="shown" /></KeepAlive>`,
    },
    { attachTo: document.body },
  )
  await nextTick()
  const content = app.get('.vk-page-content').element
  content.scrollTop = 300
  await app.get('.vk-page-content').trigger('scroll')
  // The page is deactivated, not destroyed, so `content` is the same element when it comes back.
  await app.setData({ shown: false })
  // Web views forget the position of what leaves the page.
  content.scrollTop = 0
  await app.setData({ shown: true })
  await nextTick()
  expect(content.scrollTop).toBe(300)
})

test('a kept page that was left with a sheet open comes back with it', async () => {
  // `shown` belongs to the kept page. If hiding the sheet also set it to false, the sheet would
  // not come back.
  const page = { components: { VkPopup }, template: '<VkPopup v-model:value="shown" />' }
  const app = mount({
    components: { KeepAlive, page: { ...page, data: () => ({ shown: true }) } },
    data: () => ({ stays: true }),
    template: '<KeepAlive><page v-if="stays" /></KeepAlive>',
  })
  const sheet = () => document.querySelector<HTMLElement>('.vk-popup')!.style.display
  await app.setData({ stays: false })
  // The page is gone from view, but its sheet can still be found in the document and so has to be
  // hidden itself.
  expect(sheet()).toBe('none')
  await app.setData({ stays: true })
  await nextTick()
  expect(sheet()).toBe('')
})
