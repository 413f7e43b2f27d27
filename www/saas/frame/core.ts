import type { Router } from 'vue-router'

export interface TrackEvent {
  eventName: string
  data: Record<string, unknown>
}

/**
 * The pieces of the frame that need each other in a circle: requests need the token and the
 * tracker, which need requests; stores need the router, which needs stores. The entry puts them in
 * before the first page; modules read them when they are called, never while they load.
 */
export const core = {
  accessToken: (): string => '',
  track: (_event: TrackEvent): void => {},
  router: undefined as unknown as Router,
}
