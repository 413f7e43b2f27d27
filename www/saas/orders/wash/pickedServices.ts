import { eventName } from '@saas/frame/eventNames'
import type { PickedService } from '@saas/goods/pickers/picked'

/** Services that were picked for a wash order. */
export const WASH_SERVICES_SELECTED = eventName<PickedService[]>('serviceSelectSubmit')
