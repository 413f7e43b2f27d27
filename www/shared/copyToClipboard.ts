/**
 * Copies a text, and tells whether it went; call it from a click handler. The old way, since the
 * clipboard of `navigator` is refused to pages opened from a local file.
 */
export function copyToClipboard(text: string): boolean {
  if (!text) return false
  const field = document.createElement('textarea')
  field.value = text
  // Neither scrolls the page nor opens the keyboard.
  field.readOnly = true
  field.style.cssText = 'position: fixed; top: 0; opacity: 0'
  document.body.append(field)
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
