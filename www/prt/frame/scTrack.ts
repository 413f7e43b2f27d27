import { isPrtAndroid, isPrtIOS } from '@mall/host/ua'
import { createTracker } from '@mall/tracking/createTracker'

function getChannel() {
  if (isPrtIOS()) return 'prtAppIOS'
  return isPrtAndroid() ? 'prtAppAndroid' : 'h5'
}

/** Sends an analytics event: `scTrack('商详页-加购', { pageTitle: '商品详情页' })`. */
export const scTrack = createTracker({
  event: 'MobilePrtMall',
  nameField: 'eventName',
  facts: { timestamp: Date.now(), channel: getChannel(), eventType: '点击事件', desc: '' },
})
