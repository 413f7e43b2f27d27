import { goNative } from './nativeApi'

/** Opens the page of a rebate activity. */
export function openRebateActivity(activityNo: string) {
  const query = encodeURIComponent(JSON.stringify({ activityNo }))
  const page = 'olvane:///web/ov?bizId=prt&ovRouter=activity-detail'
  return goNative({ url: `${page}&ovRouterQuery=${query}` })
}
