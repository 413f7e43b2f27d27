import { computed, type Ref, ref, watch } from 'vue'
import { useRecord } from '@shared/useRecord'
import { useUserStore } from '@saas/frame/session/user/store'
import { useClock } from '@saas/frame/utils/clock'
import { formatDate, parseTime2Date, parseTime2Str } from '@saas/frame/utils/timeUtils'
import { type AppointmentDraft, getBookingSlots } from './api'

/** A time at which customers can come, unless it is full or over. */
export interface Slot {
  /** In milliseconds. */
  start: number
  state: 'free' | 'full' | 'over'
}

/** The times at which the customer of a draft can come, day by day, and the one that they take. */
export function useSlots(draft: Ref<AppointmentDraft>) {
  const user = useUserStore()
  const now = useClock()
  const chosenDay = ref('')
  /** Today, until another one is chosen, and again once that is over. */
  const day = computed({
    get() {
      const today = formatDate(now.value)
      return chosenDay.value > today ? chosenDay.value : today
    },
    set(date) {
      chosenDay.value = date
    },
  })

  const [found, loading] = useRecord(() => {
    const { storeId } = user.profile
    // The page may open before the user is known.
    return storeId ? { date: day.value, storeId, customerId: draft.value.customerId } : null
  }, getBookingSlots)

  const slots = computed(() =>
    found.value?.map(({ reserveStartTime, reserved }): Slot => {
      const start = parseTime2Date(reserveStartTime).getTime()
      return { start, state: start < now.value.getTime() ? 'over' : reserved ? 'full' : 'free' }
    }),
  )

  // Others book meanwhile.
  watch(slots, () => {
    const isTaken = slots.value?.some(
      ({ start, state }) => state === 'full' && start === draft.value.estimatedArriveTime,
    )
    if (isTaken) draft.value.estimatedArriveTime = undefined
  })

  /** Shows what has become of the time that is taken. */
  async function lookAgain() {
    const date = parseTime2Str(draft.value.estimatedArriveTime, 'YYYY-MM-DD')
    if (date === day.value) await loading.refresh()
    else day.value = date
  }

  return { day, slots, loading, lookAgain }
}
