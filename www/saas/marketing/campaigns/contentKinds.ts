import type { TagType } from 'vant'
import { core } from '@saas/frame/core'
import { useUserStore } from '@saas/frame/session/user/store'
import type { Id } from '@saas/frame/types'
import { getActivity } from '../activities/api'
import { getCoupon } from '../coupons/api'
import { getLuckyActivity, previewLuckyActivity } from '../draws/api'
import { getSeckill, previewSeckill } from '../seckill/api'
import { marketingLink } from '../shared/customersPages'
import { getMessagesLeft, getSmsPreview, type MarketingMethod } from './api'

/** A coupon, activity, sale or draw as far as its picker, or the page's address, tells of it. */
export interface Picked {
  /** By which it is loaded: of a draw its code. */
  id: Id
  title?: string
}

/** What a message tells of. */
interface Subject {
  id: Id
  title: string
  /** By which customers find the page where they read more. */
  key?: string | null
}

export interface ContentKind {
  /** As the page's address has it. */
  type: string
  method: MarketingMethod
  name: string
  /** What its field is called, and the page behind its link. */
  label: string
  tag: { text: string; type: TagType }
  /** Opens the picker, which shows the one chosen so far. */
  pick: (chosen?: Picked | null) => unknown
  /** Where customers read more. */
  page: string
  load: (id: Id) => Promise<Subject>
}

const pickFrom =
  (name: 'selectActivity' | 'selectSeckillActivity' | 'selectLucky') =>
  (hadSelected?: Picked | null) =>
    core.router.push({ name, params: { hadSelected } })

export const contentKinds: ContentKind[] = [
  {
    type: 'coupon',
    method: 0,
    name: '优惠券',
    label: '优惠券',
    tag: { text: '优惠券', type: 'danger' },
    pick: (hadCoupons) =>
      core.router.push({
        name: 'selectCoupon',
        query: { couponType: 1 },
        params: { isSingle: true, status: -1, hadCoupons },
      }),
    page: '/coupon/preview/',
    async load(couponId) {
      const { id, title, code } = await getCoupon(couponId)
      return { id, title, key: code }
    },
  },
  {
    type: 'activity',
    method: 1,
    name: '报名活动',
    label: '活动',
    tag: { text: '到店活动', type: 'primary' },
    pick: pickFrom('selectActivity'),
    page: '/activity/preview/',
    async load(activityId) {
      const { id, activityTitle: title, encryptedCode } = await getActivity(activityId)
      return { id, title, key: encryptedCode }
    },
  },
  {
    type: 'seckill',
    method: 2,
    name: '秒杀活动',
    label: '活动',
    tag: { text: '秒杀活动', type: 'warning' },
    pick: pickFrom('selectSeckillActivity'),
    page: '/seckill/preview/',
    async load(seckillId) {
      const sale = await getSeckill(seckillId)
      const key = await previewSeckill(sale)
      return { id: sale.id ?? seckillId, title: sale.activityTitle, key }
    },
  },
  {
    type: 'lucky',
    method: 3,
    name: '抽奖活动',
    label: '活动',
    tag: { text: '抽奖活动', type: 'primary' },
    pick: pickFrom('selectLucky'),
    page: '/luckyDraw/preview/',
    async load(actCode) {
      const draw = await getLuckyActivity(String(actCode))
      return { id: draw.actId, title: draw.activityTitle, key: await previewLuckyActivity(draw) }
    },
  },
]

export const kindOf = (type?: string) =>
  contentKinds.find((kind) => kind.type === type) ?? contentKinds[0]!

/** What a message tells of, and the message itself. */
export interface Content extends Omit<Subject, 'key'> {
  link: string
  /** As customers will read it. */
  message: string
  /** How many messages the shop can still send. */
  messagesLeft: number | null
}

/** Gives nothing without a link or a text: no message goes out that nobody could read. */
export async function loadContent({ type, id: picked }: { type: string; id: Id }) {
  const { method: marketingMethod, page, load } = kindOf(type)
  const { id, title, key } = await load(picked)
  if (!key) return undefined
  const link = marketingLink(page + key)
  const { storeId } = useUserStore().profile
  const message = await getSmsPreview({
    couponOrActiveId: id,
    marketingMethod,
    storeId,
    originUrl: link,
  })
  return message ? { id, title, link, message, messagesLeft: await getMessagesLeft() } : undefined
}
