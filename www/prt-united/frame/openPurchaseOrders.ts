/*
 * Builds the link to the host's purchase list, in the form that fits the host or an `isOlvane`
 * parameter in the address, and passes it to `goNative`.
 */
import { isOlvaneHost } from '@mall/host/ua'
import { getUrlParam } from '@mall/utils/urlParams'
import { goNative } from './nativeApi'

const olvaneList = 'olvane:///web/ov?bizId=saas&ovRouter=purchaseList'

/** Opens the host's purchase orders: all, or those with the given numbers. */
export function openPurchaseOrders(orderNos: string[] = [], options?: { closePage: boolean }) {
  // `['A1', 'A2']` gives "A1,A2"; an empty list gives '', which picks the links without a search.
  const orderNo = orderNos.join()
  let url: string
  if (isOlvaneHost() || getUrlParam('isOlvane')) {
    const params = encodeURIComponent(JSON.stringify({ type: 'prt', orderNo }))
    url = orderNo ? `${olvaneList}&ovRouterParams=${params}` : olvaneList
  } else {
    url = orderNo
      ? `zoradazed:///prt/enquiry/search?isPurchase=true&searchValue=${orderNo}`
      : 'zoradazed:///prt/purchase/list?index=2'
  }
  return goNative({ url, ...options })
}
