import { showFailToast } from 'vant'
import { readJson } from '@shared/readJson'
import { BIZ } from '@saas/frame/apiPrefixes'
import { core } from '@saas/frame/core'
import { scanCode } from '@saas/frame/host/nativeBridge'
import { request, type ResponseEnvelope } from '@saas/frame/request/requestFactory'
import type { PageTarget } from '@saas/frame/router/navigation'
import type { Id } from '@saas/frame/types'

/** What a customer's code says: of anything else than a coupon, sign-up or card it is only the code. */
interface ScannedCode {
  code?: number | string
  type?: number | string
  /** Of a card. */
  cardOrderId?: Id
}

/** What the customer may have got, and where it is written off. */
const kinds: Record<string, { name: string; page: (scanned: ScannedCode) => PageTarget }> = {
  1: {
    name: '优惠券',
    page: ({ code }) => ({ name: 'couponAnalyseDetail', params: { code } }),
  },
  2: {
    name: '活动',
    page: ({ code }) => ({ name: 'activityOrderDetail', params: { code } }),
  },
  3: {
    name: '次卡',
    page: ({ cardOrderId }) => ({ name: 'cardManageDetail', params: { id: cardOrderId } }),
  },
}

/** A number is a code too, though it could be read as a record's text. */
export function readCode(text: string): ScannedCode {
  try {
    const record = readJson(text)
    if (record instanceof Object && !Array.isArray(record)) return record
  } catch {
    // Not a record.
  }
  return { code: text.trim() }
}

const BAD_CODE = '10101010'

async function scan() {
  try {
    return await scanCode()
  } catch (failure) {
    // Whoever only closes the scanner is told nothing.
    const { code } = failure as ResponseEnvelope
    if (String(code) === BAD_CODE) showFailToast('二维码错误')
    return undefined
  }
}

/** Asks whether the code is one of this shop's, and tells the user if it isn't. */
async function isOurs({ code, type }: ScannedCode) {
  try {
    const url = `${BIZ.STORE_MARKETING}/mini/writeOff/writeOff`
    if (await request(url, { params: { code } })) return true
  } catch (failure) {
    const { code: reason, status } = failure as ResponseEnvelope
    // Nobody has judged the code: the user knows of the failed request.
    if (reason === status) return false
  }
  showFailToast(`非本门店${kinds[String(type)]?.name ?? '二维码'}`)
  return false
}

/**
 * Scans what a customer brings to the counter and opens the page that writes it off. Gives back a
 * code that is neither a coupon's, a sign-up's nor a card's. `onLookUp` is told when the scanner has
 * closed and the backend is asked.
 */
export async function scanQrcode(onLookUp?: () => void): Promise<string | undefined> {
  const asker = core.router.currentRoute.value
  const scanned = readCode((await scan()) ?? '')
  if (!scanned.code) return undefined
  if (!scanned.type) return String(scanned.code)
  onLookUp?.()
  const page = (await isOurs(scanned)) && kinds[String(scanned.type)]?.page(scanned)
  if (page && core.router.currentRoute.value === asker) await core.router.push(page)
  return undefined
}
