import { useLateChanges } from '@shared/useChange'
import { useRecord } from '@shared/useRecord'
import { onHostShown } from '@saas/frame/host/onHostShown'
import { getArriveDetail } from '../api'
import { recCheckList } from '../receptionApi'
import { getShopOrders, shopOrderIds } from './boundOrders'

/** A visit, with what other services know of it: the car's checks and the shop's own orders. */
export function useArrival(recId: () => string) {
  const [arrival, loading] = useRecord(recId, (id) => getArriveDetail({ recId: id }))
  const [checks, checksLoading] = useRecord(recId, (id) => recCheckList({ recId: id }))
  const [shopOrders, ordersLoading] = useRecord(
    () => (arrival.value ? shopOrderIds(arrival.value) : null),
    getShopOrders,
  )

  async function load(task: 'reload' | 'refresh') {
    await Promise.all([loading[task](), checksLoading.refresh(), ordersLoading.reload()])
  }
  const refresh = () => load('refresh')

  // An order is bound to it, or the host's page for checks closes.
  useLateChanges(refresh)
  onHostShown(refresh)

  return {
    arrival,
    checks,
    shopOrders,
    loading,
    ordersLoading,
    refresh,
    /** For what changes the visit. */
    whole: {
      get state() {
        return loading.state
      },
      reload: () => load('reload'),
    },
  }
}
