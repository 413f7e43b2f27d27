import { confirmed } from '@shared/confirmed'
import { plainMarkup } from '@shared/plainMarkup'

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

/**
 * Tells or asks something, and resolves when the user confirms. Cancelling rejects, and so does
 * leaving the page: callers must catch it. `confirmed` asks for a mere yes or no.
 */
export async function baseDialog(options: DialogOptions): Promise<'confirmBtn'> {
  const isConfirmed = await confirmed({
    title: options.title,
    message: plainMarkup(options.text || '内容'),
    allowHtml: true,
    confirmButtonText: options.confirmBtn || '知道了',
    cancelButtonText: options.cancelBtn,
    showCancelButton: !!options.cancelBtn,
    className: options.dialogClass,
  })
  if (!isConfirmed) throw new Error('cancelBtn')
  return 'confirmBtn'
}
