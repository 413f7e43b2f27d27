import type { TagType } from 'vant'
import { core } from '@saas/frame/core'
import type { Id } from '@saas/frame/types'
import { getActivity } from '../activities/api'
import { getCoupon } from '../coupons/api'
import { getLuckyActivity, previewLuckyActivity } from '../draws/api'
import { getSeckill, previewSeckill } from '../seckill/api'
import { marketingLink } from '../shared/customersPages'
import type { MarketingMethod } from './api'

/** What a message tells of. */
export interface Content {
  id: Id
  title: string
  /** Gives the address where customers read more. */
  getLink: () => Promise<string>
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
  pick: (id?: Id) => unknown
  /** By the id or code that the picker or the address gives. */
  load: (id: Id) => Promise<Content>
}

export const contentKinds: ContentKind[] = [
  {
    type: 'coupon',
    method: 0,
    name: '优惠券',
    label: '优惠券',
    tag: { text: '优惠券', type: 'danger' },
    pick: (id) =>
      core.router.push({
        name: 'selectCoupon',
        query: { couponType: 1 },
        params: { isSingle: true, status: -1, hadCoupons: id ? { id } : null },
      }),
    async load(couponId) {
      const { id, title, code } = await getCoupon(couponId)
      return { id, title, getLink: async () => marketingLink(`/coupon/preview/${code}`) }
    },
  },
  {
    type: 'activity',
    method: 1,
    name: '报名活动',
    label: '活动',
    tag: { text: '到店活动', type: 'primary' },
    pick: (id) => core.router.push({ name: 'selectActivity', params: { hadSelected: { id } } }),
    async load(activityId) {
      const { id, activityTitle: title, encryptedCode } = await getActivity(activityId)
      return { id, title, getLink: async () => marketingLink(`/activity/preview/${encryptedCode}`) }
    },
  },
  {
    type: 'seckill',
    method: 2,
    name: '秒杀活动',
    label: '活动',
    tag: { text: '秒杀活动', type: 'warning' },
    pick: (id) =>
      core.router.push({ name: 'selectSeckillActivity', params: { hadSelected: { id } } }),
    async load(seckillId) {
      const sale = await getSeckill(seckillId)
      const getLink = async () => marketingLink(`/seckill/preview/${await previewSeckill(sale)}`)
      return { id: sale.id ?? seckillId, title: sale.activityTitle, getLink }
    },
  },
  {
    type: 'lucky',
    method: 3,
    name: '抽奖活动',
    label: '活动',
    tag: { text: '抽奖活动', type: 'primary' },
    pick: (actCode) =>
      core.router.push({ name: 'selectLucky', params: { hadSelected: { actCode } } }),
    async load(actCode) {
      const draw = await getLuckyActivity(String(actCode))
      const getLink = async () =>
        marketingLink(`/luckyDraw/preview/${await previewLuckyActivity(draw)}`)
      return { id: draw.actId, title: draw.activityTitle, getLink }
    },
  },
]

export const kindOf = (type?: string) =>
  contentKinds.find((kind) => kind.type === type) ?? contentKinds[0]!
