import { useLeave } from '@mall/router/pageHooks'
import { usePageQuery } from '@mall/router/query'
import { useDemandStore } from './store'

/**
 * The car of the demand that is being built. A page that was opened without one leads to where it
 * comes from: an open demand has its own, for a new one it is chosen.
 */
export function useDemandCar() {
  const { carInfo } = useDemandStore()
  const { enquiryNo } = usePageQuery()
  const leave = useLeave()
  if (!Object.keys(carInfo).length) {
    leave(enquiryNo ? { path: '/InquiryDetail', query: { enquiryNo } } : { path: '/Entrance' })
  }
  return carInfo
}
