import type { DemandDetail } from '../detail/api'
import type { MallCarInfo } from '../newDemand'
import { useDemandStore } from '../store'

/** Catalogues put the brand's letter before its name: "B - 北辰". */
export const brandName = (text = '') => text.split('-')[1]?.trim() || text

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
  const store = useDemandStore()
  store.carInfo = carFromDemand(demand)
  store.carPics = { extraNameplate, frontImage, tailImage }
}
