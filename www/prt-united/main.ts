import { wearColors } from '@mall/colors'
import { getUserEnv, isOv, isPrtH5 } from '@mall/host/ua'
import { untoldTopInset } from '@mall/components/screenInsets'
import { askedPage } from '@mall/router/launch'
import { startMall } from '@mall/startMall'
import { tradePages } from './cart/routes'
import { demandPages } from './demands/routes'
import { leave, onBackButton, skips } from './frame/back'
import { startClients } from './frame/clients'
import { toLogin } from './frame/login'
import { hideTitleBar } from './frame/nativeApi'
import { pictures } from './frame/pictures'
import { framePages } from './frame/routes'

const pages = { ...framePages, ...demandPages, ...tradePages }

declare module '@mall/router/pages' {
  interface PathsOfMalls {
    'prt-united': keyof typeof pages
  }
}

const family = isPrtH5() ? 'prt' : getUserEnv()
wearColors(family, { titleInAccent: family === 'prt' && !isOv() })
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
