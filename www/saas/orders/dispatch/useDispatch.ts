import { showFailToast } from 'vant'
import { core } from '@saas/frame/core'
import { useArriveBind } from '@saas/partner-reception/arrivals/useArriveBind'
import { arrivalOf, type WorkshopOrder, workshopTypeOf } from '../workshopOrder'

/**
 * Leads to the technicians of an order that is saved already, for `useChange` and `useActions`:
 *
 *     const dispatch = useDispatch(loading.refresh)
 *
 *     dispatch: (order) => dispatch('GD', order),
 *
 * `onBound` is called when the order has been bound to an arrival record on the way.
 */
export function useDispatch(onBound?: () => unknown) {
  const { bindStoreRecord } = useArriveBind(onBound)

  return async (kind: string, order: WorkshopOrder) => {
    if (order.serviceOrderItemResps?.length === 0) return void showFailToast('请先添加服务项目')
    if (!(await bindStoreRecord(arrivalOf(kind, order), '派工'))) return undefined
    return () =>
      core.router.push({
        name: 'dispathTransfer',
        params: { type: workshopTypeOf(kind), id: order.id },
        query: { operate: 'self', cId: order.serviceWorkNo },
      })
  }
}
