import { computed, reactive, type Ref } from 'vue'
import type { Id } from '@saas/frame/types'
import { usePickList } from '@saas/goods/pickers/usePickList'
import type { OrderGoodsLine, OrderServiceLine } from '@saas/orders/lines/line'
import type { CardItemChoice, useCardItemList } from './cardItems'
import { countedUses, settleUses, type SpendableRow, withSavedUses } from './orderUses'

type Line = OrderServiceLine | OrderGoodsLine

const countable = (item: { goodsId: Id; name: string; count: number }) => ({
  ...item,
  stepper: true,
  min: 1,
  max: undefined as number | undefined,
})

/** The services or the goods that cards can pay for on an order, with what it has of them. */
export function useOrderItems<Kind extends Line>({
  list,
  keywords,
  inForm,
  saved,
}: {
  list: ReturnType<typeof useCardItemList>
  keywords: Ref<string>
  /** The card lines that the form holds, saved or not. */
  inForm: readonly Line[]
  saved: readonly Kind[]
}) {
  const rows = computed(() => {
    if (!list.finished) return []
    return withSavedUses(list.list, saved).filter(
      ({ item, name }) => item || name.includes(keywords.value),
    )
  })
  const byId = computed(() => Object.fromEntries(rows.value.map((row) => [row.goodsId, row])))

  const picks = usePickList({
    store: reactive({ byId }),
    key: 'goodsId',
    toLine: ({ goodsId, name }: SpendableRow) => countable({ goodsId, name, count: 1 }),
    fixed: ({ remainQuantity, taken }) => ({ min: taken || 1, max: remainQuantity }),
    start: countedUses(inForm).map(countable),
  })

  const choice: CardItemChoice = {
    // The page loads it, whichever tab is shown.
    get store() {
      return { ...list, list: rows.value, find: undefined, next: undefined }
    },
    picks,
    disabled: ({ goodsId, remainQuantity }) =>
      !!byId.value[goodsId]?.taken || (!remainQuantity && !picks.find(goodsId)),
    facts: ({ goodsId, remainQuantity }) =>
      `剩余次数：${remainQuantity - (picks.find(goodsId)?.count ?? 0)}`,
  }

  /** How many there are, behind the tab's name. */
  const total = computed(() => (list.finished ? `(${rows.value.length})` : ''))

  return { total, choice, settle: () => settleUses(picks.lines, saved, inForm) }
}
