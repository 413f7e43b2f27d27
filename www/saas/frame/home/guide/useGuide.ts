import { ref, watch } from 'vue'
import { Bus } from '../../bus'
import { eventNames } from '../../eventNames'
import { CUserInfo } from '../../utils/commonUtils'

const lastStep = 3

/** The home page's guide: its steps from 1 on, then, and on a device that has seen it, 0. */
export function useGuide() {
  const step = ref(CUserInfo.getLocal('hadInToPage') ? 0 : 1)

  function goOn() {
    if (step.value === lastStep) CUserInfo.setLocal('hadInToPage', true)
    step.value = (step.value + 1) % (lastStep + 1)
  }

  // Notices wait for it.
  watch(step, (now) => now || Bus.emit(eventNames.GUIDE_END), { immediate: true })

  return { step, goOn }
}
