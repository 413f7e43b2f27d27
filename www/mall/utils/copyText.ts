import { copyToClipboard } from '@shared/copyToClipboard'
import { toast } from '../dialogs/toast'

/** Copies a text and tells how it went; web views only do so from a click handler. */
export function copyText(text: string) {
  const done = copyToClipboard(text)
  toast(done ? '复制成功' : '复制失败', { type: done ? 'success' : 'error' })
}
