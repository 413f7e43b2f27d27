import { newest } from '@shared/newest'
import { useHostDialog } from '@shared/useHostDialog'
import { useIsShown } from '@shared/useIsShown'
import { route, showAddingToCartDialog } from '../../frame/nativeApi'
import { cart } from '../cart'
import type { AddingToCartResult } from './api'
import { track } from './track'
import type { useGoodsDetail } from './useGoodsDetail'

const events = { add: '加入购物车', choose: '已选', buy: '立即购买' }

/** The host's dialog, in which the user chooses how many to have from where, and what comes of it. */
export function useCartDialog({
  goods,
  supply,
  take,
  loaded,
}: Pick<ReturnType<typeof useGoodsDetail>, 'goods' | 'supply' | 'take' | 'loaded'>) {
  const isShown = useIsShown()
  const begin = newest()

  /** Says whether the user has chosen anything. */
  async function choose(way: keyof typeof events) {
    const { type, inventory, count, sendType } = supply.value!
    const { data, error } = await showAddingToCartDialog<AddingToCartResult>({
      userProductId: goods.value!.uid,
      action: way === 'add' ? 1 : 2,
      count,
      ...(inventory && type && { fulfillmentSendType: sendType }),
    })
    if (error || !data) return false
    if (way === 'add') void cart.refresh()
    take(data)
    return true
  }

  async function order() {
    const wanted = await loaded()
    if (!wanted || !isShown.value) return
    const { count, sendType } = supply.value!
    const product = {
      userProductId: wanted.uid,
      productCount: count,
      fulfillmentSendType: sendType,
    }
    const param = { traderId: wanted.traderId, productList: [product] }
    await route({ url: 'prt://orderConfirm', param })
  }

  return useHostDialog(async (way: keyof typeof events) => {
    if (!supply.value) return
    track(events[way])
    const isNewest = begin()
    const hasChosen = await choose(way)
    // Without a choice as chosen before; but the user may have gone on to another dialog.
    if (way === 'buy' && (hasChosen || isNewest())) await order()
  })
}
