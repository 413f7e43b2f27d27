import { quietly } from '@mall/tracking/clients'

function report(category: string, content: Record<string, unknown>) {
  console.log(category, content)
  quietly(() => window.monitor?.report({ category, type: category, content }))
}

interface ApiFailure {
  apiUrl?: string
  status?: number
  responseCode?: number
  requestParams?: string
  errorMsg?: string
}

/** Tells the failure monitor of a failed request. */
export const reportApiError = (failure: ApiFailure) => report('接口错误信息', { ...failure })

/** Tells the failure monitor of something that happened on a page. */
export function reportEvent({ eventName = '', desc = '', extra = '' as unknown }) {
  if (eventName) report('常规事件埋点', { eventName, desc, extra })
}
