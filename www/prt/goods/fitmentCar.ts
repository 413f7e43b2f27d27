/** A car model, and the shop's own car of it, that goods are to fit. */
export interface FitmentCarInfo {
  tid: string
  brandName?: string
  vehicleName?: string
  /** The displacement, such as "1.6L". */
  paiLiang?: string
  /** The model year. */
  nian?: string
  salesName?: string
  logoUrl?: string
  vin?: string
  /** The whole car as one text. */
  carType?: string
}

/** The whole car as one text, made up of the parts that are known. */
export const carText = ({ brandName, vehicleName, paiLiang, nian, salesName }: FitmentCarInfo) =>
  [brandName, vehicleName, paiLiang, nian && `${nian} 年产`, salesName].filter(Boolean).join(' ')
