/*
 * Drives the feedback form through mounted pages, a fake server and a fake host, and checks when a
 * draft is kept, sent or dropped. Drafts lie in localStorage under a key with the account in it,
 * so tests seed them there before `openForm` and read them back with `draft`. `submitEarly` builds
 * on `openForm` for the cases where a picture is still uploading when the form is sent.
 * `server.sent` tells whether a request has gone out.
 */
import { beforeEach, expect, rs, test } from '@rstest/core'
import { flushPromises } from '@vue/test-utils'
import { server } from '@shared/testServer'
import VkButton from '@saas/components/pages/VkButton.vue'
import { core } from '@saas/frame/core'
import { androidHost } from '@saas/frame/host/fakeHost'
import { openPages } from '@saas/frame/router/testApp'
import { useShopStore } from '@saas/frame/session/shops/store'
import { useUserStore } from '@saas/frame/session/user/store'
import FeedbackForm from './FeedbackForm.vue'

rs.mock('@saas/frame/request/errorHandler', () => ({ handleBizError: rs.fn() }))

const account = '13800006621'
const key = `feedback/${account}`
/**
 * Null once nothing is stored, as the text 'null' is parsed instead.
 */
const draft = () => JSON.parse(localStorage.getItem(key) ?? 'null')

// jsdom lays nothing out.
Element.prototype.scrollIntoView = () => {}

beforeEach(() => {
  localStorage.clear()
  server.sent = []
  server.answer = () => ({ body: { code: 10000 } })
})

/**
 * Account and shop are filled in before the push to the form, so it finds them when it is set up.
 */
async function openForm(user = account) {
  const { router, view } = await openPages({ feedback: FeedbackForm })
  Object.assign(core, { router })
  useUserStore().profile = { account: user }
  useShopStore().initStore({ storeList: [], orgId: 1 })
  useShopStore().updateStore({ id: 1, storeName: '城东店' })
  await router.push('/feedback')
  await flushPromises()
  const texts = () =>
    ['input', 'textarea'].map((field) => view.get<HTMLInputElement>(field).element.value)
  const submit = async () => {
    // Emitted on the component itself, so the handler runs even if the button is disabled.
    view.getComponent(VkButton).vm.$emit('click', new MouseEvent('click'))
    await flushPromises()
  }
  return { router, view, texts, submit }
}

test('what was not sent is there again; an erased phone is the account again', async () => {
  const { router, view, texts } = await openForm()
  expect(texts()).toEqual([account, ''])
  expect(view.get('.vk-button').attributes()).toHaveProperty('disabled')
  await view.get('input').setValue('')
  await view.get('textarea').setValue('打不开')
  await router.push({ name: 'home' })
  await router.push({ name: 'feedback' })
  await flushPromises()
  expect(texts()).toEqual([account, '打不开'])
  // Another account has another key: it sees its own number and none of the first one's text.
  expect((await openForm('13900000000')).texts()).toEqual(['13900000000', ''])
})

test('a draft that cannot be read is no draft', async () => {
  rs.spyOn(console, 'error').mockImplementation(() => {})
  // Cut off in the middle of a string, so `JSON.parse` throws on it.
  localStorage.setItem(key, '{"phone')
  expect((await openForm()).texts()).toEqual([account, ''])
})

test('feedback is sent once and leaves an empty form behind', async () => {
  const imgs = [{ url: 'a' }, { url: 'b' }]
  // With the phone 139 the first submit sends nothing; a request goes out only after the full
  // number is typed in.
  localStorage.setItem(key, JSON.stringify({ phone: '139', description: '打不开', imgs }))
  const { router, view, submit } = await openForm()
  await submit()
  expect(server.sent).toEqual([])

  await view.get('input').setValue(account)
  // A refused request has to keep both the draft and the page, so that the user can try again.
  server.answer = () => ({ body: { code: 500 } })
  await submit()
  expect([draft().description, router.currentRoute.value.name]).toEqual(['打不开', 'feedback'])

  server.answer = () => ({ body: { code: 10000 } })
  await submit()
  // The refused request was number 0, this one is number 1. The draft keeps pictures as objects
  // with a `url`, the request has the bare addresses.
  expect(JSON.parse(server.sent[1]!.data)).toEqual({
    phone: account,
    description: '打不开',
    imgs: ['a', 'b'],
    channel: 'Partora',
    storeName: '城东店',
  })
  expect(draft()).toBeNull()
  expect(router.currentRoute.value.name).toBe('submitSuccess')
})

/** Sends the form while the host uploads a picture for it. */
async function submitEarly() {
  localStorage.setItem(key, JSON.stringify({ phone: account, description: '打不开' }))
  androidHost({
    htmlimage: () => ({ data: [{ url: 'local', sizeLength: 1 }] }),
    trackSA: () => ({}),
  })
  // Does nothing until the host is asked to upload. From then on it answers that call, so the test
  // decides when the picture arrives.
  let finish = () => {}
  window.WebViewJavascriptBridge!.native!['uploadImg'] = (_data, callback) => {
    finish = () => callback(JSON.stringify({ data: ['uploaded'] }))
  }
  const { router, view, submit } = await openForm()
  await view.get('[aria-label=添加图片]').trigger('click')
  await flushPromises()
  await submit()
  expect(server.sent).toEqual([])
  return { router, finish }
}

test('pictures that are still on their way are waited for', async () => {
  const { finish } = await submitEarly()
  finish()
  // The waiting submit goes on by itself once the upload is answered, hence the poll; `{}` serves
  // until there is a request.
  await expect.poll(() => JSON.parse(server.sent[0]?.data ?? '{}').imgs).toEqual(['uploaded'])
})

test('a picture that arrives after the form was left is in its draft', async () => {
  const { router, finish } = await submitEarly()
  await router.push({ name: 'home' })
  finish()
  // The upload ends after the route has changed, yet its result has to join the text that is
  // already in the stored draft.
  await expect.poll(() => draft().imgs).toEqual([{ url: 'uploaded' }])
  expect(draft().description).toBe('打不开')
})

test('who leaves a form that waits for its pictures can go on, and has sent nothing', async () => {
  const { router, finish } = await submitEarly()
  // The waiting submit shows a dialog. Leaving has to close it, and the late picture must not set
  // off the sending.
  const question = () => document.querySelector('.van-dialog')
  expect(question()).not.toBeNull()
  await router.push({ name: 'home' })
  await expect.poll(question).toBeNull()
  finish()
  await flushPromises()
  expect(server.sent).toEqual([])
})

test('feedback that arrives after its page was left is not offered again', async () => {
  localStorage.setItem(key, JSON.stringify({ phone: account, description: '打不开' }))
  let release = () => {}
  // Held back until `release`, so success comes when the user is already at home: it clears the
  // draft but must not lead to `submitSuccess`.
  server.answer = () =>
    new Promise((resolve) => {
      release = () => resolve({ body: { code: 10000 } })
    })
  const { router, submit } = await openForm()
  await submit()
  await router.push({ name: 'home' })
  release()
  await flushPromises()
  expect([draft(), router.currentRoute.value.name]).toEqual([null, 'home'])
})
