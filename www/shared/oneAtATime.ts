import { ref } from 'vue'

/**
 * One tap, one request. Wraps an action that changes something: taps during a running call do
 * nothing, and every way out of the call unlocks it. `busy` is reactive, for the button's state.
 */
export function oneAtATime<Args extends unknown[], Result>(
  action: (...args: Args) => Promise<Result>,
) {
  const busy = ref(false)

  async function run(...args: Args): Promise<Result | undefined> {
    if (busy.value) return undefined
    busy.value = true
    try {
      return await action(...args)
    } finally {
      busy.value = false
    }
  }

  return Object.defineProperty(run, 'busy', { get: () => busy.value }) as typeof run & {
    readonly busy: boolean
  }
}
