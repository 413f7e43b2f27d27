import { createApp } from 'vue'
import { createPinia } from 'pinia'
import { loadKitIconFont } from '@shared/kitIconFont'
import { tapOnlyWhatStood } from '@shared/onlyWhatStood'
import '@shared/clockSetBack'
import '@shared/kitPopups'
import 'vant/es/style/base.css'
import 'vant/es/toast/style'
import '@shared/theme.css'
import { core } from './core'
import { locate } from './locate'
import { type PictureRoads, pictureRoadsKey } from './pictures/pictureRoads'
import type { AskedPage } from './router/launch'
import { createMallRouter, type MallRoutes } from './router/mallRouter'
import PageFrame from './router/PageFrame.vue'
import type { StackedPage } from './router/pageStack'
import { queryOf } from './router/query'
import { quietly } from './tracking/clients'
import { viewFault } from './tracking/viewFault'

export interface Mall extends MallRoutes {
  login: () => Promise<boolean>
  /** What the header's back button does where a page has no rule of its own; goes back by default. */
  onBackButton?: (route: StackedPage['route']) => unknown
  /** The page that the host asks for beside the address; it opens above the address's own. */
  asked?: AskedPage
  /** How users add pictures, where the mall has pages for it. */
  pictures?: PictureRoads
  /** What pages leave free at the top, in px, where the host tells no height. */
  leastTop?: number
}

/** Starts a mall in the page that the shell has loaded it into. */
export function startMall({ login, asked, leastTop, pictures, ...mall }: Mall) {
  core.login = login
  tapOnlyWhatStood()
  const { onBackButton = () => locate({ type: 'go' }), ...routes } = mall
  const { router, stack } = createMallRouter(routes)
  const app = createApp(PageFrame, { stack, leastTop, onBackButton })
  app.config.errorHandler = viewFault
  quietly(() => window.monitor?.captureViewErrors(app))
  if (pictures) app.provide(pictureRoadsKey, pictures)
  app.use(createPinia()).use(router).mount('#app')
  void router.isReady().then(() => {
    // After a reload, which phones short of memory do, the user is where they were.
    if (asked && !history.state?.back)
      void core.open('push', { path: asked.path, query: queryOf(asked.query) })
    void loadKitIconFont()
  })
  return app
}
