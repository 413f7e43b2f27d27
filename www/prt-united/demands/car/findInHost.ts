import { useMallStore } from '@mall/store'
import { compareVersion } from '@mall/utils/compareVersion'
import { fetchCarInfo, openOVReceptionList } from '../../frame/nativeApi'
import type { MallCarInfo } from '../newDemand'
import { carFromHost, type HostCarRecord } from './carInfo'

interface FoundVin {
  vinCode?: string
  /** The photo that it was read from. */
  imageUrl?: string
  /** The car's model, when the arrival record knows it. */
  tid?: number | string
  arrivalRecordId?: string
}

/** A whole car, or a VIN that is still to be checked. */
type Found = { car: MallCarInfo; vin?: undefined } | { vin: FoundVin }

/**
 * Lets the user choose an arrival record or take a photo of a VIN in the host app. There is no answer
 * when the user gives up, or nothing in it. Older hosts check VINs themselves.
 */
export async function findInHost(
  way: 'arrival' | 'photo',
  isOlvane: boolean,
): Promise<Found | undefined> {
  const checksVins = compareVersion(useMallStore().appVersion, isOlvane ? '1.7.8' : '5.31.0')
  if (isOlvane && way === 'arrival') return findArrivalInOlvane(checksVins)

  const isPhoto = way === 'photo'
  const { success, data } = await fetchCarInfo<HostCarRecord & FoundVin>({
    type: isPhoto ? 2 : 1,
    isGoNativeResultPage: !(isPhoto && checksVins),
  })
  if (!success) return undefined
  const hasVin = isPhoto || !!data?.vinCode
  return checksVins && hasVin ? { vin: data ?? {} } : { car: carFromHost(data ?? {}) }
}

async function findArrivalInOlvane(checksVins: boolean): Promise<Found | undefined> {
  const { success, data } = await openOVReceptionList<{
    vin?: string
    carNumber?: string
    vehicleType?: HostCarRecord
    recIdStr?: string
  }>()
  if (!success || !data) return undefined
  const { vin: vinCode, carNumber, vehicleType, recIdStr: arrivalRecordId } = data
  return checksVins && vinCode
    ? { vin: { vinCode, tid: vehicleType?.tid, arrivalRecordId } }
    : { car: carFromHost({ ...vehicleType, carNumber, vinCode }) }
}
