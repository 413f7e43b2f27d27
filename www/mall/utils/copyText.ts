import { nextTick } from 'vue'
import { toast } from '../dialogs/toast'

/**
 * Copies what the element holds in `data-clipboard-text`, and tells how it went. Call it from the
 * element's click handler: web views copy only what the user asks for.
 */
export async function copyText(target: Element | string) {
  // The handler may just have changed the text.
  await nextTick()
  const element = typeof target === 'string' ? document.querySelector(target) : target
  const done = copy(element?.getAttribute('data-clipboard-text') ?? '')
  toast(done ? '复制成功' : '复制失败', { type: done ? 'success' : 'error' })
}

/** The clipboard of `navigator` is refused to pages opened from a local file. */
function copy(text: string) {
  if (!text) return false
  const field = document.createElement('textarea')
  field.value = text
  // Neither scrolls the page nor opens the keyboard.
  field.readOnly = true
  field.style.cssText = 'position: fixed; top: 0; opacity: 0'
  document.body.appendChild(field)
  field.select()
  field.setSelectionRange(0, text.length)
  try {
    return document.execCommand('copy')
  } catch {
    return false
  } finally {
    field.remove()
  }
}
