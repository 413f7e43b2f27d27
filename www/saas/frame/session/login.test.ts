/*
 * Checks which account a sign-in by phone number ends in, and how a user without shops or an
 * unconfigured deployment is turned away. `answer` is what the first request gets; a request that
 * names an account gets that account's token, and the question for the user gets `user`.
 */
import { beforeEach, expect, rs, test } from '@rstest/core'
import { mount } from '@vue/test-utils'
import { createPinia } from 'pinia'
import { server } from '@shared/testServer'
import { appConfig } from '../settings'
import { CUserInfo } from '../utils/commonUtils'
import { loginByAccount } from './login'
import Login from './Login.vue'

rs.mock('../settings', () => ({ appConfig: { apiServer: '/' } }))

const configure = (settings: object) => Object.assign(appConfig, settings)

let answer: object

const user = { customUser: { orgId: 1 } }

server.answer = (url) => {
  // The request's address may be a bare path, which URL refuses without a base; the host in it
  // plays no part.
  const { pathname, searchParams } = new URL(url, 'http://backend')
  const accountId = searchParams.get('accountId')
  const login = accountId ? { token: { access_token: `token-${accountId}` } } : answer
  return { body: { code: 10000, data: pathname.endsWith('getUserByToken') ? user : login } }
}

beforeEach(() => {
  server.sent = []
  CUserInfo.clearAll()
  // The tests share one settings object, so the value that the last test blanks has to be put back
  // here.
  configure({ loginClientSecret: '111111', loginValidateCode: '222222' })
})

const userList = [{ accountId: 11 }, { accountId: 22 }]

// The account is matched as text: "22" finds the number 22, while "99" finds none and the first of
// the list, 11, is taken.
test.for([
  [{ userCount: 1, token: { access_token: 'own' } }, undefined, 'own'],
  [{ userCount: 2, userList }, '22', 'token-22'],
  // Whoever signed in on this device before.
  [{ userCount: 2, userList }, '99', 'token-11'],
] as const)('%j with account %s remembered gives %s', async ([found, remembered, token]) => {
  answer = { requestId: 'R', ...found }
  CUserInfo.setLocal('accountId', remembered)
  CUserInfo.setSession('accessToken', 'old')
  await expect(loginByAccount('13800006621')).resolves.toEqual({
    accessToken: token,
    requestId: 'R',
    user,
  })
  // Never the old token.
  const sent = server.sent.map(({ headers }) => headers['Authorization'])
  // The sign-in requests go without a header and the question for the user carries the new token,
  // which makes two distinct values however many requests were sent.
  expect(new Set(sent)).toEqual(new Set([undefined, `Bearer${token}`]))
})

test('a user without any shop is refused', async () => {
  answer = { userCount: 0, requestId: 'R' }
  await expect(loginByAccount('13800006621')).rejects.toThrow()
})

test('a deployment without the two values says so and offers no sign-in', () => {
  configure({ loginValidateCode: '' })
  const page = mount(Login, { global: { plugins: [createPinia()] } })
  expect([page.text(), page.find('form').exists()]).toEqual([
    expect.stringContaining('尚未开通'),
    false,
  ])
})
