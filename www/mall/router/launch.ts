import '../../public/globals'
import { isDraVikHost } from '../host/ua'
import { getUrlParams } from '../utils/urlParams'

export interface AskedPage {
  path: string
  query: object
}

/** A page as links name it: with or without its "/", in any letter case, with a query of its own. */
const linked = (link: string, query: object): AskedPage => ({
  path: link.split('?')[0]!.replace(/^\/?/, '/'),
  query: { ...getUrlParams(link), ...query },
})

/**
 * The page that the host asks for in its launch record. `timesEncoded` is how often this mall's
 * links encode the record's query.
 */
export function askedPage(timesEncoded = 1): AskedPage | undefined {
  const { path, arrivalRecordId, ovRouter, ovRouterQuery } = window.__INTENT_DATA__?.ext ?? {}
  try {
    if (path && isDraVikHost()) {
      return linked(decodeURIComponent(path), arrivalRecordId ? { arrivalRecordId } : {})
    }
    if (!ovRouter) return undefined
    let json = ovRouterQuery || '{}'
    for (let times = 0; times < timesEncoded; times++) json = decodeURIComponent(json)
    return linked(ovRouter, JSON.parse(json) as object)
  } catch (failure) {
    console.error('launch record:', failure)
    return undefined
  }
}
