import { type DialogOptions, showConfirmDialog } from 'vant'
import 'vant/es/dialog/style'

/** Asks the user: `if (await confirmed({ title: '确定作废该订单吗？' }))`. */
export const confirmed = (question: DialogOptions) =>
  new Promise<boolean>((resolve) => {
    const refuse = () => resolve(false)
    // The kit leaves a question unanswered that the back button closes.
    window.addEventListener('popstate', refuse, { once: true })
    showConfirmDialog(question)
      .then(() => resolve(true), refuse)
      .finally(() => window.removeEventListener('popstate', refuse))
  })
