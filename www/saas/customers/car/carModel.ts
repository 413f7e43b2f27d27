import { reactive } from 'vue'
import type { CarModelChoice } from '@saas/frame/host/carPicker'
import type { CarModel, Vehicle } from './api'

/**
 * Cars whose class was stored with their model, or came with it. By the record, which several forms
 * may edit one after the other.
 */
const classified = reactive(new WeakSet<Vehicle>())

/** To be called with each record that a form gets. */
export function rememberStoredClass(car: Vehicle) {
  if (car.id && car.vehicleType) classified.add(car)
}

/** The class goes with the model: nobody is to change it alone, for it decides the prices. */
export const isClassFixed = (car: Vehicle) => !!car.vehicleModel && classified.has(car)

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
  // Only a VIN tells the class as well. That of the former model says nothing of one from the catalogue.
  if (model.code) {
    car.vehicleType = model.code
    classified.add(car)
  } else {
    classified.delete(car)
  }
}
