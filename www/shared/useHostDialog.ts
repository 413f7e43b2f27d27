import { promiseTimeout, until } from '@vueuse/core'
import { useIsShown } from './useIsShown'

/** A second tap on what opens the dialog isn't one on the page behind it. */
const TIME_TO_OPEN = 1500

/**
 * For what the user does in a dialog of the host: its scanner, cashier or picker. Some hosts say nothing
 * when it is left, but whoever taps the page, or has left it, is done with the dialog: then nothing waits
 * any longer. An answer that comes late still counts, when what follows it is part of what is waited for:
 *
 *     const inHost = useHostDialog()
 *     const choose = oneAtATime(() => inHost(selectAddress().then(take)))
 */
export function useHostDialog() {
  const isShown = useIsShown()

  async function backOnPage() {
    await promiseTimeout(TIME_TO_OPEN)
    const isTouched = new Promise((resolve) => {
      document.addEventListener('touchstart', resolve, { once: true, capture: true })
    })
    await Promise.race([isTouched, until(isShown).toBe(false)])
  }

  return async (work: Promise<unknown>): Promise<void> => {
    await Promise.race([work, backOnPage()])
  }
}
