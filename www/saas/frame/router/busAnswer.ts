import { inject, onUnmounted } from 'vue'
import { Bus } from '../bus'
import type { EventName } from '../eventNames'
import { pageKey } from './wrapPage'

interface Asker {
  event: string
  page: { shown: number }
}

const askers = new Set<Asker>()

/**
 * Takes what a picker hands back. Of several kept pages that wait for the event, only the one shown
 * last gets it: it opened the picker.
 */
export function useBusAnswer<Payload>(
  event: EventName<Payload>,
  handler: (payload: Payload) => void,
) {
  const asker: Asker = { event, page: inject(pageKey, { shown: 0 }) }

  const listener = (payload: Payload) => {
    const others = [...askers].filter((other) => other.event === event)
    if (others.every(({ page }) => page.shown <= asker.page.shown)) handler(payload)
  }

  askers.add(asker)
  Bus.on(event, listener)
  onUnmounted(() => {
    askers.delete(asker)
    Bus.off(event, listener)
  })
}

/** Hands a picker's choice back to the page that opened the picker. */
export const answer = <Payload>(event: EventName<Payload>, payload: NoInfer<Payload>) =>
  Bus.emit(event, payload)
