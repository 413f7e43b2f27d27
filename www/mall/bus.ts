import { useEventBus } from '@vueuse/core'

/** What pages tell each other. A listener added while a component sets up leaves with it. */
export const bus = {
  /** A case was changed: the page that shows it loads it again. */
  refreshDetail: useEventBus<void>('refreshDetail'),
}
