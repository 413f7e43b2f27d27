/*
 * Checks what a payment and an installation send and how their answers are read, against a fake
 * server and host. `beforeEach` gives each test a new Pinia, a named user and an empty
 * `server.sent`. Requests for the token get `shop`, and the others get whatever `answer` holds at
 * that moment, so a test sets it before it calls the code. Bodies are read from the last request,
 * because one for the shop may go before it.
 */
import { afterEach, beforeEach, expect, rs, test } from '@rstest/core'
import { createPinia, setActivePinia } from 'pinia'
import { showFailToast } from 'vant'
import { server } from '@shared/testServer'
import { androidHost, setUserAgent } from '@saas/frame/host/fakeHost'
import { useUserStore } from '@saas/frame/session/user/store'
import { batchInstallOrder, getOrderPayStatus, orderPay } from './platformOrder'

rs.mock('vant', () => ({ showFailToast: rs.fn() }))

const payment = { orderId: 'ZX1', paymentType: 'DAIFU' } as const
const shop = { accessToken: 'abc', expiresIn: 3600, zelvoStoreId: 'Z9' }
let answer: object | null

beforeEach(() => {
  // The Pinia has to be active before `useUserStore()` is called, or the profile would not land in
  // the store that the tested code reads.
  setActivePinia(createPinia())
  useUserStore().profile = { id: 7, name: '王师傅' }
  server.sent = []
  server.answer = (url) => ({
    body: { code: 10000, data: url.includes('getDravikToken') ? shop : answer },
  })
})
afterEach(() => void rs.restoreAllMocks())

test('the cashier opens for the order, in the name of the user and the shop', async () => {
  const opened = rs.fn((_data: unknown) => ({ data: { resultType: 0, payInstructionId: 'P1' } }))
  androidHost({ nativePay: opened })
  answer = { cashierUrl: 'https://cashier.test/1' }
  const openCashier = await orderPay(payment)
  // `orderPay` only prepares the payment; the host is called when the function it resolves to is
  // run.
  expect(await openCashier!()).toEqual({ resultType: 0, payInstructionId: 'P1' })
  expect(opened).toHaveBeenCalledWith(expect.objectContaining({ url: 'https://cashier.test/1' }))
  expect(JSON.parse(server.sent.at(-1)!.data)).toEqual({
    paymentType: 'DAIFU',
    orderIds: ['ZX1'],
    orderType: 'Normal',
    paySource: 'saas',
    operator: '王师傅',
    userId: 7,
    terminalType: 'Android',
    shopId: 'Z9',
  })
})

test('a host that is too old pays nothing', async () => {
  setUserAgent('PRT/IOS-3.97')
  expect(await orderPay(payment)).toBeUndefined()
  expect(showFailToast).toHaveBeenCalledWith('请升级app版本')
  // The host is checked before anything is sent, so not even the shop's token is asked for.
  expect(server.sent).toEqual([])
})

// `isPaySuccess` wins: the first row is paid although `keepWaiting` is true as well. `keepWaiting`
// only decides between open and failed.
test.for([
  [{ isPaySuccess: true, keepWaiting: true }, 'paid'],
  [{ isPaySuccess: false, keepWaiting: true }, 'open'],
  [{ isPaySuccess: false, keepWaiting: false }, 'failed'],
] as const)('a trade with %j is %s', async ([trade, state]) => {
  answer = trade
  expect(await getOrderPayStatus({ payInstructionId: 'P1' }, payment)).toBe(state)
  expect(JSON.parse(server.sent.at(-1)!.data)).toEqual({ orderId: 'ZX1', instructionId: 'P1' })
})

test('orders are installed by the user, in the shop', async () => {
  answer = { success: false, message: '订单已取消' }
  // A refusal is passed on as it came and not thrown, so the caller can show its message.
  expect(await batchInstallOrder(['ZX1', 'ZX2'])).toEqual(answer)
  expect(JSON.parse(server.sent.at(-1)!.data)).toEqual({
    operator: '王师傅',
    orders: [{ orderId: 'ZX1' }, { orderId: 'ZX2' }],
    installShopId: 'Z9',
  })
})
