import { h, reactive } from 'vue'
import { afterEach, expect, rs, test } from '@rstest/core'
import { enableAutoUnmount, flushPromises, mount } from '@vue/test-utils'
import { Form, Uploader } from 'vant'
import MPictures from '../components/MPictures.vue'
import { type HostPicker, type PictureRoads, pictureRoadsKey } from './pictureRoads'

enableAutoUnmount(afterEach)
URL.createObjectURL = () => 'blob:'

interface Upload {
  name: string
  resolve: (url: string) => void
  reject: (failure: Error) => void
}

/** A form with pictures, whose uploads the test answers. */
function openForm(pickInHost?: HostPicker, urls: string[] = []) {
  const uploads: Upload[] = []
  const roads: PictureRoads = {
    hostPicker: () => pickInHost,
    upload: ({ name }) =>
      new Promise((resolve, reject) => void uploads.push({ name, resolve, reject })),
  }
  const page = reactive({ urls })
  const onSubmit = rs.fn()
  const field = () =>
    h(MPictures, {
      value: page.urls,
      'onUpdate:value': (next) => (page.urls = next!),
      max: 3,
      required: true,
    })
  const view = mount(() => h(Form, { onSubmit }, field), {
    global: { provide: { [pictureRoadsKey as symbol]: roads } },
  })
  return {
    page,
    uploads,
    onSubmit,
    text: () => view.text(),
    async choose(...names: string[]) {
      const files = names.map(
        (name) => new File([''], name, { type: name.endsWith('pdf') ? '' : 'image/png' }),
      )
      const input = view.find('input[type=file]')
      Object.defineProperty(input.element, 'files', { value: files, configurable: true })
      await input.trigger('change')
      await flushPromises()
    },
    async tap(selector: string, index = 0) {
      await view.findAll(selector)[index]!.trigger('click')
      await flushPromises()
    },
    async submit() {
      await view.find('form').trigger('submit')
      await flushPromises()
    },
    shown: () => view.findComponent(Uploader).props('modelValue').length,
  }
}

test('each picture keeps its place and address, whatever becomes of the others', async () => {
  const form = openForm(undefined, ['old'])
  await form.choose('a.png', 'note.pdf', 'b.png')
  expect(form.uploads.map(({ name }) => name)).toEqual(['a.png', 'b.png'])
  form.uploads[1]!.resolve('b')
  form.uploads[0]!.reject(new Error('refused'))
  await flushPromises()
  expect([form.page.urls, form.shown()]).toEqual([['old', 'b'], 3])

  // The failed one is sent again, and stands where the user sees it.
  await form.tap('.van-uploader__preview', 1)
  form.uploads[2]!.resolve('a')
  await flushPromises()
  expect(form.page.urls).toEqual(['old', 'a', 'b'])
  // The next picture has come under the finger.
  await form.tap('.van-uploader__preview-delete', 0)
  await form.tap('.van-uploader__preview-delete', 0)
  expect(form.page.urls).toEqual(['a', 'b'])
})

test('a form waits for uploads under way, and stops at a failed or missing picture', async () => {
  const form = openForm()
  await form.submit()
  expect([form.text(), form.onSubmit.mock.calls.length]).toEqual(['请上传图片', 0])

  await form.choose('a.png')
  await form.submit()
  expect(form.onSubmit).not.toHaveBeenCalled()
  form.uploads[0]!.reject(new Error('no network'))
  await flushPromises()
  expect(form.onSubmit).not.toHaveBeenCalled()
  expect(form.text()).toContain('有图片没有上传成功')

  // The backend has stored it, but doesn't say where.
  await form.tap('.van-uploader__preview')
  form.uploads[1]!.resolve('')
  await form.submit()
  expect(form.onSubmit).not.toHaveBeenCalled()

  await form.tap('.van-uploader__preview')
  await form.submit()
  form.uploads[2]!.resolve('a')
  await flushPromises()
  expect([form.onSubmit.mock.calls.length, form.page.urls]).toEqual([1, ['a']])
})

test('hosts pick for the places that are left, and may give nothing', async () => {
  const pick = rs.fn<HostPicker>(async () => [])
  const form = openForm(pick, ['old'])
  await form.tap('.van-uploader__upload')
  expect([pick.mock.calls, form.page.urls]).toEqual([[[2]], ['old']])
  let answer = (_urls: (string | null)[]) => {}
  pick.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)))
  await form.tap('.van-uploader__upload')
  // A slow host gets no second tap.
  await new Promise((resolve) => setTimeout(resolve, 550))
  await form.tap('.van-uploader__upload')
  expect(pick).toHaveBeenCalledTimes(2)
  answer(['a', null, ''])
  await flushPromises()
  expect([form.page.urls, form.shown()]).toEqual([['old', 'a'], 2])
  pick.mockResolvedValueOnce('b')
  await form.tap('.van-uploader__upload')
  expect(form.page.urls).toEqual(['old', 'a', 'b'])
})
