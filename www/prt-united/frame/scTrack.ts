import { getChannel, getChannelInfo } from '@mall/host/ua'
import { createTracker } from '@mall/tracking/createTracker'

/** Sends an analytics event: `scTrack('需求单列表页_搜索', { keyword })`. */
export const scTrack = createTracker({
  event: 'MobilePrtShop',
  nameField: 'event_name',
  facts: { createTime: Date.now(), channel: getChannel(), channelInfo: getChannelInfo() },
})
