import { promiseTimeout, until } from '@vueuse/core'
import { oneAtATime } from './oneAtATime'
import { useIsShown } from './useIsShown'

/** A second tap on what opens the dialog isn't one on the page behind it. */
const TIME_TO_OPEN = 1500

/**
 * For what the user does in a dialog of the host: its scanner, cashier or picker. One opens at a time,
 * but some hosts say nothing when it is left: whoever taps the page, or has left it, is done with the
 * dialog. An answer that comes late still counts, with all that the action does then:
 *
 *     const choose = useHostDialog(async () => {
 *       const { data } = await selectAddress()
 *       if (data) store.addressInfo = data
 *     })
 */
export function useHostDialog<Args extends unknown[]>(action: (...args: Args) => Promise<unknown>) {
  const isShown = useIsShown()

  async function backOnPage() {
    await promiseTimeout(TIME_TO_OPEN)
    const isTouched = new Promise((resolve) => {
      document.addEventListener('touchstart', resolve, { once: true, capture: true })
    })
    await Promise.race([isTouched, until(isShown).toBe(false)])
  }

  return oneAtATime(async (...args: Args): Promise<void> => {
    await Promise.race([action(...args), backOnPage()])
  })
}
