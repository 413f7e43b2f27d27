import { isDraVikHost, isOlvaneHost, isOv } from '@mall/host/ua'
import { queryPairs } from '@mall/utils/queryPairs'

/** A link that reopens a page of the mall in the current host. Paths go without a leading "/". */
function pageUrl(path: string, query?: object) {
  const route = query ? `${path}?${queryPairs(query)}` : path
  if (!isOv()) return `${location.origin}${location.pathname}#/${route}`
  if (isOlvaneHost()) {
    const json = query && encodeURIComponent(JSON.stringify(query))
    return `olvane:///web/ov?bizId=prt&ovRouter=${path}${json ? `&ovRouterQuery=${json}` : ''}`
  }
  if (isDraVikHost()) {
    return `zoradazed:///common/enhancedWebView?id=prt&path=${encodeURIComponent(route)}`
  }
  return path
}

/** The deployment; the README tells what each setting means. */
export const env = {
  /** "prod", or the name of a test deployment. */
  envName: import.meta.env.PUBLIC_MALL_ENV || 'prod',
  apiServer: import.meta.env.PUBLIC_MALL_API_SERVER,
  shopUrl: import.meta.env.PUBLIC_MALL_SHOP_URL,
  prtDownloadUrl: import.meta.env.PUBLIC_MALL_APP_DOWNLOAD_URL,
  serviceHotline: import.meta.env.PUBLIC_MALL_SERVICE_HOTLINE,
  orderPicture: import.meta.env.PUBLIC_MALL_ORDER_PICTURE,
  pageUrl,
}
