import { inject, onMounted, onUnmounted } from 'vue'
import { Bus } from '../bus'
import type { EventName } from '../eventNames'
import { latestNavigation } from './onEntered'
import { pageKey } from './wrapPage'

interface Asker {
  event: string
  page: { shown: number }
}

const askers = new Set<Asker>()

/** The last answer, if nobody heard it, and where it was given. */
let unheard: { event: string; payload: unknown; at: unknown } | undefined

/**
 * Takes what a picker hands back. Of several kept pages that wait for the event, only the one shown
 * last gets it: it opened the picker.
 *
 * When the app is loaded again while the picker is open, the page behind it is built after the
 * choice. It still gets it if it says `late`. The picker has forgotten what was chosen before, so
 * that is for a choice that stands by itself, not for a list.
 */
export function useBusAnswer<Payload>(
  event: EventName<Payload>,
  handler: (payload: Payload) => void,
  { late = false } = {},
) {
  const asker: Asker = { event, page: inject(pageKey, { shown: 0 }) }

  const listener = (payload: Payload) => {
    const others = [...askers].filter((other) => other.event === event)
    if (others.every(({ page }) => page.shown <= asker.page.shown)) handler(payload)
  }

  askers.add(asker)
  Bus.on(event, listener)
  onMounted(() => {
    if (!late || unheard?.event !== event || unheard.at !== latestNavigation()?.[1]) return
    const { payload } = unheard
    unheard = undefined
    handler(payload as Payload)
  })
  onUnmounted(() => {
    askers.delete(asker)
    Bus.off(event, listener)
  })
}

/** Hands a picker's choice back to the page that opened the picker. */
export function answer<Payload>(event: EventName<Payload>, payload: NoInfer<Payload>) {
  const isHeard = [...askers].some((asker) => asker.event === event)
  unheard = isHeard ? undefined : { event, payload, at: latestNavigation()?.[0] }
  Bus.emit(event, payload)
}
