import type { DemandDetail } from '../detail/api'
import type { MallCarInfo } from '../newDemand'
import { useDemandStore } from '../store'

/** Catalogues put the brand's letter before its name: "B - 北辰". */
export const brandName = (text?: string | null) => text?.split('-')[1]?.trim() || text || ''

/** A car as the host apps tell it. */
export interface HostCarRecord {
  /** With or without the letter. */
  brand?: string
  vehicle?: string
  paiLiang?: string
  /** The year in which the model was made. */
  nian?: string
  salesName?: string
  brandUrl?: string
  tid?: number | string
  vehicleId?: number | string
  carNumber?: string
  vinCode?: string
  customerPhone?: string
}

export function carFromHost(record: HostCarRecord): MallCarInfo {
  const { brand, vehicle, paiLiang, nian, salesName } = record
  return {
    carBrand: brandName(brand),
    carNo: record.carNumber,
    carSeries: vehicle,
    // Whatever the host doesn't know leaves a gap.
    carType: [brand, vehicle, paiLiang, `${nian ?? ''}年产`, salesName].join(' '),
    displacement: paiLiang,
    logoUrl: record.brandUrl,
    vinCode: record.vinCode,
    tid: record.tid,
    vehicleId: record.vehicleId,
    customerPhone: record.customerPhone,
  }
}

/** A model that cars with a VIN may have. */
export interface VinModelCandidate {
  tid: number | string
  vehicleName: string
  vehicleBrand: string
  familyName: string
  engineDesc?: string
  logoUrl?: string
  vehicleId?: number | string
}

export const carFromVinModel = (
  model: VinModelCandidate,
  found: Pick<MallCarInfo, 'vinCode' | 'vinImage' | 'source'>,
): MallCarInfo => ({
  carBrand: model.vehicleBrand,
  carNo: '',
  carSeries: `${model.vehicleBrand} - ${model.familyName}`,
  carType: model.vehicleName,
  displacement: model.engineDesc,
  logoUrl: model.logoUrl,
  tid: model.tid,
  vehicleId: model.vehicleId,
  ...found,
})

const carFromDemand = (demand: DemandDetail): MallCarInfo => ({
  carBrand: brandName(demand.carBrand),
  carNo: demand.carNo,
  carSeries: demand.carSeries,
  carType: demand.carType,
  displacement: demand.displacement,
  vinCode: demand.vinCode,
  logoUrl: demand.logoUrl,
  tid: demand.tid,
  vinImage: demand.vinImage,
  vehicleId: demand.vehicleId,
  customerPhone: demand.customerPhone,
})

/** Begins with the car of an earlier demand, and with its pictures. */
export function takeCarOf(demand: DemandDetail) {
  const { extraNameplate, frontImage, tailImage } = demand
  useDemandStore().begin(carFromDemand(demand), { extraNameplate, frontImage, tailImage })
}
