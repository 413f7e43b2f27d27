import { locate } from '@mall/locate'
import type { CarPictureRule } from '../newDemand'

interface OnTheWay {
  /** The parts are there already: the next page only lets the user tick them. */
  type?: 'reInquiry'
  /** Who has named these parts: "baoyang" for the host's inspection. */
  source?: string
  arrivalRecordId?: string
}

/**
 * Leads from a demand's car to its parts, past the page for the car's pictures where the brand asks
 * for them. That page itself goes on with rule 0.
 */
export function goOnWithCar(
  nameplateConfigEnumCode: CarPictureRule,
  query: OnTheWay,
  move: 'push' | 'replace' = 'push',
) {
  if (nameplateConfigEnumCode) {
    locate({ type: move, path: '/CarPicAdd', query: { nameplateConfigEnumCode, ...query } })
    return
  }
  const { type, ...rest } = query
  locate({ type: move, path: type === 'reInquiry' ? '/PartList' : '/PartAdd', query: rest })
}
