import { reactive } from 'vue'
import type { CarModelChoice } from '@saas/frame/host/carPicker'
import type { CarModel, Vehicle } from './api'

/**
 * Where a car's class comes from, unless somebody chose it. By the record, which several forms may
 * edit one after the other.
 */
const classSources = reactive(new WeakMap<Vehicle, 'stored' | 'model'>())

/** To be called with each record that a form gets. */
export function rememberStoredClass(car: Vehicle) {
  if (car.id && car.vehicleType) classSources.set(car, 'stored')
}

/** The class goes with the model: nobody is to change it alone, for it decides the prices. */
export const isClassFixed = (car: Vehicle) => !!car.vehicleModel && classSources.has(car)

/** Make, series and sales version in one text. What is missing leaves its blank. */
export const modelText = ({ BrandType, CarName, SalesName }: CarModel) =>
  [BrandType, CarName, SalesName].join(' ')

/** Gives a car the model that was chosen from the catalogue or found by its VIN. */
export function setCarType(car: Vehicle, model: (CarModelChoice & CarModel) | undefined) {
  if (!model) return
  Object.assign(car, {
    vehicleModel: modelText(model),
    carPhoto: model.LogoUrl,
    tid: model.Tid,
    brandType: model.BrandType,
    brand: model.Brand,
    paiLiang: model.PaiLiang,
    nian: model.Nian,
    productId: model.ProductID ?? model.VehicleId,
    carName: model.CarName,
    tireSize: model.Tires,
    saleName: model.SalesName,
    avgPrice: model.AvgPrice,
  } satisfies Vehicle)
  // Only a VIN tells the class as well.
  if (model.code) {
    car.vehicleType = model.code
    classSources.set(car, 'model')
  } else if (classSources.get(car) === 'model') {
    classSources.delete(car)
  }
}
