import { useEventListener } from '@vueuse/core'

/** For a product's frame: on Android the keyboard covers the field that it was opened for. */
export function useFieldInView() {
  if (!/android/i.test(navigator.userAgent)) return
  useEventListener('resize', () => {
    const field = document.activeElement
    if (field?.matches('input, textarea')) {
      setTimeout(() => field.scrollIntoView({ block: 'nearest' }), 100)
    }
  })
}
