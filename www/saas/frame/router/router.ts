import { createRouter, createWebHashHistory, type RouteRecordRaw } from 'vue-router'
import { afterPaint } from '@shared/afterPaint'
import { guardBack } from '@shared/closesOnBack'
import '@shared/kitPopups'
import { isReleasedAnew } from '@shared/missingBundle'
import { allPages } from '@saas/allPages'
import { Bus } from '../bus'
import { eventNames } from '../eventNames'
import { toastError } from '../request/errorHandler'
import { isAndroid, isIOS } from '../utils/commonUtils'
import { applyBackButtonRule } from './backButton'
import { updateKeptPages } from './keptPages'
import { addNavigation } from './navigation'
import { noteNavigation } from './onEntered'
import { toRecords } from './pageRoutes'

/** To read the paths of all pages takes a cheap phone as long as to draw this one: they follow it. */
const isFirst = ({ name }: RouteRecordRaw) => name === 'home'

/** The address may be a file's or a server's: only the part after "#" is the router's. */
export function createStoreRouter() {
  const pages = toRecords(allPages)
  const plain = createRouter({ history: createWebHashHistory(), routes: pages.filter(isFirst) })
  let later = pages.filter((page) => !isFirst(page))
  const addLater = () => {
    later.forEach((page) => plain.addRoute(page))
    later = []
  }
  void afterPaint().then(() => setTimeout(addLater, 1000))
  plain.beforeEach(({ matched, path, query, hash }) => {
    if (matched.length || !later.length) return undefined
    addLater()
    return { path, query, hash, replace: true }
  })
  guardBack(plain)
  const router = addNavigation(plain, addLater)

  router.beforeEach((to) => {
    document.title = String(to.meta['title'] ?? '门店管理')
    void applyBackButtonRule({ hide: isAndroid(), pageName: to.name })
  })

  // Only the sign-in tells what the host shows: the first page has been opened by then.
  Bus.on(eventNames.AUTHORIZED, () =>
    applyBackButtonRule({ pageName: router.currentRoute.value.name }),
  )

  router.afterEach((to, from) => {
    noteNavigation(to, from)
    updateKeptPages(to, from)
    // This host hides the button only once the page is there.
    if (isIOS()) void applyBackButtonRule({ pageName: to.name })
  })

  // A page that can't be fetched leaves the user where they are. At the start that is nowhere: the
  // first page is asked for until it comes.
  router.onError(async (failure, to) => {
    const { currentRoute, options } = router
    if (await isReleasedAnew(failure)) {
      if (options.history.location !== to.fullPath) options.history.push(to.fullPath)
      location.reload()
    } else if (currentRoute.value.matched.length) toastError('页面加载失败，请稍后重试')
    else setTimeout(() => router.replace(options.history.location), 2000)
  })

  return router
}
