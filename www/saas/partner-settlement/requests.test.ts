/*
 * Checks the bodies that the settlement and withdrawal calls send, one row for each call. A row
 * holds a name, a function that sends and the body expected; the shared test runs the function and
 * compares the last request, as one for the shop's token may precede it. Apart from the token, the
 * server answers with null, so a call that can't cope with empty data fails too.
 */
import { beforeEach, expect, test } from '@rstest/core'
import { createPinia, setActivePinia } from 'pinia'
import { server } from '@shared/testServer'
import { useUserStore } from '@saas/frame/session/user/store'
import { getOrderAccounts, payBill } from './settlement/api'
import { getOpenOrders, getWithdrawalOrders, getWithdrawals, withdraw } from './withdrawals/api'

/**
 * `zelvoStoreId` is expected back as `shopId`, and `channel` and `deviceId` in the envelope of the
 * withdrawal calls.
 */
const shop = {
  accessToken: 'abc',
  expiresIn: 3600,
  zelvoStoreId: 'Z9',
  channel: 'saas',
  deviceId: 'D1',
}

beforeEach(() => {
  setActivePinia(createPinia())
  useUserStore().profile = { id: 7, name: '王师傅' }
  server.answer = (url) => ({
    body: { code: 10000, data: url.includes('getDravikToken') ? shop : null },
  })
})

/**
 * Wraps a body as most withdrawal calls send it; the one for the orders of a withdrawal goes
 * without.
 */
const enveloped = (postData: object) => ({
  apiVersion: '1.0',
  channel: 'saas',
  deviceId: 'D1',
  postData,
})

// Bodies are compared whole, so a default that is lost or renamed fails its row. `payBill(12)`,
// for example, has to become a `Batch` with `orderIds: [12]`, completed with the user and the
// shop, and `terminalType` is `PC` because no host is set up here.
test.for<[string, () => Promise<unknown>, object]>([
  [
    'order accounts, without filters',
    () =>
      getOrderAccounts({
        pageIndex: 1,
        pageSize: 20,
        orderCheckStatus: ['UnCheck'],
        orderNo: '',
        startInstallDate: null,
        endInstallDate: null,
      }),
    {
      pageIndex: 1,
      pageSize: 20,
      orderCheckStatus: ['UnCheck'],
      orderNo: '',
      startInstallDate: null,
      endInstallDate: null,
      orderAccountType: 'OnLineOrder',
      systemType: 's',
      payMethod: '',
    },
  ],
  [
    'the payment of a bill',
    () => payBill(12),
    {
      orderIds: [12],
      orderType: 'Batch',
      paymentType: 'SETTLEMENT',
      returnUrl: '',
      operator: '王师傅',
      paySource: 'saas',
      terminalType: 'PC',
      userId: 7,
      shopId: 'Z9',
    },
  ],
  [
    'a withdrawal',
    () => withdraw('1', '13800001111'),
    enveloped({ batchType: '1', shopId: 'Z9', submitor: '13800001111', systemTypeEnum: 'app' }),
  ],
  [
    'orders to withdraw',
    () => getOpenOrders(['1', '2']),
    enveloped({ withDrawalType: ['1', '2'], shopId: 'Z9' }),
  ],
  [
    'withdrawals made',
    () => getWithdrawals({ pageNum: 1, pageSize: 20 }),
    enveloped({
      pageNum: 1,
      pageSize: 20,
      withDrawalType: -1,
      startDate: '',
      endDate: '',
      status: '',
      batchId: '',
      orderId: '',
    }),
  ],
  [
    'the orders of a withdrawal',
    () => getWithdrawalOrders({ batchId: '5', orderId: '', applyMoney: '80.00' }),
    { batchId: '5', orderId: '', applyMoney: '80.00', withDrawalType: 'All' },
  ],
])('the platform is asked for %s in its own way', async ([, send, body]) => {
  await send()
  expect(JSON.parse(server.sent.at(-1)!.data)).toEqual(body)
})
