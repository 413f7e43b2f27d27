import { nextTick } from 'vue'
import { copyToClipboard } from '@shared/copyToClipboard'
import { toast } from '../dialogs/toast'

/**
 * Copies what the element holds in `data-clipboard-text`, and tells how it went. Call it from the
 * element's click handler: web views copy only what the user asks for.
 */
export async function copyText(target: Element | string) {
  // The handler may just have changed the text.
  await nextTick()
  const element = typeof target === 'string' ? document.querySelector(target) : target
  const done = copyToClipboard(element?.getAttribute('data-clipboard-text') ?? '')
  toast(done ? '复制成功' : '复制失败', { type: done ? 'success' : 'error' })
}
