/*
 * Sends requests through the mall's `http` to a faked server and checks what the caller gets, what
 * the user sees, which headers go out and what is reported. Tests queue their answers first, then
 * call; `server.sent` keeps the requests in order. Store, session storage, page text and mocks are
 * shared, so each test starts by clearing them.
 */
import { beforeEach, expect, rs, test } from '@rstest/core'
import { createPinia, setActivePinia } from 'pinia'
import { core } from '@mall/core'
import { shownPage } from '@mall/router/shownPage'
import { useMallStore } from '@mall/store'
import { server } from '@shared/testServer'
import { apis } from './apis'
import { http, noLoading, silent } from './http'

const track = rs.fn()
const report = rs.fn()

/** What the backend answers to the next requests, by HTTP status and body. */
const answers = (...list: [status: number, body: unknown][]) => {
  // Each request takes the next pair off the list. One request more than there are pairs throws
  // here, so a list also limits how often a test may send.
  server.answer = () => {
    const [status, body] = list.shift()!
    return { status, body }
  }
}

const sentHeaders = () => server.sent.map(({ headers }) => headers)

beforeEach(() => {
  setActivePinia(createPinia())
  document.body.innerHTML = ''
  sessionStorage.clear()
  // Comes before the console spy is set up, since a reset would take away its empty
  // implementation.
  rs.resetAllMocks()
  server.sent = []
  rs.spyOn(console, 'log').mockImplementation(() => {})
  Object.assign(window, { sensors: { track }, monitor: { report } })
})

/**
 * What a call resolves to when no usable body came. 600 stands where there was no HTTP status;
 * otherwise the real one takes its place.
 */
const noReply = { success: false, data: null, message: '网络异常，请稍后重试', status: 600 }

// Either the number 10000 as `code` or `success: true` is enough; with the latter a code of 1 does
// no harm.
test.each([
  { code: 10000, data: [1] },
  { success: true, code: 1 },
])('%j is a success: nothing is shown or reported', async (reply) => {
  answers([200, reply])
  await expect(http.post(apis.queryList, {}, noLoading)).resolves.toEqual(reply)
  expect([document.body.textContent, report.mock.calls]).toEqual(['', []])
})

// Each row gives the HTTP status, the body, the text shown and the reply. The code '10000' as a
// string is no success. A body that isn't JSON counts as a network failure even with HTTP 200, and
// a 429 keeps the server's own message.
test.each([
  [200, { code: '10000', message: '文本不算' }, '文本不算', { code: '10000', message: '文本不算' }],
  [200, { code: 7 }, '系统异常，请稍后再试', { code: 7 }],
  [404, '', '请求错误,未找到该资源', { ...noReply, status: 404 }],
  [429, { message: '请求太多' }, '请求太多', { ...noReply, message: '请求太多', status: 429 }],
  [200, '<html>', '网络异常，请稍后再试', { ...noReply, status: 200 }],
])('HTTP %i with %j is shown as %s', async (status, body, shown, reply) => {
  answers([status, body])
  await expect(http.post(apis.queryList, {}, noLoading)).resolves.toEqual(reply)
  expect(document.body.textContent).toContain(shown)
  expect(report.mock.calls[0]![0].content).toMatchObject({ apiUrl: apis.queryList, status })
})

// `post` resolves on failures too, whereas `ask` and `askFully` reject. `ask` unwraps `data`;
// `askFully` gives the whole answer, so its `message` can be used.
test('asking gives the data, or rejects with the answer once the user has been told', async () => {
  answers([200, { code: 10000, data: [1] }], [200, { code: 7, message: '库存不足' }])
  await expect(http.ask<number[]>(apis.queryList)).resolves.toEqual([1])
  await expect(http.ask(apis.queryList)).rejects.toEqual({ code: 7, message: '库存不足' })
  expect(document.body.textContent).toContain('库存不足')

  const done = { code: 10000, message: '已撤销' }
  answers([200, done], [504, ''])
  await expect(http.askFully(apis.cancelAfterSales)).resolves.toEqual(done)
  await expect(http.askFully(apis.cancelAfterSales)).rejects.toMatchObject({ status: 504 })
})

test('a page that was left is waited for no more, and its failures are silent', async () => {
  let answer: (reply: object) => void
  // Holds the reply back, so that the page can change while the request is under way.
  server.answer = () => new Promise((resolve) => (answer = resolve))
  shownPage.value = { id: 1, route: {} as never }
  const call = http.post(apis.queryList)
  expect(document.querySelectorAll('.toast:not(.leaving)').length).toBe(1)
  // A new id means another page is shown. The loading toast of the first page has to go, and the
  // failure that arrives next must not be shown on the second.
  shownPage.value = { id: 2, route: {} as never }
  answer!({ body: { code: 7, message: '库存不足' } })
  await call
  // Polled, because the toast may still be leaving when the call has ended.
  await expect.poll(() => document.body.textContent).toBe('')
})

test('without network a call resolves too, and its toast gives way', async () => {
  server.answer = () => 'no answer'
  const call = http.get(apis.getUserBaseInfo)
  expect(document.body.textContent).toContain('加载中...')
  await expect(call).resolves.toEqual(noReply)
  expect(document.body.textContent).toContain('网络异常，请稍后再试')
})

test('a silent failure is still reported, without passwords and tokens', async () => {
  // Secrets lie in three places: nested in a list, in the query of a url, and in the request's
  // `password`. The phone number has to remain, which proves that the request was reported at all.
  const data = { list: [{ token: 'secret' }], url: 'https://pay/?id=1&payToken=secret' }
  answers([200, { code: 1, data }])
  const body = { phone: '138', password: 'secret' }
  await http.post(apis.loginByDmPwd, body, silent)
  expect(document.body.textContent).toBe('')
  const told = JSON.stringify([track.mock.calls, report.mock.calls])
  expect(told).toContain('138')
  expect(told).not.toContain('secret')
  // Only the reports are stripped; the request itself still carries the password.
  expect(server.sent[0]!.data).toContain('secret')
})

test('the mall’s headers win over the caller’s; a form writes its own content type', async () => {
  answers([200, { code: 10000 }], [200, { code: 10000 }])
  // The store has no token yet, so the first request falls back on this one. The second finds
  // 'one' in the store, which goes first.
  sessionStorage.setItem('prtToken', 'from the H5 site')
  // The mall sets `authorization` itself, so the caller's value is lost; it sets no `channelCode`,
  // so that one gets through.
  const headers = { authorization: 'own', channelCode: 'prtH5' }
  await http.post(apis.choiceShop, {}, { ...noLoading, headers })
  useMallStore().$patch({ prtToken: 'one', prtTokenV2: 'two', userEnv: 'dravik' })
  await http.post(apis.uploadPubFile, new FormData(), noLoading)

  const [json, form] = sentHeaders()
  expect(json).toEqual({
    'Content-Type': 'application/json; charset=UTF-8',
    authType: 'prt_shop',
    'PRT-INFO': 'PRT/OV-OLVANESHOP',
    authorization: 'from the H5 site',
    AuthorizationV2: '',
    channelCode: 'prtH5',
  })
  // The browser has to write this header for a form, since it alone knows the boundary between the
  // parts.
  expect(form).not.toHaveProperty('Content-Type')
  // Photos take longer.
  expect(server.sent.map(({ timeLimit }) => timeLimit)).toEqual([50_000, 180_000])
  expect(form).toMatchObject({ authorization: 'one', 'PRT-INFO': 'PRT/WEB-ZORADAZED-H5' })
})

test('requests refused together wait for one renewal and go out again with the new token', async () => {
  core.renewTokens = rs.fn(async () => {
    useMallStore().prtToken = 'new'
  })
  // Both requests go out without a token and are refused, one by HTTP 401 and one by code 401 in
  // the body. After a single renewal each goes out again, which makes four requests.
  answers([401, ''], [200, { code: 401 }], [200, { code: 10000 }], [200, { code: 10000 }])
  const replies = await Promise.all([http.get('/a', noLoading), http.get('/b', noLoading)])
  expect(replies).toEqual([{ code: 10000 }, { code: 10000 }])
  expect(core.renewTokens).toHaveBeenCalledTimes(1)
  expect(sentHeaders().map((headers) => headers['authorization'])).toEqual(['', '', 'new', 'new'])
})

test('a login that cannot be renewed is told once; refused sign-ins never ask for tokens', async () => {
  core.renewTokens = rs.fn(async () => Promise.reject(new Error('host is gone')))
  answers(...Array.from({ length: 3 }, () => [200, { status: 401 }] as [number, unknown]))
  await http.post(apis.queryList, {}, noLoading)
  // The first try and two more: a failed renewal doesn't end the attempts at once, but after the
  // third refusal the user is told.
  expect(server.sent.length).toBe(3)
  expect(document.body.textContent).toContain('登录授权失败！')

  answers([401, ''])
  await http.post(apis.getPRTAccessToken, {}, noLoading)
  expect(server.sent.length).toBe(4)
  // Still the two renewals of the query above; the refused sign-in added none and wasn't sent
  // again.
  expect(core.renewTokens).toHaveBeenCalledTimes(2)
})
