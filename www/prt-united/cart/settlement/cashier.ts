import { toast } from '@mall/dialogs/toast'
import { type OvBridgeResult, partoraAnswers } from '@mall/host/bridgeCall'
import { isAndroid, isInApp, isIOS, isPrtHost } from '@mall/host/ua'
import { isSuccess } from '@mall/request/createHttp'
import { recordIn } from '@mall/router/query'
import { apis } from '../../frame/apis'
import { http } from '../../frame/http'
import { goCashier, goPay } from '../../frame/nativeApi'

/** Browsers have none. */
export const hasCashier = () => isInApp() || isPrtHost()

function terminalType() {
  if (isIOS()) return 'IOS'
  return isAndroid() ? 'Android' : 'MOBILE'
}

interface CashierAnswer extends Pick<OvBridgeResult, 'error'> {
  success?: boolean | string | null
  isEmpty?: boolean
}

/** Only a failure that the host names is one: nobody who has paid is asked to pay again. */
export function isPaid(answer: unknown): boolean | undefined {
  const { success, error, isEmpty } = recordIn<CashierAnswer>(answer) ?? {}
  if (isEmpty) return undefined
  const isRefused = partoraAnswers.failureIn({ error }) !== undefined
  if (isRefused || String(success) === 'false') return false
  return String(success) === 'true' || undefined
}

/** Opens the host's cashier, and tells whether the user has paid: nothing where it doesn't say. */
type OpenCashier = () => Promise<boolean | undefined>

/** Gives none when the backend has no cashier for the orders. The user has been told. */
export async function getCashier(orderNos: string[]): Promise<OpenCashier | undefined> {
  const answer = await http.post<{ cashierUrl?: string }>(apis.getTokenByOrderIds, {
    channel: '13',
    channelId: '13',
    orderInfos: orderNos.map((orderId) => ({ orderId })),
    terminalType: terminalType(),
    type: 14,
  })
  const url = answer.data?.cashierUrl
  if (url) return () => payAt(url)
  if (isSuccess(answer)) toast('无法打开收银台')
  return undefined
}

async function payAt(url: string) {
  const answer = await goCashier({ url }).catch(() => {
    toast('无法打开收银台')
    return { success: false }
  })
  return isPaid(answer)
}

/** The DraVik app pays by itself. It never says how that went: its list of orders does. */
export const draVikCashier =
  (orderNos: string[]): OpenCashier =>
  async () => {
    await goPay(orderNos)
    return true
  }
