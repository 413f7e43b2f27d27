/**
 * For buttons: the second half of a double tap does nothing. Neither the button, nor its form, nor
 * the card around it gets it.
 *
 *     const isSecond = tapLock()
 *     function onClick(event: MouseEvent) {
 *       if (!isSecond(event, 300)) emit('click', event)
 *     }
 */
export function tapLock() {
  let isResting = false
  return (event: Event, rest: number) => {
    if (isResting) {
      event.preventDefault()
      event.stopPropagation()
      return true
    }
    isResting = true
    setTimeout(() => (isResting = false), rest)
    return false
  }
}
