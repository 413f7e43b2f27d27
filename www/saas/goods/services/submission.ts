import type { HourHundredths } from '@saas/frame/utils/hours'
import { categoryNameOf } from '../categories/categoryNameOf'
import type { ClassHours, LocalServiceItem, ServiceItemSaveRequest } from './api'

/** One for each class of cars. */
const hourFields = ['ahour', 'bhour', 'chour', 'dhour', 'ehour', 'fhour'] as const

const classHours = (hoursOf: (field: keyof ClassHours) => HourHundredths) =>
  Object.fromEntries(hourFields.map((field) => [field, hoursOf(field)])) as unknown as ClassHours

/** The same hours for all cars. */
export const sameHours = (hours: HourHundredths) => classHours(() => hours)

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
  ...service,
  // Not every service has hours for every class.
  ...classHours((field) => service[field] ?? 100),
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
