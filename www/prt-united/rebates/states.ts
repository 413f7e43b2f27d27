/*
 * Derives enrolment, and the label and colour of an activity, from `actionStatus` and
 * `participatorStatus` together.
 */
import { stateOf } from '@shared/stateOf'
import type { Activity } from './api'

/** How far the shop is in an activity. */
export const activityStates = [
  { value: 0, label: '已报名', color: 'var(--danger)' },
  { value: 1, label: '履约中', color: 'var(--pay)' },
  { value: 2, label: '待返利', color: 'var(--pay)' },
  { value: 3, label: '已完成', color: 'var(--done)' },
  { value: 4, label: '已结束', color: 'var(--text-hint)' },
]

/**
 * An `actionStatus` of 0 proves nothing by itself; then `participatorStatus` must be 1.
 */
export const isEnrolled = ({ actionStatus, participatorStatus }: Activity) =>
  !!actionStatus || participatorStatus === 1

/**
 * Status 0 reads 待报名 with `participatorStatus` 0 but 已报名 with 1.
 */
export const stateOfActivity = ({ actionStatus, participatorStatus }: Activity) =>
  actionStatus == null || (actionStatus === 0 && participatorStatus === 0)
    ? { label: '待报名', color: 'var(--danger)' }
    : stateOf(activityStates, actionStatus)
