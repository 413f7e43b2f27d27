/*
 * Holds what the complaint pages share: which statuses allow which action, how a type reads, where
 * a complaint's page is, and how one is cancelled. The status checks take a complaint and compare
 * its `processStatus` with a fixed list.
 */
import { promiseTimeout } from '@vueuse/core'
import { toast } from '@mall/dialogs/toast'
import { confirmed } from '@shared/confirmed'
import { currentActor } from '../currentActor'
import { cancelComplaint, type Complaint, type ComplaintTarget } from './api'

const isOneOf =
  (...statuses: string[]) =>
  ({ processStatus }: Complaint) =>
    statuses.includes(processStatus)

export const takesPictures = isOneOf('WaitProcess', 'Processing')
/**
 * Allows one status more than `takesPictures`, so a complaint may still be cancelled when it takes
 * no more pictures.
 */
export const canBeCancelled = isOneOf('WaitProcess', 'Processing', 'CalimWaiteSubmit')

/**
 * Filtering first keeps the separator from appearing when only one of the two texts is there.
 */
export const typeText = ({ complainTypeDesc, complainTwoTypeDesc }: Complaint, between = ' - ') =>
  [complainTypeDesc, complainTwoTypeDesc].filter(Boolean).join(between)

/** The page of a complaint. */
export const pageOf = ({
  targetBillType,
  complainTargetNo,
  id,
}: ComplaintTarget & { id: number | string }) => ({
  path: '/ComplaintDetail' as const,
  query: {
    prePage: 'h5',
    id,
    [targetBillType === 'order' ? 'orderNo' : 'inquiryNo']: complainTargetNo,
  },
})

/** Cancels a complaint when the user is sure, for `useChange`. */
export async function askAndCancel(
  { id: complainId, complainNo }: Complaint,
  reload: () => Promise<unknown>,
) {
  const isSure = await confirmed({ title: '确认撤销投诉吗？', confirmButtonText: '确认' })
  if (!isSure) return undefined
  // Asked for only after the user has agreed, as the cancellation records who made it.
  const { id: operatorId, name: operatorName } = await currentActor()
  await cancelComplaint({ complainId, complainNo, operatorId, operatorName })
  // Left to the caller to run after the cancellation has succeeded; it resolves once the reload is
  // done.
  return async () => {
    toast('撤销成功')
    // The backend takes a moment.
    await promiseTimeout(1500)
    await reload()
  }
}
