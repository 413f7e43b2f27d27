import { h, ref, render } from 'vue'
import { confirmed } from '@shared/confirmed'
import AssociatedPopup from './AssociatedPopup.vue'
import {
  type ArriveAssociate,
  type ArriveRecordBrief,
  associateByOrderId,
  bindsOrders,
  getArriveDataList,
} from './bindingApi'
import { openNewArrival, pageLeft } from './newArrival'

/**
 * Lets the user bind the order to one of the arrivals. Resolves with true once it is bound. `onBound`
 * is also called when it may be.
 */
function bindToArrival(
  order: ArriveAssociate,
  records: ArriveRecordBrief[],
  onBound?: () => unknown,
) {
  const place = document.createElement('div')
  return new Promise<boolean>((resolve) => {
    const sheet = h(AssociatedPopup, {
      order,
      records,
      onBound(isSure) {
        void onBound?.()
        resolve(isSure)
      },
      onClose: () => resolve(false),
      onClosed: () => render(null, place),
    })
    render(sheet, place)
  })
}

/**
 * In a brand shop of the platform, work on a car belongs to the car's arrival record. Whatever moves
 * an order on asks for it first:
 *
 *     const { bindStoreRecord, searching } = useArriveBind(reload)
 *
 *     if (await bindStoreRecord(order, '派工')) dispatch()
 *
 * `onBound` is for pages that show the order's record.
 */
export function useArriveBind(onBound?: () => unknown) {
  /** The car's arrivals are being looked up: for the page's loading layer. */
  const searching = ref(false)

  async function findArrivals(order: ArriveAssociate) {
    searching.value = true
    const hasLeft = pageLeft()
    try {
      const records = await getArriveDataList(order)
      if (hasLeft()) return undefined
      if (records?.length) return records
      await openNewArrival(order, hasLeft)
    } catch {
      // The request layer has told the user.
    } finally {
      searching.value = false
    }
    return undefined
  }

  /** Pages may have been opened before an order was bound, or while nobody could tell. */
  async function isBound({ recId, type, orderId }: ArriveAssociate) {
    if (recId || type === 'plate') return !!recId
    return !!(await associateByOrderId({ orderId }))?.recId
  }

  /** Gives true when the order may go on: it is bound by now, or needs no binding. */
  async function bindStoreRecord(order: ArriveAssociate, label: string): Promise<boolean> {
    if (!bindsOrders()) return true
    const hasLeft = pageLeft()
    // The request layer has told the user of a failure.
    const isDone = await isBound(order).catch(() => undefined)
    if (isDone === undefined || hasLeft()) return false
    if (isDone) return true
    if (!(await confirmed({ message: `当前订单未绑定到店记录，请绑定后${label}` }))) return false
    const records = await findArrivals(order)
    if (!records || !(await bindToArrival(order, records, onBound))) return false
    // What may be done with an order of the platform depends on its record: the page asks anew.
    return order.type !== 'plate' && !hasLeft()
  }

  return { bindStoreRecord, searching }
}
