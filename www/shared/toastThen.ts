import { showSuccessToast } from 'vant'

/** What follows a change, as its action gives it back: `return toastThen('已保存', goBack)`. */
export const toastThen = (text: string, goOn?: () => unknown) => () => {
  showSuccessToast(text)
  return goOn?.()
}
