import { isOv } from '@mall/host/ua'
import { queryPairs } from '@mall/utils/queryPairs'

/** A link that opens a page of this mall, by its route's name. */
function pageUrl(page: string, query?: object) {
  if (!isOv()) {
    const route = query ? `${page}?${queryPairs(query)}` : page
    return `${import.meta.env.PUBLIC_MALL_H5_SERVER}/h5/#/${route}`
  }
  const json = query && encodeURIComponent(JSON.stringify(query))
  return `prt:///web/ov?bizId=prt&ovRouter=${page}${json ? `&ovRouterQuery=${json}` : ''}`
}

/** The deployment; the README tells what each setting means. */
export const env = {
  /** "prod", or the name of a test deployment. */
  envName: import.meta.env.PUBLIC_MALL_ENV || 'prod',
  apiServer: import.meta.env.PUBLIC_MALL_API_SERVER,
  pageUrl,
}
