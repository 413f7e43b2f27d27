import { eventName } from '@saas/frame/eventNames'
import type { Assignee, OrderServiceLine } from '../lines/line'

export type Technician = Pick<Assignee, 'assigneeId' | 'assigneeName'>

/** Who does a service; wash orders name the one in charge apart. */
export type Technicians = Pick<
  OrderServiceLine,
  'assignees' | 'assigneeNames' | 'assigneeId' | 'assigneeName'
>

/** Those of a line; goods have none. */
export function techniciansIn(line: object): Technicians {
  const { assignees, assigneeNames, assigneeId, assigneeName } = line as Technicians
  return { assignees, assigneeNames, assigneeId, assigneeName }
}

/** The technicians that were chosen, for one service or for several. */
export const TECHNICIANS_CHOSEN = eventName<Technician[]>('select_assignees')

/** The technicians of all services of an order form, in the form's order. */
export const SERVICES_DISPATCHED = eventName<Technicians[]>('dispatch')

/** The first one chosen answers for the service. */
export const techniciansOf = (chosen: readonly Technician[]): Technicians => ({
  assignees: chosen.map((one, place) => ({ ...one, orderNumber: place ? 0 : 1 })),
  assigneeNames: chosen.map(({ assigneeName }) => assigneeName),
  assigneeId: chosen[0]?.assigneeId ?? '',
  assigneeName: chosen[0]?.assigneeName ?? '',
})
