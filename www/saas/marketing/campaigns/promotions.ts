/*
 * Brings activities, flash sales and draws into one shape, so that one picker can list any of
 * them. A store asks its source for a page, the source translates the query into the words of its
 * own API, and `pageOf` turns the rows into promotions. Title, state and facts are ready for
 * display by then.
 */
import { defineStore } from 'pinia'
import type { State } from '@shared/stateOf'
import { eventName } from '@saas/frame/eventNames'
import { type PageData, type PageQuery, usePagedList } from '@saas/frame/store/pagedList'
import type { Id } from '@saas/frame/types'
import { formatDate, formatDotTime } from '@saas/frame/utils/timeUtils'
import { getActivities } from '../activities/api'
import { dateState, signedUpFor } from '../activities/states'
import { getLuckyActivities } from '../draws/api'
import { luckyState } from '../draws/states'
import { getSeckills } from '../seckill/api'
import { saleState, soldOf } from '../seckill/states'

/** An activity, flash sale or draw that customers can be told of. */
export interface Promotion {
  /** By which it is loaded: of a draw its code. */
  id: Id
  title: string
  picture?: string | null
  /**
   * Only what is displayed, since the three sources number their states differently.
   */
  state: Pick<State, 'label' | 'color'>
  /** What else tells it apart, a line each. */
  facts: string[]
}

/** The one that was picked, or none. */
export const PROMOTION_SELECTED = eventName<Promotion | null>('promotionSelected')

/** `search` is a part of the title. */
type PromotionQuery = PageQuery & { search?: string }

const day = (time: string) => formatDate(time, 'YYYY.MM.DD')

/**
 * Changes the rows and keeps whatever else the page carries. Without an answer the spread adds
 * nothing and `list` is undefined.
 */
const pageOf = <Row>(
  page: PageData<Row> | null,
  promotionOf: (row: Row) => Promotion,
): PageData<Promotion> => ({ ...page, list: page?.list?.map(promotionOf) })

/**
 * Each entry takes the same query. The keys also serve as `PromotionType` and as part of the
 * store's id.
 */
const sources = {
  // `search` is taken out of the query and sent as `title`. Only activities on the shelf are asked
  // for.
  activity: async ({ search: title, ...query }: PromotionQuery) =>
    pageOf(await getActivities({ ...query, title, dateStatus: 3, status: 1 }), (activity) => ({
      id: activity.id,
      title: activity.activityTitle,
      picture: activity.picUrl,
      state: dateState(activity),
      facts: [
        `已报名：${signedUpFor(activity)} ・ 核销：${activity.writeOffCount ?? 0}`,
        `${day(activity.startTime)} 至 ${day(activity.endTime)}`,
      ],
    })),
  // Here the part of the title goes as `activityTitle`. The period takes two lines, as it is
  // written by `formatDotTime`, not as bare days.
  seckill: async ({ search: activityTitle, ...query }: PromotionQuery) =>
    pageOf(await getSeckills({ ...query, activityTitle, status: -1 }), (sale) => ({
      id: sale.seckillActivityId,
      title: sale.activityTitle,
      picture: sale.headImage,
      state: saleState(sale),
      facts: [
        `已售 ${soldOf(sale)}`,
        `${formatDotTime(sale.startTime)} 至`,
        formatDotTime(sale.endTime),
      ],
    })),
  // The query passes unchanged, with `search` under its own name.
  lucky: async (query: PromotionQuery) =>
    pageOf(await getLuckyActivities({ ...query, actStatus: 3 }), (draw) => ({
      id: draw.actCode,
      title: draw.activityTitle,
      picture: draw.headImage,
      state: luckyState(draw),
      facts: [`${day(draw.startTime)} 至 ${day(draw.endTime)}`],
    })),
}

export type PromotionType = keyof typeof sources

/**
 * Each type has an id of its own, so that their lists and searches don't mix. The call at the end
 * hands out the store itself. Pages of activities are counted from 0, those of the others from 1.
 */
export const usePromotionsStore = (type: PromotionType) =>
  defineStore(`promotions/${type}`, () =>
    usePagedList(sources[type], { firstPage: type === 'activity' ? 0 : 1 }),
  )()
