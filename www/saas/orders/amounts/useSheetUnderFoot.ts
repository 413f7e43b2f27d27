import { onBeforeUnmount, ref, type ShallowRef, watch } from 'vue'
import { throttle } from '@saas/frame/utils/commonUtils'

/**
 * A sheet that rises behind the page's foot, which can still be used: `root` lies in that foot.
 * `putFootBack` belongs to the sheet's `closed`.
 */
export function useSheetUnderFoot(root: Readonly<ShallowRef<HTMLElement | null>>) {
  const isOpen = ref(false)
  const style = ref({})
  const foot = () => root.value!.closest('footer') ?? root.value!

  watch(isOpen, (shown) => {
    if (!shown) return
    foot().style.zIndex = '10000'
    style.value = { bottom: `${foot().offsetHeight}px` }
  })

  function putFootBack() {
    if (!isOpen.value) foot().style.zIndex = ''
  }
  onBeforeUnmount(() => {
    foot().style.zIndex = ''
  })

  const toggle = throttle(() => {
    isOpen.value = !isOpen.value
  }, 500)

  return { isOpen, style, toggle, putFootBack }
}
