import { showToast } from 'vant'

/**
 * For fields that put a number right when they are left. The tap that has left the field does nothing
 * else: a form would send a number that nobody has read.
 */
export function tellCorrection(text: string) {
  showToast(text)
  const refuse = (tap: Event) => {
    tap.preventDefault()
    tap.stopPropagation()
  }
  window.addEventListener('click', refuse, { capture: true, once: true })
  window.setTimeout(() => window.removeEventListener('click', refuse, true), 300)
}
