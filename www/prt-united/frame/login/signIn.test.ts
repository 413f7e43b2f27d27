/*
 * Walks through the browser's sign-in in one go, from a refused SMS code over the password form
 * and the choice of a shop to the test page, and then compares the requests sent on the way.
 */
import { expect, rs, test } from '@rstest/core'
import { enterHost } from '@mall/host/testHost'
import { openMall, settled } from '@mall/router/testMall'
import { server } from '@shared/testServer'
import { apis } from '../apis'
import { framePages } from '../routes'

test('in a browser a developer signs in and chooses a shop, whose tokens stay', async () => {
  rs.spyOn(console, 'log').mockImplementation(() => {})
  // Only the SMS request is refused, so the page stays at `/login` and the password can be tried
  // from there.
  const loginBySms = { code: 20001, message: '验证码错误' }
  enterHost('browser', { replies: { [apis.loginBySms]: loginBySms } })
  const pages = { '/login': framePages['/login']!, '/chooseShop': framePages['/chooseShop']! }
  const mall = await openMall({ pages, leave: () => {} }, '/login')

  await mall.type('请输入手机号', '13800006621')
  await mall.type('请输入验证码', '0000')
  await mall.tap('登录')
  expect([mall.pages(), document.body.textContent]).toEqual([
    ['/login'],
    expect.stringContaining('验证码错误'),
  ])
  await mall.tap('密码登录')
  await mall.type('请输入密码', 'secret')
  // As the Enter key does.
  document.querySelector('form')!.requestSubmit()
  await settled()
  // The token is stored before a shop is chosen.
  expect([mall.pages(), localStorage.getItem('prtShopToken')]).toEqual([
    ['/chooseShop'],
    'sandbox-mall-token',
  ])
  await mall.tap('滨江快修店')
  await mall.tap('确定')
  expect(mall.pages()).toEqual(['/test'])

  const requests = server.sent.map(({ url, data, headers }) => [
    url,
    JSON.parse(String(data)),
    headers['channelCode'],
  ])
  // The order counts, and the shop list is the one request here without the channel header.
  expect(requests).toEqual([
    [apis.loginBySms, { phone: '13800006621', validateCode: '0000' }, 'prtH5'],
    [apis.loginByDmPwd, { phone: '13800006621', password: 'secret' }, 'prtH5'],
    [apis.getPrtShops, { loginType: 'ZLShop' }, undefined],
    [apis.choiceShop, { loginType: 'ZLShop', prtShopId: '1002' }, 'prtH5'],
  ])
})
