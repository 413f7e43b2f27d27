import { eventName } from '@saas/frame/eventNames'
import type { PickedService } from '@saas/goods/pickers/picked'

/** Services that were picked for a wash order. */
export const WASH_SERVICES_SELECTED = eventName<PickedService[]>('serviceSelectSubmit')

/** What takes the place of a card's item on a wash order; `index` tells the line. */
export const WASH_SERVICE_REPLACED = eventName<{
  /** One service, or none. */
  data: PickedService[]
  index: number
}>('cardReplace')
