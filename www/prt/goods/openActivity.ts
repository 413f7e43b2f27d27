import type { GoodsActivity } from '@mall/goods/goods'
import { route } from '../frame/nativeApi'

/** Opens a rebate activity: a page of the parts mall, in the host. */
export function openActivity({ activityNo }: GoodsActivity) {
  const query = encodeURIComponent(JSON.stringify({ activityNo }))
  const page = 'partora:///enhancedWebView?url=prt-united&ovRouter=activity-detail'
  return route({ url: `${page}&ovRouterQuery=${query}` })
}
