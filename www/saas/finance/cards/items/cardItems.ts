import { type InjectionKey, reactive } from 'vue'
import type { PagedListStore } from '@saas/components/lists/listProps'
import { usePagedList } from '@saas/frame/store/pagedList'
import type { Id } from '@saas/frame/types'
import type { Picks } from '@saas/goods/pickers/usePickList'
import type { CardItem } from '../api'

/** A service or goods that a card, or several together, can still pay for. */
export interface CardItemRow {
  goodsId: Id
  name: string
  remainQuantity: number
  /** As the backend tells of it. An item that was used up for the order has none. */
  item?: CardItem
}

const rowOf = (item: CardItem): CardItemRow => ({
  goodsId: item.goodsId,
  name: item.service?.serviceName ?? item.goods?.goodsName ?? '',
  remainQuantity: item.remainQuantity,
  item,
})

/** The list of a search; it comes whole. */
export const useCardItemList = (load: (search: string) => Promise<CardItem[]>) =>
  reactive(
    usePagedList(
      async ({ search = '' }: { search?: string }) => {
        const list = (await load(search)).map(rowOf)
        return { list, total: list.length }
      },
      { rowKey: 'goodsId' },
    ),
  )

/** What a picker's page holds for one of its tabs. */
export interface CardItemChoice {
  store: PagedListStore<CardItemRow, { search?: string }>
  query?: { search: string }
  picks: Picks
  disabled: (row: CardItemRow) => boolean
  /** What a row says under its name. */
  facts: (row: CardItemRow) => string
  price?: (row: CardItemRow) => string | undefined
}

export type CardItemKind = 'service' | 'goods'

export const cardItemsKey: InjectionKey<Record<CardItemKind, CardItemChoice>> =
  Symbol('chosen card items')
