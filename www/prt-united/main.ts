/*
 * Starts the mall: joins the areas' page tables, sets the colours for the host, and hands pages,
 * login and navigation to `startMall`, whose app the clients then get.
 */
import { wearColors } from '@mall/colors'
import { untoldTopInset } from '@mall/components/screenInsets'
import { getUserEnv, isOv, isPrtH5 } from '@mall/host/ua'
import { askedPage } from '@mall/router/launch'
import { startMall } from '@mall/startMall'
import { afterSalesPages } from './after-sales/routes'
import { cartPages } from './cart/routes'
import { demandPages } from './demands/routes'
import { leave, onBackButton, skips } from './frame/back'
import { startClients } from './frame/clients'
import { toLogin } from './frame/login'
import { hideTitleBar } from './frame/nativeApi'
import { pictures } from './frame/pictures'
import { framePages } from './frame/routes'
import { rebatePages } from './rebates/routes'

/**
 * Where two tables share a path, the later one wins without a warning.
 */
const pages = {
  ...framePages,
  ...demandPages,
  ...cartPages,
  ...afterSalesPages,
  ...rebatePages,
}

declare module '@mall/router/pages' {
  interface PathsOfMalls {
    'prt-united': keyof typeof pages
  }
}

const family = isPrtH5() ? 'prt' : getUserEnv()
wearColors(family, { titleInAccent: family === 'prt' && !isOv() })
// Not awaited, and a failure only warns: the mall starts even if the host keeps its title bar.
hideTitleBar().catch((failure: unknown) => console.warn('title bar:', failure))

const app = startMall({
  pages,
  pictures,
  login: toLogin,
  // Elsewhere the address names the page.
  asked: isOv() ? askedPage() : undefined,
  leastTop: untoldTopInset(),
  skips,
  leave,
  onBackButton,
})
startClients(app)
