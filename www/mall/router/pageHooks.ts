import { inject, type InjectionKey, onActivated, onScopeDispose } from 'vue'

/** Runs when the pages above this one have been left and it is shown again. */
export function onReturn(run: () => unknown) {
  let isFirstTime = true
  onActivated(() => {
    if (!isFirstTime) run()
    isFirstTime = false
  })
}

/** Timers that go on while other pages cover this one, and end with it. */
export function usePageTimers() {
  const timers = new Set<ReturnType<typeof setTimeout>>()
  const clear = () => {
    timers.forEach(clearTimeout)
    timers.clear()
  }
  onScopeDispose(clear)

  const after = (delay: number, run: () => unknown) => {
    const timer = setTimeout(() => {
      timers.delete(timer)
      run()
    }, delay)
    timers.add(timer)
  }
  return { after, clear }
}

export const backButtonKey: InjectionKey<(run: () => unknown) => void> = Symbol('backButton')

/** What the header's back button does on this page in place of going back. */
export const useBackButton = (run: () => unknown) => inject(backButtonKey, () => {})(run)
