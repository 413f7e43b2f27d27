import { h, render } from 'vue'
import DialogBox from './DialogBox.vue'

export interface DialogOptions {
  title?: string
  /** Markup of lines, paragraphs and bold words; compose it with `markup`. */
  text?: string
  confirmBtn?: string
  /** Without it there is no cancel button. */
  cancelBtn?: string
  /** A class on the dialog's root element, for the caller's own styles. */
  dialogClass?: string
}

/** Asks, and resolves when the user confirms. Cancelling rejects: callers must catch it. */
export function baseDialog({ dialogClass, ...texts }: DialogOptions): Promise<'confirmBtn'> {
  const place = document.body.appendChild(document.createElement('div'))
  return new Promise((resolve, reject) => {
    const dialog = h(DialogBox, {
      ...texts,
      class: dialogClass,
      onConfirm: () => resolve('confirmBtn'),
      onCancel: () => reject(new Error('cancelBtn')),
      onClosed() {
        render(null, place)
        place.remove()
      },
    })
    render(dialog, place)
  })
}
