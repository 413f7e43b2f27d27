import type { App } from 'vue'
import { trackSA } from '../host/hostTracking'

interface PageError {
  errorType: string
  errorMessage: string
  errorSource: string
  errorContent: string
  desc: string
}

export function reportError(error: Partial<PageError>) {
  const empty = { errorType: '', errorMessage: '', errorSource: '', errorContent: '', desc: '' }
  trackSA({ eventName: 'h5_saas_error', data: { ...empty, ...error, status: 'error' } })
}

/** A refused request is no error of the page: it rejects with the answer, and its own layer tracks it. */
export function viewErrorHandler(error: unknown, _component: unknown, info: string) {
  if (!(error instanceof Error)) return
  // The framework leaves the console to its handler.
  console.error(error)
  reportError({ errorType: 'viewError', errorMessage: error.message, desc: info })
}

const loadFailures: Record<string, string> = {
  img: '图片加载异常',
  link: '样式加载异常',
  style: '样式加载异常',
}

function loadFailure(element: Element): Partial<PageError> {
  const { src, href } = element as Partial<HTMLImageElement & HTMLLinkElement>
  return {
    desc: loadFailures[element.tagName.toLowerCase()] ?? '脚本加载异常',
    errorMessage: element.outerHTML,
    errorSource: src || href || '',
  }
}

const scriptError = ({ message, filename, error }: ErrorEvent): Partial<PageError> => ({
  desc: '脚本执行错误',
  errorMessage: message,
  errorSource: filename,
  errorContent: error?.stack ?? '',
})

/** Reports the errors of the page and of its views. The entry installs it before the first page. */
export const pageErrors = {
  install(app: App) {
    app.config.errorHandler = viewErrorHandler
    window.addEventListener('unhandledrejection', ({ reason }) => {
      if (reason instanceof Error) reportError({ errorType: 'browserError', desc: reason.message })
    })
    // Elements that fail to load tell it only in the capture phase.
    const listener = (event: ErrorEvent) => {
      const { target } = event
      const found = target instanceof Element ? loadFailure(target) : scriptError(event)
      reportError({ errorType: 'resourceError', ...found })
    }
    window.addEventListener('error', listener, true)
  },
}
