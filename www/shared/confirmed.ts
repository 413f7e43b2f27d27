import { h, render } from 'vue'
import { Dialog, type DialogProps } from 'vant'
import 'vant/es/dialog/style'
import { useIsShown } from './useIsShown'

const open = new Set<() => void>()

/**
 * Asks the user: `if (await confirmed({ title: '确定作废该订单吗？' }))`. Whoever leaves the page
 * instead has not confirmed.
 */
export const confirmed = (
  question: Partial<Omit<DialogProps, 'show' | 'beforeClose'>>,
  /** Makes the question needless: then it closes by itself. */
  end?: Promise<unknown>,
) =>
  new Promise<boolean>((resolve) => {
    const place = document.body.appendChild(document.createElement('div'))
    const draw = (show: boolean) =>
      render(
        h(Dialog, {
          showCancelButton: true,
          transitionAppear: true,
          ...question,
          show,
          onConfirm: () => resolve(true),
          // By whichever way it closes; a back button tells only this.
          'onUpdate:show': close,
          onClosed() {
            render(null, place)
            place.remove()
          },
        }),
        place,
      )
    function close() {
      open.delete(close)
      resolve(false)
      draw(false)
    }
    open.add(close)
    draw(true)
    void end?.then(() => open.has(close) && close())
  })

/**
 * The same for a question that follows a load: `const ask = useConfirmed()`. Who has left the page
 * meanwhile isn't asked, and has not confirmed.
 */
export function useConfirmed(): typeof confirmed {
  const isShown = useIsShown()
  return async (question) => isShown.value && confirmed(question)
}

/** The questions of a page that is left, or of a user who is gone, are answered with "取消". */
export const refuseQuestions = () => open.forEach((close) => close())
