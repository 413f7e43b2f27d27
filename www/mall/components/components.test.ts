/*
 * Mounts the mall's shared controls one by one and checks what a user sees and what the owner is
 * told: taps, stacked sheets, stepper, search, list and pictures. Many tests play an owner who
 * leaves a value unchanged, because the controls ask for changes by events and show what their
 * props say. Time is faked, and overlays are looked up in the document rather than in the mounted
 * wrapper.
 */
import { h, nextTick, reactive, ref } from 'vue'
import { afterEach, beforeEach, expect, rs, test } from '@rstest/core'
import { mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { ImagePreview as KitPreview } from 'vant'
import { isShownKey } from '@shared/useIsShown'
import { usePages } from '@shared/usePages'
import { useImagePreviewStore } from '../dialogs/imagePreview'
import { backButtonKey } from '../router/pageHooks'
import ImagePreview from './ImagePreview.vue'
import ImagePreviewPage from './ImagePreviewPage.vue'
import MActionSheet from './MActionSheet.vue'
import MButton from './MButton.vue'
import MOverlay from './MOverlay.vue'
import MPopup from './MPopup.vue'
import MSearch from './MSearch.vue'
import MStepper from './MStepper.vue'
import ScrollList from './ScrollList.vue'

beforeEach(() => void rs.useFakeTimers({ now: new Date('2027-01-01T18:30:00') }))
// Several tests query the whole document, so elements left in the body would be found by the next
// test.
afterEach(() => {
  rs.useRealTimers()
  document.body.innerHTML = ''
})

test('a button passes one tap on, and the next after 300 ms; its card gets neither', async () => {
  // The handler stops the taps it receives. A tap that the button swallows does not get here, so
  // the button itself has to keep that one from the card.
  const onClick = rs.fn((event: MouseEvent) => event.stopPropagation())
  const openCard = rs.fn()
  const card = mount(() => h('article', { onClick: openCard }, h(MButton, { onClick })))
  const button = card.find('button')
  await button.trigger('click')
  rs.advanceTimersByTime(200)
  await button.trigger('click')
  expect(onClick).toHaveBeenCalledTimes(1)
  // Now 350 ms have passed since the first tap but 150 since the swallowed one: a swallowed tap
  // must not prolong the wait.
  rs.advanceTimersByTime(150)
  await button.trigger('click')
  expect([onClick, openCard].map(({ mock }) => mock.calls.length)).toEqual([2, 0])
})

test('a tap on an overlay counts once', async () => {
  const onClick = rs.fn()
  // A listener bound both as a declared event and as an inherited attribute would run twice for
  // one tap.
  mount(MOverlay, { props: { value: true, onClick } })
  document.querySelector<HTMLElement>('.van-overlay')!.click()
  expect(onClick).toHaveBeenCalledTimes(1)
})

test('the last sheet opened lies on top, also when its page comes back', async () => {
  const isShown = ref(true)
  // The second sheet is open from the start and the first opens later, so the expected order is
  // the reverse of the order in which they are rendered.
  const open = reactive({ first: false, second: true })
  const sheet = (key: 'first' | 'second') => h(MPopup, { value: open[key] }, { default: () => key })
  mount(() => [sheet('first'), sheet('second')], {
    global: { provide: { [isShownKey as symbol]: isShown } },
  })
  // Finds a sheet by its text and reads the inline z-index as a number, since comparing strings
  // would put "999" above "1000".
  const level = (text: string) =>
    Number(
      [...document.querySelectorAll<HTMLElement>('.sheet')].find(
        ({ textContent }) => textContent === text,
      )!.style.zIndex,
    )
  open.first = true
  await nextTick()
  expect(level('first')).toBeGreaterThan(level('second'))
  // Hides the page and shows it again. Both sheets return at the same moment, and stacking them
  // anew in render order would put the second on top.
  for (const shown of [false, true]) {
    isShown.value = shown
    await nextTick()
  }
  expect(level('first')).toBeGreaterThan(level('second'))
})

/** What a stepper showing `value`, between 1 and 5, asks its owner for. */
const steps: [string, value: number, typed: string | undefined, events: object][] = [
  ['增加', 4, undefined, { input: [[5]], change: [[5]], add: [[]] }],
  ['增加', 5, undefined, { add: [[]] }],
  ['减少', 1, undefined, { subtract: [[]] }],
  ['增加', 2, '3', { input: [[4]], change: [[4]], inputChange: [[]], add: [[]] }],
  ['数量', 2, '12a', { input: [[5]], change: [[5]], inputChange: [[]] }],
  ['数量', 2, '', { input: [[1]], change: [[1]], inputChange: [[]] }],
  ['数量', 2, undefined, {}],
]

test('an emptied stepper may keep its count', async () => {
  // With `keepsEmptied`, leaving the empty field asks for nothing and puts the 4 back. Without it,
  // the table of steps expects a request for 1, the lowest count.
  const stepper = mount(MStepper, { props: { value: 4, keepsEmptied: true } })
  const input = stepper.find('input')
  await input.setValue('')
  await input.trigger('blur')
  expect([stepper.emitted(), input.element.value]).toEqual([{}, '4'])
})

// Typed text and the control used next make one request: from 2, typing 3 and tapping 增加 asks for
// 4, with no separate request for 3. Leaving the field after "12a" asks for 5, since 12 lies above
// the maximum.
test.each(steps)('stepper: %s at %i, typing %s', async (control, value, typed, events) => {
  const stepper = mount(MStepper, { props: { value, max: 5 } })
  if (typed !== undefined) await stepper.find('input').setValue(typed)
  // Typing alone must not send any of the expected events yet; they belong to the tap or to
  // leaving the field.
  expect(Object.keys(stepper.emitted()).filter((name) => name in events)).toEqual([])
  await stepper.find(`[aria-label=${control}]`).trigger(control === '数量' ? 'blur' : 'click')
  const { input, change, inputChange, add, subtract } = stepper.emitted()
  // Events that were not sent are missing from the record. Listing them as undefined under the
  // expected ones makes any of these five that comes unexpectedly fail the test.
  expect({ input, change, inputChange, add, subtract }).toEqual({
    input: undefined,
    change: undefined,
    inputChange: undefined,
    add: undefined,
    subtract: undefined,
    ...events,
  })
  // This owner refuses every change.
  expect((stepper.find('input').element as HTMLInputElement).value).toBe(String(value))
})

test('the search box shows what the page makes of the typed text', async () => {
  const search = mount(MSearch, {
    props: {
      value: '1',
      'onUpdate:value': (typed: string) => search.setProps({ value: typed.replace(/\D/g, '') }),
    },
  })
  const input = search.find('input')
  // The owner turns "1a" back into "1", the value it already had. The prop therefore doesn't
  // change, and the field must be corrected without that signal.
  await input.setValue('1a')
  await nextTick()
  expect(input.element.value).toBe('1')
})

test('a search tells the trimmed word; clearing tells the empty text and keeps the keyboard', async () => {
  // Focus works only for elements in the document, so the box has to be attached for the last
  // check.
  const search = mount(MSearch, { props: { value: ' 火花塞 ' }, attachTo: document.body })
  await search.find('form').trigger('submit')
  await search.find('[aria-label=清空]').trigger('click')
  const { search: searched, input, clear } = search.emitted()
  expect([searched, input, clear]).toEqual([[['火花塞']], [['']], [[]]])
  expect(document.activeElement).toBe(search.find('input').element)
})

test('a text that is too long is cut, and the user is told', async () => {
  // The owner takes over no value here, so the field must be cut by the component itself: four
  // characters become three.
  const search = mount(MSearch, { props: { max: 3, overLengthTip: true } })
  await search.find('input').setValue('火花塞组')
  await nextTick()
  expect([search.find('input').element.value, search.emitted('input')]).toEqual([
    '火花塞',
    [['火花塞']],
  ])
  // The search box is mounted outside the document, so a text found in the body was put there
  // separately.
  expect(document.body.textContent).toContain('您最多只能输入3个字')
})

test('a sheet tells once that it wants to close, and may be forbidden to', async () => {
  const sheet = mount(MActionSheet, { props: { value: true, title: '规格' } })
  const tap = (selector: string) => document.querySelector<HTMLElement>(selector)!.click()
  tap('[aria-label=关闭]')
  // One tap on the cross gives one `input` with false and one `close`.
  expect([sheet.emitted('input'), sheet.emitted('close')]).toEqual([[[false]], [[]]])
  tap('.van-overlay')
  // The owner has left `value` at true, so the sheet is still open and a second tap can ask again.
  expect([sheet.emitted('input')!.length, sheet.emitted('clickOver')]).toEqual([2, [[]]])
  await sheet.setProps({ closeOnOverlay: false })
  tap('.van-overlay')
  // The count stays at 2: with `closeOnOverlay` off, a tap beside the sheet asks for nothing.
  expect(sheet.emitted('input')!.length).toBe(2)
})

test('a list whose page failed waits for the user before it asks again', async () => {
  // Without a layout the kit takes the list for hidden, and never asks for more.
  rs.spyOn(HTMLElement.prototype, 'offsetParent', 'get').mockReturnValue(document.body)
  const load = rs.fn().mockRejectedValue({ status: 600 })
  const list = usePages(load)
  const scroll = mount(ScrollList, { props: { list }, attachTo: document.body })
  void list.next()
  // A list that has room left would ask for more at once. One call after a whole second shows that
  // the failure holds it back.
  await rs.advanceTimersByTimeAsync(1000)
  // The text is the error message followed directly by the label of the retry button.
  expect([load.mock.calls.length, scroll.text()]).toEqual([1, '系统异常，请稍后再试重新加载'])
  // An empty page with a total of 0 ends the list, so after the retry the text for no results
  // appears and no third call follows.
  load.mockResolvedValue({ rows: [], total: 0 })
  await scroll.find('button').trigger('click')
  await rs.advanceTimersByTimeAsync(1000)
  expect([load.mock.calls.length, scroll.text()]).toEqual([2, '没有符合条件的商品'])
})

test('a turned picture is straight again when it is opened anew', async () => {
  const viewer = mount(ImagePreview, { props: { showImgList: ['a.png'] } })
  const turns = []
  for (let times = 0; times < 2; times++) {
    viewer.vm.previewImage(0)
    await rs.advanceTimersByTimeAsync(50)
    // The style object is live, so reading it again after the tap gives the new turn, provided the
    // picture's element stays the same.
    const { style } = viewer.find('img').element
    turns.push(style.transform)
    await viewer.find('[aria-label=旋转]').trigger('click')
    turns.push(style.transform)
    // Closing ends the round. The second round opens the same viewer, where a turn kept from the
    // first would show as a rotated start.
    await viewer.find('.van-image-preview__close-icon').trigger('click')
  }
  expect(turns).toEqual(['', 'rotate(90deg)', '', 'rotate(90deg)'])
})

test('the picture page begins at the wanted picture, tells the one seen and goes back once', async () => {
  setActivePinia(createPinia())
  const store = useImagePreviewStore()
  // The pictures must be in the store before the page is mounted, since it takes its first
  // position from there.
  store.updateImgData({ imgs: ['a.png', 'b.png', 'c.png'], index: 2 })
  const run = rs.fn()
  const provide = { [backButtonKey as symbol]: { run } }
  const page = mount(ImagePreviewPage, { global: { provide } })
  await nextTick()
  const preview = page.findComponent(KitPreview)
  expect(preview.props()).toMatchObject({ show: true, startPosition: 2, images: store.imgs })
  // Plays the kit's report of a swipe to the second picture; the page has to write that index back
  // to the store.
  preview.vm.$emit('change', 1)
  expect(store.imgIndex).toBe(1)
  await page.find('.van-image-preview__close-icon').trigger('click')
  expect(run).toHaveBeenCalledTimes(1)
})
