import type { Ref } from 'vue'
import { recordName } from '@shared/recordName'
import { toastThen } from '@shared/toastThen'
import { isUnanswered, useSubmit } from '@shared/useChange'
import { useIsShown } from '@shared/useIsShown'
import { core } from '@saas/frame/core'
import { leaveFor } from '@saas/frame/router/goBack'
import { useKeptPage } from '@saas/frame/router/keptPages'
import type { Id } from '@saas/frame/types'
import { createReservation, getUserReserveList, type ReservationDraft } from '../api'
import { hasReserved, listOf } from '../families'

/**
 * Makes a reservation of a form. When no answer comes the place may be taken: the user sees what the
 * customer has reserved. The form waits meanwhile, and asks before it is sent again.
 */
export function useReserving(
  draft: Ref<ReservationDraft | undefined>,
  isFilledIn: () => Promise<boolean>,
  waitReserveId: () => Id | undefined,
) {
  /** Where the new one will stand. */
  const family = () => listOf(draft.value!.orderIdList.length ? 'zelvo' : 'saas')

  const isShown = useIsShown()
  let isLooking = false
  useKeptPage({
    keepFor: ({ matched }) =>
      matched.some(
        ({ name }) => name === 'reservationSelectCar' || (isLooking && name === 'userReservation'),
      ),
  })

  async function showReserved() {
    const { mobile } = draft.value!
    const found = await getUserReserveList({ mobile }).catch(() => undefined)
    if (!hasReserved(found) || !isShown.value) return
    isLooking = true
    const params = { telephone: btoa(mobile), status: family().toUpperCase() }
    await core.router.push({ name: 'userReservationList', params })
    isLooking = false
  }

  return useSubmit(
    () => recordName('reservation', draft.value?.mobile),
    async () => {
      if (!(await isFilledIn())) return
      const type = family()
      try {
        await createReservation(draft.value!, waitReserveId())
      } catch (failure) {
        if (isUnanswered(failure)) await showReserved()
        throw failure
      }
      return toastThen('创建成功', () => leaveFor({ name: 'reserveManageList', params: { type } }))
    },
    { adds: 'reservation' },
  )
}
