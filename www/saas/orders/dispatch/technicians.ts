import { eventName } from '@saas/frame/eventNames'
import type { Assignee } from '../lines/line'
import type { WorkshopService } from '../workshopOrder'

export type Technician = Pick<Assignee, 'assigneeId' | 'assigneeName'>

/** Who does a service. */
export type Technicians = Pick<WorkshopService, 'assignees' | 'assigneeNames'>

/** The technicians that were chosen, for one service or for several. */
export const TECHNICIANS_CHOSEN = eventName<Technician[]>('select_assignees')

/** The technicians of all services of an order form, in the form's order. */
export const SERVICES_DISPATCHED = eventName<Technicians[]>('dispatch')

/** The first one chosen answers for the service. */
export const techniciansOf = (chosen: readonly Technician[]): Technicians => ({
  assignees: chosen.map((one, place) => ({ ...one, orderNumber: place ? 0 : 1 })),
  assigneeNames: chosen.map(({ assigneeName }) => assigneeName),
})
