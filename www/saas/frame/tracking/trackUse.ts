import { onUnmounted } from 'vue'
import { core } from '../core'
import { trackSA } from '../host/hostTracking'

interface Use {
  module: 'order' | 'crm' | 'market'
  /** What it is about, as the operator's reports name it: "工单", "优惠券". */
  type: string
  action: 'enter' | 'leave' | 'add' | 'writeOff'
  componentName: string
}

/** Tells the operator what the user does with a feature. */
export function trackUse(use: Use) {
  const { id: userId, storeId } = core.user()
  trackSA({ eventName: 'h5_saas', data: { ...use, result: 'success', userId, storeId } })
}

/** The same for a page whose coming and going counts; gives what tells of the rest: `track('add')`. */
export function useTrackedPage(page: Omit<Use, 'action'>) {
  const track = (action: Use['action']) => trackUse({ ...page, action })
  track('enter')
  onUnmounted(() => track('leave'))
  return track
}
