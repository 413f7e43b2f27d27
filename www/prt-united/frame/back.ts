import type { RouteLocationNormalized } from 'vue-router'
import { locate } from '@mall/locate'
import { pathOf } from '@mall/router/pages'
import { session } from '@shared/storage'
import { env } from './env'
import { closePage, goNative } from './nativeApi'

/** Pages on which a demand is built: once it is there, nobody wants back to them. */
const building = ['/PartAdd', '/PartSearch', '/PartList', '/ExplodePic', '/CarPicAdd']

/** Going back never lands on a second copy of the page just left either; a list narrowed down is none. */
export function skips(landed: RouteLocationNormalized, left: RouteLocationNormalized) {
  const path = pathOf(landed) ?? ''
  if (pathOf(left) === '/InquiryDetail') return [...building, '/InquiryDetail'].includes(path)
  return path === pathOf(left) && JSON.stringify(landed.query) === JSON.stringify(left.query)
}

/** To the H5 site that opened the mall, else out of the host's page. */
export function leave({ query }: RouteLocationNormalized, goBack: () => void) {
  const isFromSite = query.prePage === 'h5' || query.prePage === 'prth5'
  if (isFromSite || session.getItem('prePage')) goBack()
  else void closePage()
}

const reportPage = (type?: string) =>
  type
    ? `reportForm/newOutsourcingReportForm?source=INQUIRY&type=${encodeURIComponent(type)}`
    : 'reportForm/outsourcingReportForm?&source=INQUIRY'

/** Some pages lead back to where their links stand, which isn't a page of this stack. */
export function onBackButton(route: RouteLocationNormalized) {
  const path = pathOf(route)
  const { source, type } = route.query
  if (path === '/activity-detail' && source === 'apply') {
    locate({ type: 'replace', path: '/activity-list' })
  } else if (path === '/InquiryList' && source === 'REPORT') {
    void goNative({ url: env.shopUrl + reportPage(type?.toString()), closePage: true })
  } else {
    locate({ type: 'go' })
  }
}
