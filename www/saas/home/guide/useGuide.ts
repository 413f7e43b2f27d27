import { computed, type Component, ref, shallowRef, watch } from 'vue'
import { Bus } from '@saas/frame/bus'
import { eventNames } from '@saas/frame/eventNames'
import { useAuthStore } from '@saas/frame/session/store'
import { CUserInfo } from '@saas/frame/utils/commonUtils'

const lastStep = 3

/**
 * The home page's guide: `step` counts from 1 on. It is 0 after the last one, on a device that has
 * seen them, and as long as there is nothing to explain yet. `GuideStep` has the words: they are
 * fetched when the page stands.
 */
export function useGuide() {
  const auth = useAuthStore()
  const step = ref(CUserInfo.getLocal('hadInToPage') ? 0 : 1)
  const GuideStep = shallowRef<Component>()

  function goOn() {
    if (step.value === lastStep) CUserInfo.setLocal('hadInToPage', true)
    step.value = (step.value + 1) % (lastStep + 1)
  }

  watch(
    () => auth.isAuthorized && step.value > 0,
    async (begins) => {
      if (!begins) return
      try {
        GuideStep.value = (await import('./GuideStep.vue')).default
      } catch {
        step.value = 0
      }
    },
    { immediate: true },
  )

  // Notices wait for it.
  watch(step, (now) => now || Bus.emit(eventNames.GUIDE_END), { immediate: true })

  const shown = computed(() => (auth.isAuthorized && GuideStep.value ? step.value : 0))
  return { step: shown, goOn, GuideStep }
}
