import { categoryNameOf } from '../categories/categoryNameOf'
import type { ClassHours, LocalServiceItem, ServiceItemSaveRequest } from './api'

/** The classes of cars, each with hours of its own. */
const classes = ['a', 'b', 'c', 'd', 'e', 'f'] as const

/** The same hours for all cars. */
export const sameHours = (hours: number) =>
  Object.fromEntries(classes.map((letter) => [`${letter}hour`, hours])) as unknown as ClassHours

/** A service as the form edits it. */
export type ServiceDraft = LocalServiceItem & ClassHours & { hourPrice: number }

export const newService = (hourPrice: number): ServiceDraft => ({
  code: '',
  name: '',
  goodsSource: 'LOCAL',
  status: '0',
  hourPrice,
  ...sameHours(100),
})

export const draftOf = (service: LocalServiceItem): ServiceDraft => ({
  ...sameHours(100),
  ...service,
  hourPrice: service.hourPrice ?? 5000,
})

/** What the backend saves of a service; one without a code is new. */
export const serviceSubmission = (service: ServiceDraft): ServiceItemSaveRequest => ({
  goodsCode: service.code,
  ...(service.code && { originGoodsCode: service.code }),
  goodsName: service.name,
  goodsSource: 'LOCAL',
  status: service.status,
  comment: service.comment ?? '',
  categoryName: categoryNameOf(service),
  preBusinessCategoryCode: service.preBusinessCategoryCode ?? '',
  preBusinessCategoryName: service.preBusinessCategoryName ?? '',
  businessCategoryCode: service.businessCategoryCode ?? null,
  businessCategoryName: service.businessCategoryName ?? '',
  businessCategory: service.businessCategory ?? '',
  hourPrice: service.hourPrice,
  ahour: service.ahour,
  bhour: service.bhour,
  chour: service.chour,
  dhour: service.dhour,
  ehour: service.ehour,
  fhour: service.fhour,
  aprice: service.hourPrice,
  bprice: service.hourPrice,
  cprice: service.hourPrice,
  dprice: service.hourPrice,
  eprice: service.hourPrice,
  fprice: service.hourPrice,
})
