/*
 * Plays a whole sign-in through the real login and shop pages, with the address list as the
 * varying reply. It checks the page reached, the address kept in the store, the stored login type
 * and the request bodies.
 */
import { expect, rs, test } from '@rstest/core'
import { enterHost } from '@mall/host/testHost'
import { openMall } from '@mall/router/testMall'
import { useMallStore } from '@mall/store'
import { server } from '@shared/testServer'
import { apis } from '../apis'
import { framePages } from '../routes'

const removed = { uid: '1', isRemove: true }

// The removed address 1 is passed over, so address 2 is kept and the mall opens; with nothing but
// removed ones the user stays on `/chooseShop` without an address.
test.each([
  [[removed, { uid: '2', town: '川沙' }], '/test', '2'],
  [[removed], '/chooseShop', undefined],
])('a shop with the addresses %j leads to %s', async (data, shown, addressId) => {
  rs.spyOn(console, 'log').mockImplementation(() => {})
  document.body.innerHTML = ''
  enterHost('browser', {
    replies: { [apis.getUserAddressList]: { code: 10000, data } },
  })
  const pages = { '/login': framePages['/login']!, '/chooseShop': framePages['/chooseShop']! }
  const mall = await openMall({ pages, leave: () => {} }, '/login')
  await mall.type('请输入手机号', '13800006621')
  // The space is typed on purpose: the code must reach the backend as 1234.
  await mall.type('请输入验证码', '12 34')
  await mall.tap('登录')
  await mall.tap('滨江快修店')
  await mall.tap('确定')
  expect([mall.pages().at(-1), useMallStore().addressInfo.addressId]).toEqual([shown, addressId])
  expect(localStorage.getItem('prtMallLoginType')).toBe('PRTShop')
  const sent = server.sent.map(({ data }) => JSON.parse(data))
  expect(sent).toContainEqual({ phone: '13800006621', validateCode: '1234' })
  expect(sent).toContainEqual({ loginType: 'PRTShop', prtShopId: '1002' })
})
