import { createRouter, createWebHashHistory } from 'vue-router'
import { toastError } from '../request/errorHandler'
import { isAndroid, isIOS } from '../utils/commonUtils'
import { allPages } from './allPages'
import { applyBackButtonRule } from './backButton'
import { updateKeptPages } from './keptPages'
import { addNavigation } from './navigation'
import { noteNavigation } from './onEntered'
import { toRecords } from './pageRoutes'

/** The address may be a file's or a server's: only the part after "#" is the router's. */
export function createStoreRouter() {
  const router = addNavigation(
    createRouter({ history: createWebHashHistory(), routes: toRecords(allPages) }),
  )

  router.beforeEach((to) => {
    document.title = String(to.meta['title'] ?? '门店管理')
    void applyBackButtonRule({ hide: isAndroid(), pageName: to.name })
  })

  router.afterEach((to, from) => {
    noteNavigation(to, from)
    updateKeptPages(to, from)
    // This host hides the button only once the page is there.
    if (isIOS()) void applyBackButtonRule({ pageName: to.name })
  })

  // A page that can't be fetched leaves the user where they are. At the start that is nowhere: the
  // first page is asked for until it comes.
  router.onError(() => {
    const { currentRoute, options } = router
    if (currentRoute.value.matched.length) toastError('页面加载失败，请稍后重试')
    else setTimeout(() => router.replace(options.history.location), 2000)
  })

  return router
}
