import { reactive, type Ref } from 'vue'
import { showToast } from 'vant'
import { recordName } from '@shared/recordName'
import { toastThen } from '@shared/toastThen'
import { useChange } from '@shared/useChange'
import { useIsShown } from '@shared/useIsShown'
import type { Reloadable } from '@shared/useRecord'
import { core } from '@saas/frame/core'
import { leaveFor } from '@saas/frame/router/goBack'
import { useKeptPage } from '@saas/frame/router/keptPages'
import type { Id } from '@saas/frame/types'
import { createReservation, getUserReserveList, type ReservationDraft } from '../api'

/**
 * Makes a reservation of a form. When no answer comes the place may be taken: before the form can be
 * sent again, the user sees what the customer has reserved. The form waits meanwhile.
 */
export function useReserving(
  draft: Ref<ReservationDraft | undefined>,
  isFilledIn: () => Promise<boolean>,
  waitReserveId?: () => Id | undefined,
) {
  /** Where the new one will stand. */
  const family = () => (draft.value!.orderIdList.length ? 'zelvo' : 'saas')

  const isShown = useIsShown()
  let isLooking = false
  useKeptPage({
    keepFor: ({ matched }) =>
      matched.some(
        ({ name }) => name === 'reservationSelectCar' || (isLooking && name === 'userReservation'),
      ),
  })

  const reserved: Reloadable = reactive({
    async reload() {
      reserved.state = 'loading'
      const { mobile } = draft.value!
      const params = { telephone: btoa(mobile), status: family().toUpperCase() }
      const found = await getUserReserveList({ mobile }).catch(() => undefined)
      reserved.state = found && isShown.value ? 'ready' : 'failed'
      if (reserved.state === 'failed') return
      isLooking = true
      await core.router.push({ name: 'userReservationList', params })
      isLooking = false
      showToast('刚才的预约可能已经创建，请先查看')
    },
  })

  return useChange(
    () => recordName('reservation', draft.value?.mobile),
    async () => {
      if (!(await isFilledIn())) return
      const type = family()
      await createReservation(draft.value!, waitReserveId?.())
      return toastThen('创建成功', () => leaveFor({ name: 'reserveManageList', params: { type } }))
    },
    reserved,
    async () => {
      await reserved.reload()
      return false
    },
  )
}
