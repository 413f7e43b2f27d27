import { goNative } from './nativeApi'

const queryOf = (activityNo: string) =>
  `&ovRouterQuery=${encodeURIComponent(JSON.stringify({ activityNo }))}`

/** Opens the page of a rebate activity. */
export const openRebateActivity = (activityNo: string) =>
  goNative({ url: `olvane:///web/ov?bizId=prt&ovRouter=activity-detail${queryOf(activityNo)}` })

/** The same by the link that the Partora app knows. */
export function openRebateInPartora(activityNo: string) {
  const page = 'partora:///enhancedWebView?url=prt-united&ovRouter=activity-detail'
  const url = page + queryOf(activityNo)
  return goNative({ url, ContentType: '1', ovUrl: url })
}
