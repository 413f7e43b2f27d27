import { isInApp } from '../utils/commonUtils'
import { nativeTransport } from './nativeTransport'

export interface TrackEvent {
  eventName: string
  data: Record<string, unknown>
}

// Goes round the request layer, which tracks its own failures. Nobody waits for the host's answer:
// not every host gives one.
function tell(method: string, data: unknown) {
  if (isInApp()) nativeTransport(method, data).catch(() => {})
}

/** Sends an analytics event through the host. Outside a host, and when it fails, nothing happens. */
export const trackSA = (event: TrackEvent) => tell('trackSA', event)

/** Records a step of the start-up load with the host. */
export const addTrack = (step: { name: string }) => tell('trackKeyLoadStepDuration', step)

const tracked = new Set<string>()

/** Each event name is sent once in the page's life. */
export function trackOnce(event: TrackEvent) {
  if (tracked.has(event.eventName)) return
  tracked.add(event.eventName)
  trackSA(event)
}

let loadEnded = false

/** Marks the end of the start-up load; only the first call counts. */
export function trackLoadEnd() {
  if (loadEnded) return
  loadEnded = true
  addTrack({ name: 'h5_loadend' })
}
