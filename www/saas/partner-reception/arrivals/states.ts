import type { Action } from '@saas/components/actions/action'
import type { ArriveRecord, ArriveState } from './api'

export type ArrivalTab = 'QUEUING' | 'IN_STORE' | 'CONSUME_LEAVE' | 'NOT_CONSUME_LEAVE'

/** The lists, by their names in addresses. */
export const ARRIVE_STATUS: {
  value: ArrivalTab
  state: ArriveState
  label: string
  /** Says how many cars there are. */
  hasCount?: boolean
  /** How long a car has been in this state matters. */
  timeLabel?: string
}[] = [
  { value: 'QUEUING', state: 'InTheLine', label: '排队中', hasCount: true, timeLabel: '排队' },
  { value: 'IN_STORE', state: 'Working', label: '已在店', hasCount: true, timeLabel: '在店' },
  { value: 'CONSUME_LEAVE', state: 'Finished', label: '已消费离店' },
  { value: 'NOT_CONSUME_LEAVE', state: 'ClosedLeave', label: '未消费离店' },
]

/** The lines in which nobody has received the car yet. */
export const waitingLines = ({ bayNumbers }: Pick<ArriveRecord, 'bayNumbers'>) =>
  (bayNumbers ?? []).filter(({ status }) => status === 0)

export const isHere = ({ status }: Pick<ArriveRecord, 'status'>) =>
  status === 'InTheLine' || status === 'Working'

/** A colleague has been quicker. */
export const HAS_CHANGED = '车辆状态已变化，请查看后再操作'

/** What the shop can do with a car, until it has left. */
export function arrivalActions(
  arrival: Pick<ArriveRecord, 'status' | 'bayNumbers'>,
): Action<'cancelQueue' | 'leave' | 'receive'>[] {
  const receive = { key: 'receive', text: '开始接车' } as const
  if (arrival.status === 'InTheLine') {
    return [{ key: 'cancelQueue', text: '取消排队', plain: true }, receive]
  }
  if (arrival.status !== 'Working') return []
  const isWaiting = waitingLines(arrival).length > 0
  const leave = { key: 'leave', text: '取车离店', plain: isWaiting } as const
  return isWaiting ? [leave, receive] : [leave]
}

/** Why the car has left. */
export function leaveReason({ status, cancelReason, customCancelReason }: ArriveRecord) {
  return status === 'Finished' ? '完工取车' : cancelReason || customCancelReason
}
