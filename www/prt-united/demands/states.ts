import { enums } from '../frame/enums'
import { goNative } from '../frame/nativeApi'

export type DemandStatus = keyof typeof enums.demandStatus

/** What lists and the detail alike know of a demand. */
export interface AnyDemand {
  enquiryNo: string
  demandStatus: DemandStatus
  versionNumber: number
}

export const statusText = ({ demandStatus }: AnyDemand) => enums.demandStatus[demandStatus]

/** Nothing can be asked or bought any more. */
export const isClosed = ({ demandStatus }: AnyDemand) =>
  demandStatus === 'CLOSE' || demandStatus === 'INVALIDATION'

/** Suppliers have offered something, which the shop may still buy. */
export const isQuoted = ({ demandStatus }: AnyDemand) =>
  demandStatus === 'SECTION_QUOTED' || demandStatus === 'ALL_QUOTED'

/** Demands of the first two versions have no page in the mall, but one in the DraVik app. */
export const isOld = ({ versionNumber }: AnyDemand) => versionNumber < 3

export const openOldDemand = ({ enquiryNo }: AnyDemand, options?: { closePage: boolean }) =>
  goNative({ url: `zoradazed:///prt/offer/detail?inquiryNo=${enquiryNo}`, ...options })
