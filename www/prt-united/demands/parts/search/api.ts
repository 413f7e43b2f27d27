import { apis } from '../../../frame/apis'
import { http, noLoading, silent } from '../../../frame/http'

/** Whether a recommended part hides the way to add the searched words themselves. */
export const getSearchResultGray = () =>
  http.ask<boolean | null>(apis.getSearchResultGray, {}, noLoading)

/** The address of a picture that tells how to search. */
export async function getTip(type: 'skill' | 'errorExample') {
  const tip = await http.ask<{ imgUrl?: string } | null>(apis.getTip, { type }, silent)
  return tip?.imgUrl
}
