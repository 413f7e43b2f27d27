import { BIZ } from '@saas/frame/apiPrefixes'
import { useShopStore } from '@saas/frame/session/shops/store'
import { appConfig } from '@saas/frame/settings'
import type { Id } from '@saas/frame/types'

/** Asks the backend for a mini-program code: where it leads, and its width in pixels. */
export type CodeQuery = {
  scene: string
  path: string
  width: number
}

/** A page of the marketing server, for anybody with a browser. */
export const marketingLink = (path: string) =>
  `${appConfig.ch5Server}${BIZ.STORE_H5_MARKETING}${path}`

/** A page of the customers' mini-program; its code may lead to another one. */
function inMiniProgram(page: string, query: Record<string, unknown>, pageOfCode = page) {
  const scene = Object.entries(query)
    .map(([name, value]) => `${name}=${String(value)}`)
    .join('&')
  const code: CodeQuery = { scene, path: pageOfCode, width: 150 }
  return { page: `${page}?${scene}`, code }
}

const shopId = () => useShopStore().currentStore.id

export const activityPage = (encryptedCode: string) =>
  inMiniProgram('pages/activityDetail/index', { encryptedCode })

export const couponPage = (encryptedCode: string) =>
  inMiniProgram('pages/coupon/index', { encryptedCode, storeId: shopId() })

export const seckillPage = (id: Id) => ({
  link: marketingLink(`/seckill/${id}`),
  ...inMiniProgram(
    'pages/activityKillerPair/activityKillerPair',
    { id, storeId: shopId() },
    'pages/activitySeckillPair/index',
  ),
})

export const luckyDrawPage = (code: string) => ({
  link: marketingLink(`/luckyDraw/${code}`),
  ...inMiniProgram('pages/lottery/index', { code, storeId: shopId() }),
})
