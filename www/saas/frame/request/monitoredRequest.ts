/*
 * Sends orders and payment queries to the store backend, and lets a callback look at each whole
 * reply before `dataOf` reduces it to its data. Replies that tell of a failure go to the monitor
 * on `window`, if there is one.
 */
import { core } from '../core'
import { appConfig } from '../settings'
import { createRequest, dataOf, type Reply } from './requestFactory'
import { storeHeaders } from './storeHeaders'

interface MonitorClient {
  report?: (report: { category: string; type: string; content: object }) => void
}

function report(category: string, { address, requestId, text }: Reply, more: object) {
  const monitor = window.monitor as MonitorClient | undefined
  const { id: userId, storeId } = core.user()
  const content = {
    accountInfo: { userId, storeId },
    apiUrl: address,
    requestId,
    response: text,
    ...more,
  }
  monitor?.report?.({ category, type: category, content })
}

/** Saves an order; a refusal is reported to the monitor. */
export const orderMonitorRequest = dataOf(
  createRequest(appConfig.apiServer, storeHeaders, (reply) => {
    // Compared as text, since the code comes as 10000 or '10000'.
    const apiCode = reply.body.code
    if (String(apiCode) !== '10000') report('下单API异常', reply, { apiCode })
  }),
)

const COLLECTION_FAILED = 2

/** Asks for a payment's state; a failed payment is reported to the monitor. */
export const payMonitorRequest = dataOf(
  createRequest(appConfig.apiServer, storeHeaders, (reply) => {
    // The query itself succeeds when the payment has failed, so the state in the data decides.
    // Without data the number is NaN, which reports nothing.
    const payment = reply.body.data as { status?: number | string } | null | undefined
    if (Number(payment?.status) === COLLECTION_FAILED) {
      report('收款API异常', reply, { params: reply.params })
    }
  }),
)
