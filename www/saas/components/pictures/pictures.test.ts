/*
 * Runs the picture field against a fake Android host, and the photo box in a mounted page. A tap
 * on the field's add button asks the host's `htmlimage` for pictures, hands their local addresses
 * to `uploadImg`, and emits the held pictures together with the new ones. The field doesn't change
 * its own value, so a test that needs the result sets the prop or binds a model. The photo box has
 * a file input instead, whose tap and `capture` depend on the host's version, and whose photo goes
 * on to the watermark page.
 */
import { ref } from 'vue'
import { afterEach, expect, rs, test } from '@rstest/core'
import { flushPromises, mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { Form } from 'vant'
import { core } from '@saas/frame/core'
import { androidHost, setUserAgent } from '@saas/frame/host/fakeHost'
import VkUploadimg from './VkUploadimg.vue'
import ZelvoUpload from './ZelvoUpload.vue'

afterEach(() => void rs.restoreAllMocks())

/**
 * The default `maxSize` of 5 megabytes, in bytes. Only more than that is refused, so a picture of
 * exactly `limit` passes and one of `limit + 1` doesn't.
 */
const limit = 5 * 1024 * 1024
/**
 * Seven held pictures leave room for 9 - 7 = 2 under the `maxCount` below, so a third picked one
 * is too many.
 */
const held = Array.from({ length: 7 }, (_, index) => ({ url: `old${index}` }))
const pick = (...sizes: number[]) => ({
  data: sizes.map((sizeLength, index) => ({ url: `local${index}`, sizeLength })),
})
const uploaded = { data: ['new0', 'new1'] }

// Each row gives the host's pick, its answer to the upload, the addresses that are added, and the
// toast. In the two rows that break a limit the pick is refused before any upload. A failed upload
// and a `null` answer both end as no addresses at all.
test.each([
  ['two pictures', pick(limit, 1), uploaded, ['new0', 'new1'], ''],
  ['too many', pick(1, 1, 1), uploaded, [], '图片上传数量超过限制'],
  ['a big one', pick(1, limit + 1), uploaded, [], '图片大小超过限制5M'],
  ['a failed upload', pick(1), { error: { code: 1 } }, [], '上传图片失败'],
  ['an upload without addresses', pick(1), { data: null }, [], '上传图片失败'],
  ['of two pictures one that is lost', pick(1, 1), { data: ['new0', null] }, ['new0'], '1张图片'],
  ['a bare address', pick(1), { data: 'new0' }, ['new0'], ''],
  ['a gap among the picked ones', { data: [null, pick(1).data[0]] }, { data: ['a'] }, ['a'], ''],
])('%s', async (_, picked, answer, added, notice) => {
  const htmlimage = rs.fn(() => picked)
  const uploadImg = rs.fn(() => answer)
  androidHost({ htmlimage, uploadImg, trackSA: () => ({}) })
  const field = mount(VkUploadimg, { props: { value: held, multiple: true, maxCount: 9 } })
  await field.get('.add').trigger('click')
  await flushPromises()
  // The host is told the room that is left, not the field's `maxCount` of 9.
  expect(htmlimage).toHaveBeenCalledWith({ maxCount: 2 })
  // New pictures come after the held ones. Where none is added the field emits nothing, and
  // `emitted` gives undefined.
  expect(field.emitted('update:value')?.[0]).toEqual(
    added.length ? [[...held, ...added.map((url) => ({ url }))]] : undefined,
  )
  expect(document.body.textContent).toContain(notice)
})

// Without `sent` the form must not go. An empty address counts as lost: one address for two
// pictures makes the upload false, and `areThere` with it.
test.each([
  ['is there', uploaded, ['new0', 'new1']],
  ['has failed', { error: { code: 1 } }, undefined],
  ['has lost one', { data: ['new0', ''] }, undefined],
])('a form that is sent during an upload waits until it %s', async (_, answer, sent) => {
  let finish = () => {}
  androidHost({ htmlimage: () => pick(1, 1), trackSA: () => ({}) })
  // Set on the bridge itself, where a handler gets the callback: the test keeps it in `finish` and
  // so decides when the upload ends.
  window.WebViewJavascriptBridge!.native!['uploadImg'] = (_data, callback) => {
    finish = () => callback(JSON.stringify(answer))
  }
  const onSubmit = rs.fn()
  const form = mount({
    components: { VanForm: Form, VkUploadimg },
    setup: () => ({ pictures: ref<{ url: string }[]>([]), onSubmit }),
    template: `<van-form @submit="onSubmit(pictures.map(({ url }) => url))">
      <vk-uploadimg v-model:value="pictures" multiple />
    </van-form>`,
  })
  await form.get('.add').trigger('click')
  await flushPromises()
  await form.get('form').trigger('submit')
  await flushPromises()
  // The upload is still running here, so the submit has to be waiting for it.
  expect(onSubmit).not.toHaveBeenCalled()
  finish()
  await expect.poll(() => onSubmit.mock.calls).toEqual(sent ? [[sent]] : [])
})

// Equal addresses can't tell pictures apart, so a removal has to go by the picture and not by its
// `url`.
test('of two equal pictures one can be removed, and the next one keeps its own button', async () => {
  const pictures = ['a', 'a', 'b'].map((url) => ({ url }))
  const field = mount(VkUploadimg, { props: { value: pictures } })
  const [first, second] = field.findAll('.remove')
  await first!.trigger('click')
  const [[left]] = field.emitted('update:value') as [[typeof pictures]]
  expect(left).toEqual([{ url: 'a' }, { url: 'b' }])
  await field.setProps({ value: left })
  // The very same element: the second picture kept its button when the first one went, instead of
  // taking over the button of its neighbour.
  expect(field.get('.remove').element).toBe(second!.element)
})

test('a picker that was left without a word opens again', async () => {
  // Never calls its callback, as a host does that tells nothing when the user leaves its picker.
  // The first pick stays pending for good, and must not block the second tap.
  const htmlimage = rs.fn()
  androidHost({})
  window.WebViewJavascriptBridge!.native = { htmlimage }
  const add = mount(VkUploadimg).get('.add')
  await add.trigger('click')
  await add.trigger('click')
  expect(htmlimage).toHaveBeenCalledTimes(2)
})

// A `maxCount` of 9 counts only together with `multiple`; without it one picture fills the field.
// With neither of them even 20 pictures leave room.
test.each([
  [{ maxCount: 1 }, 1, false],
  [{ maxCount: 9 }, 1, false],
  [{ maxCount: 9, multiple: true }, 8, true],
  [{ maxCount: 9, multiple: true }, 9, false],
  [{}, 20, true],
])('a field with %j and %i pictures takes more: %s', (props, count, takesMore) => {
  const value = Array.from({ length: count }, () => ({ url: '' }))
  expect(
    mount(VkUploadimg, { props: { ...props, value } })
      .find('.add')
      .exists(),
  ).toBe(takesMore)
})

// 3.97 is too old for the file picker, yet a box that has its photo lets the tap through. 4.0 may
// pick, but with the camera only; 4.1 has no limit, nor has a browser without a host.
test.each([
  ['PRT/ANDROID-3.97', '', true, 'camera'],
  ['PRT/ANDROID-3.97', 'taken', false, 'camera'],
  ['PRT/ANDROID-4.0', '', false, 'camera'],
  ['PRT/ANDROID-4.1', '', false, undefined],
  ['', '', false, undefined],
])('on "%s", a box with the photo "%s" refuses: %s', async (host, url, refuses, capture) => {
  setUserAgent(host)
  const box = mount(ZelvoUpload, { props: { file: { url }, uid: '1/A' } })
  expect(box.find('img').exists()).toBe(!!url)
  const input = box.get('input')
  // Made by hand so that it can be read afterwards; unless it is cancelable, `preventDefault`
  // would leave no trace.
  const tap = new MouseEvent('click', { bubbles: true, cancelable: true })
  input.element.dispatchEvent(tap)
  expect([tap.defaultPrevented, input.attributes('capture')]).toEqual([refuses, capture])
})

test('a photo goes to the watermark, and is known by its own box', async () => {
  setActivePinia(createPinia())
  Object.assign(core, { router: { push: rs.fn() } })
  const photo = new File(['…'], 'photo.jpg', { type: 'image/jpeg' })
  const boxes = mount({
    components: { ZelvoUpload },
    template: `<ZelvoUpload v-for="code in ['A', 'B']" :file="{}" :uid="code" :water-mark="['DATE', 'SHOP']" />`,
  })
  const input = boxes.findAll('input')[1]!
  // An input's `files` takes no plain array, so the property is defined anew on this element.
  Object.defineProperty(input.element, 'files', { value: [photo] })
  await input.trigger('change')
  await flushPromises()
  expect(core.router.push).toHaveBeenCalledWith({
    name: 'addWatermarkInPhoto',
    params: { uid: 'B', waterMark: 'DATE_SHOP', photo },
  })
})
