import { apis } from '../../frame/apis'
import { http, silent } from '../../frame/http'

export interface Car {
  vehicleId: string
  carName: string
}

/** A branch of a make, with its cars. */
export interface BrandType {
  brandType: string
  cars?: Car[] | null
}

export interface Displacement {
  vehicleId: string
  /** Such as "1.6L". */
  paiLiang: string
  /** The model years. */
  nians?: (number | string)[] | null
}

/** The cars of a brand that a product fits; each further request narrows them down. */
interface FittedCars {
  pid: string
  brandName: string
}

export const getBrandTypes = async (of: FittedCars) =>
  (await http.ask<BrandType[] | null>(apis.getVehicleCarByPId, of, silent)) ?? []

export const getDisplacements = async (of: FittedCars & { vehicleId: string }) =>
  (await http.ask<Displacement[] | null>(apis.getVehiclePaiLiangByPId, of, silent)) ?? []

export const getSalesNames = async (
  of: FittedCars & { vehicleId: string; paiLiang: string; nian: number | string },
) => (await http.ask<{ salesName: string }[] | null>(apis.getVehicleTidByPId, of, silent)) ?? []
