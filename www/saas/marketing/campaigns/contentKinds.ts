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
  /** Where customers read more. */
  link: string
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
    async load(couponId) {
      const { id, title, code } = await getCoupon(couponId)
      return { id, title, link: marketingLink(`/coupon/preview/${code}`) }
    },
  },
  {
    type: 'activity',
    method: 1,
    name: '报名活动',
    label: '活动',
    tag: { text: '到店活动', type: 'primary' },
    pick: pickFrom('selectActivity'),
    async load(activityId) {
      const { id, activityTitle: title, encryptedCode } = await getActivity(activityId)
      return { id, title, link: marketingLink(`/activity/preview/${encryptedCode}`) }
    },
  },
  {
    type: 'seckill',
    method: 2,
    name: '秒杀活动',
    label: '活动',
    tag: { text: '秒杀活动', type: 'warning' },
    pick: pickFrom('selectSeckillActivity'),
    async load(seckillId) {
      const sale = await getSeckill(seckillId)
      const key = await previewSeckill(sale)
      const link = key && marketingLink(`/seckill/preview/${key}`)
      return { id: sale.id ?? seckillId, title: sale.activityTitle, link }
    },
  },
  {
    type: 'lucky',
    method: 3,
    name: '抽奖活动',
    label: '活动',
    tag: { text: '抽奖活动', type: 'primary' },
    pick: pickFrom('selectLucky'),
    async load(actCode) {
      const draw = await getLuckyActivity(String(actCode))
      const key = await previewLuckyActivity(draw)
      const link = key && marketingLink(`/luckyDraw/preview/${key}`)
      return { id: draw.actId, title: draw.activityTitle, link }
    },
  },
]

export const kindOf = (type?: string) =>
  contentKinds.find((kind) => kind.type === type) ?? contentKinds[0]!

/** What a message tells of, and the message itself: nothing goes out that nobody could read. */
export interface Content extends Subject {
  /** As customers will read it. */
  message: string
  /** How many messages the shop can still send. */
  messagesLeft: number | null
}

export async function loadContent({ type, id }: { type: string; id: Id }) {
  const { method: marketingMethod, load } = kindOf(type)
  const subject = await load(id)
  const message =
    subject.link &&
    (await getSmsPreview({
      couponOrActiveId: subject.id,
      marketingMethod,
      storeId: useUserStore().profile.storeId,
      originUrl: subject.link,
    }))
  return message ? { ...subject, message, messagesLeft: await getMessagesLeft() } : undefined
}
