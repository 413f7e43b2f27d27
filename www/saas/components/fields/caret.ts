/**
 * For a field that has just been tapped into. A number is selected: what is typed replaces it. In a
 * text, the caret of a tap beside it stands at its end, not before it.
 */
export function placeCaret({ target }: Event) {
  if (!(target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement)) return
  const { value } = target
  // The tap itself sets the caret after this.
  setTimeout(() => {
    // Some type at once.
    if (target.value !== value) return
    if (/numeric|decimal/.test(target.inputMode)) target.select()
    else if (target.selectionEnd === 0) target.setSelectionRange(9999, 9999)
  })
}
