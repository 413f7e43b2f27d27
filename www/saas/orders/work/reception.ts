import { stateOf } from '@shared/stateOf'
import type { Fact } from '@saas/components/blocks/FactsCard.vue'
import { formatTime } from '@saas/frame/utils/timeUtils'
import { OIL_MASS } from '../values'
import type { WorkOrder } from './api'

const inKm = (mileage?: number | string | null) =>
  mileage == null || mileage === '' ? undefined : `${mileage} KM`

/** When and how the car came in. */
export const receptionFacts = (order: WorkOrder): Fact[] => [
  { label: '进场时间', value: formatTime(order.arrivalTime) },
  { label: '预计交车时间', value: formatTime(order.estimatedDeliveryTime) },
  { label: '进场里程', value: inKm(order.mileage) },
  { label: '下次保养里程', value: inKm(order.nextMaintainMileageDate) },
  { label: '进店油表', value: stateOf(OIL_MASS, order.oilMass).label },
]
