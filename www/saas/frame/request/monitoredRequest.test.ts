/*
 * Sends orders and payment queries to a test server with a fake monitor on `window`, and checks
 * which replies are reported and that reporting can't spoil the call.
 */
import { afterEach, expect, rs, test } from '@rstest/core'
import { server } from '@shared/testServer'
import { core } from '../core'
import { orderMonitorRequest, payMonitorRequest } from './monitoredRequest'

rs.mock('./errorHandler', () => ({ handleBizError: rs.fn() }))

const report = rs.fn()
// Reports name the user, so they need one with known ids.
core.user = () => ({ id: 1, storeId: 2 })

afterEach(() => {
  delete window.monitor
  // Also removes the implementation that throws, which clearing the calls would leave.
  report.mockReset()
})

const accountInfo = { userId: 1, storeId: 2 }

test.for([
  ['a saved order', orderMonitorRequest, { code: '10000' }, undefined],
  [
    'a refused order',
    orderMonitorRequest,
    { code: 10001 },
    { accountInfo, apiCode: 10001, requestId: 'r1' },
  ],
  ['a pending payment', payMonitorRequest, { code: 10000, data: { status: 3 } }, undefined],
  [
    'a failed payment',
    payMonitorRequest,
    { code: 10000, data: { status: 2 } },
    { accountInfo, params: { no: 'p1' } },
  ],
] as const)('%s and its report', async ([, send, body, content]) => {
  window.monitor = { installAll() {}, report } as never
  server.answer = () => ({ body })
  // A refused order rejects; only its report matters here.
  await send('/orders', { params: { no: 'p1' } }).catch(() => {})
  const reports = report.mock.calls.map(([filed]) => filed.content)
  // Without expected content there must be no report at all.
  expect(reports).toEqual(content ? [expect.objectContaining(content)] : [])
})

test('a broken monitor does not turn a saved payment into a failure', async () => {
  window.monitor = { installAll() {}, report } as never
  report.mockImplementation(() => {
    throw new Error('monitor')
  })
  const quiet = rs.spyOn(console, 'error').mockImplementation(() => {})
  // Status 2 is what makes `report` run, and so throw.
  server.answer = () => ({ body: { code: 10000, data: { status: 2 } } })
  await expect(payMonitorRequest('/state')).resolves.toEqual({ status: 2 })
  quiet.mockRestore()
})
