import { provide, ref } from 'vue'
import type { Id } from '@saas/frame/types'
import { type Fen, formatPrice } from '@saas/frame/utils/money'
import { usePickList } from '@saas/goods/pickers/usePickList'
import { type CardItem, type CardItemType, getCardServiceGoods, GOODS, SERVICES } from '../api'
import { type CardItemRow, cardItemsKey, useCardItemList } from './cardItems'

/** An item of the card that was picked, and how often. */
export interface PickedItem {
  goodsId: Id
  name: string
  price?: Fen | null
  item: CardItem
  count: number
  stepper: boolean
  min: number
  max?: number
}

const pricesOf = ({ service, goods }: CardItem) => service?.hourPrice ?? goods?.sellPrice

/**
 * What one card still entitles to, and what the user picks of it on the page's tabs. When it is
 * written off at once, each service can be had once, and goods tell their price and stock.
 */
export function useItemsOfCard(cardId: Id, { atOnce = false } = {}) {
  const keywords = ref('')

  function choiceOf(type: CardItemType) {
    const store = useCardItemList((search) => getCardServiceGoods({ search, cardId, type }))
    const picks = usePickList({
      store,
      key: 'goodsId',
      toLine: ({ goodsId, name, item }: CardItemRow): PickedItem => ({
        goodsId,
        name,
        item: item!,
        price: pricesOf(item!),
        count: 1,
        min: 1,
        stepper: type === GOODS || !atOnce,
      }),
      fixed: ({ remainQuantity }) => ({ max: remainQuantity }),
    })
    return {
      store,
      picks,
      get query() {
        return { search: keywords.value }
      },
      disabled: ({ goodsId, remainQuantity }: CardItemRow) =>
        !remainQuantity && !picks.find(goodsId),
      price: ({ item }: CardItemRow) =>
        atOnce && item?.goods ? `销售价：${formatPrice(item.goods.sellPrice)}` : '',
      facts: ({ remainQuantity, item }: CardItemRow) =>
        `次卡可用：${remainQuantity}` +
        (atOnce && item?.goods ? `, 可用库存：${item.goods.usedNum}` : ''),
    }
  }

  const [service, goods] = [choiceOf(SERVICES), choiceOf(GOODS)]
  provide(cardItemsKey, { service, goods })

  /** Brings up to date how often each item can still be had. */
  const refresh = () =>
    Promise.all([service, goods].map(({ store }) => store.list.length && store.refresh()))
  return { keywords, services: service.picks, goods: goods.picks, refresh }
}
