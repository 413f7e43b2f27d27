import { wearColors } from '@mall/colors'
import { isOv } from '@mall/host/ua'
import { askedPage } from '@mall/router/launch'
import { startMall } from '@mall/startMall'
import { quietly } from '@mall/tracking/clients'
import { startAnalytics } from '@mall/tracking/startAnalytics'
import { env } from './frame/env'
import { toLogin } from './frame/login'
import { closeWebView, navigationBarHidden } from './frame/nativeApi'
import { framePages } from './frame/routes'
import { goodsPages } from './goods/routes'

const pages = { ...framePages, ...goodsPages }

declare module '@mall/router/pages' {
  interface PathsOfMalls {
    prt: keyof typeof pages
  }
}

declare global {
  interface Window {
    /** When the host began to load the package, in ms. */
    BIZ_LOAD_START?: number
  }
}

wearColors('prt')
void navigationBarHidden()

startMall({
  pages,
  login: toLogin,
  // Its links encode the query once more than the other mall's.
  asked: askedPage(2),
  keepsAllPages: true,
  leave: () => closeWebView(),
})

if (isOv()) {
  const { BIZ_LOAD_START: start } = window
  const type = 'h5LoadEnd'
  const content = { duration: Date.now() - Number(start) }
  quietly(() => start && window.monitor?.report({ category: type, type, content }))
} else {
  // The shell's client reports to another project.
  window.loaderAnalyticsJs = startAnalytics({ showLog: env.envName !== 'prod' })
}
