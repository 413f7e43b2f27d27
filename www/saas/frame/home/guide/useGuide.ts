import { computed, ref, watch } from 'vue'
import { Bus } from '../../bus'
import { eventNames } from '../../eventNames'
import { useAuthStore } from '../../session/store'
import { CUserInfo } from '../../utils/commonUtils'

const lastStep = 3

/**
 * The home page's guide: `step` counts from 1 on. It is 0 after the last one, on a device that has
 * seen them, and as long as there is nothing to explain yet.
 */
export function useGuide() {
  const step = ref(CUserInfo.getLocal('hadInToPage') ? 0 : 1)

  function goOn() {
    if (step.value === lastStep) CUserInfo.setLocal('hadInToPage', true)
    step.value = (step.value + 1) % (lastStep + 1)
  }

  // Notices wait for it.
  watch(step, (now) => now || Bus.emit(eventNames.GUIDE_END), { immediate: true })

  const auth = useAuthStore()
  return { step: computed(() => (auth.isAuthorized ? step.value : 0)), goOn }
}
