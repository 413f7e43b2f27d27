import '../../public/globals'

declare global {
  interface Window {
    /** Set where a mall brings a client of its own; each settles once that is ready. */
    loaderAnalyticsJs?: Promise<unknown>
    loaderMonitorJs?: Promise<unknown>
  }
}

/**
 * Runs what reports something to `window.sensors` or `window.monitor`; neither is there when its
 * script could not be loaded. A failure is logged and never disturbs the page.
 */
export function quietly(report: () => void) {
  try {
    report()
  } catch (failure) {
    console.error('not reported:', failure)
  }
}
