import { CARD_ITEMS_SELECTED } from '@saas/finance/cards/items/openOrderItems'
import { cardItemOf, withCardItems, withoutCardLines } from '@saas/finance/cards/items/orderLines'
import { useBusAnswer } from '@saas/frame/router/busAnswer'
import { onEntered } from '@saas/frame/router/onEntered'
import { $share } from '@saas/frame/store/mailbox'
import { SERVICE_GOODS_SELECTED } from '@saas/goods/pickers/picked'
import { goodsSums, serviceSums } from '../amounts/prices'
import { FITMENT_CHOSEN } from '../fitment/maintenance/chosen'
import { isSameItem, withoutDoubles } from '../lines/addPicked'
import { isCardLine, type OrderGoodsLine, type OrderServiceLine } from '../lines/line'
import { fittingLines } from './fitment'
import type { WorkOrderDraft } from './submission'

type Line = OrderServiceLine | OrderGoodsLine

interface Lines {
  services: OrderServiceLine[]
  goods: OrderGoodsLine[]
}

type IsDouble = (one: Line, lines: readonly Line[]) => boolean

const isOnOrder: IsDouble = (one, lines) => lines.some((line) => isSameItem(line, one))

/** A use of a card that is on the order already isn't new; a new one may double what the shop sells. */
const isDoubleOfSold: IsDouble = (one, lines) =>
  isOnOrder(one, withoutCardLines(lines)) &&
  !lines.some((line) => isCardLine(line) && cardItemOf(line) === cardItemOf(one))

/** What was picked, or, if the user wants nothing twice, only what is no double among these lines. */
async function wantedOf(
  picked: Lines,
  { services, goods }: Lines,
  isDouble: IsDouble,
): Promise<Lines | undefined> {
  const wanted = await withoutDoubles<Line>(
    [...picked.services, ...picked.goods],
    (one) => isDouble(one, picked.services.includes(one as OrderServiceLine) ? services : goods),
    '存在重复服务项目或商品，是否重复添加该服务项目或商品',
  )
  const isWanted = (one: Line) => wanted!.includes(one)
  return (
    wanted && { services: picked.services.filter(isWanted), goods: picked.goods.filter(isWanted) }
  )
}

const cardsLast = <Kind extends Line>(lines: Kind[]) => [
  ...withoutCardLines(lines),
  ...lines.filter(isCardLine),
]

/** Takes into the form of a work order what the pickers and the car's fitment hand back. */
export function useWorkOrderLines(draft: () => WorkOrderDraft) {
  const current = (): Lines => ({
    services: draft().serviceOrderItemResps,
    goods: draft().goodsItemResps,
  })

  function set({ services, goods }: Lines) {
    const { adviserId, adviserName } = draft()
    for (const line of withoutCardLines<Line>([...services, ...goods])) {
      if (adviserId && !line.adviserId) Object.assign(line, { adviserId, adviserName })
    }
    Object.assign(draft(), { serviceOrderItemResps: services, goodsItemResps: goods })
  }

  async function add(picked: Lines) {
    const wanted = await wantedOf(picked, current(), isOnOrder)
    if (!wanted) return
    const { services, goods } = current()
    set({
      services: [...cardsLast(services), ...wanted.services],
      goods: [...cardsLast(goods), ...wanted.goods],
    })
  }

  async function addCardItems(picked: Lines) {
    const wanted = await wantedOf(picked, current(), isDoubleOfSold)
    if (!wanted) return
    const { services, goods } = current()
    set({
      services: withCardItems(services, wanted.services, serviceSums),
      goods: withCardItems(goods, wanted.goods, goodsSums),
    })
  }

  useBusAnswer(SERVICE_GOODS_SELECTED, ([services, goods]) =>
    add({ services: services.items, goods: goods.items }),
  )

  useBusAnswer(CARD_ITEMS_SELECTED, ([[services, goods]]) =>
    addCardItems({ services: services.items, goods: goods.items }),
  )

  onEntered(() => {
    const fitment = $share.read(FITMENT_CHOSEN)?.payload
    void add(fitment ? fittingLines(fitment) : { services: [], goods: [] })
  })
}
