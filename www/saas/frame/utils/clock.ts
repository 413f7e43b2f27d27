import { createGlobalState, useNow } from '@vueuse/core'
import { onHostShown } from '../host/onHostShown'

/**
 * The present minute. The app stays in memory overnight, and what a page works out from the date has to
 * follow it: `const now = useClock()`.
 */
export const useClock = createGlobalState(() => {
  const now = useNow({ interval: 60_000 })
  onHostShown(() => (now.value = new Date()))
  return now
})
