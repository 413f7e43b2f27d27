import { nextTick } from 'vue'
import { closeToast } from 'vant'
import { createRouter, createWebHashHistory } from 'vue-router'
import { afterPaint } from '@shared/afterPaint'
import { guardBack } from '@shared/closesOnBack'
import '@shared/kitPopups'
import { isReleasedAnew } from '@shared/missingBundle'
import { Bus } from '../bus'
import { core } from '../core'
import { eventNames } from '../eventNames'
import { toastError } from '../request/errorHandler'
import { isAndroid, isIOS } from '../utils/commonUtils'
import { applyBackButtonRule } from './backButton'
import { noteFirstPage } from './goBack'
import { updateKeptPages } from './keptPages'
import { addNavigation } from './navigation'
import { noteNavigation } from './onEntered'
import { type PageTable, toRecords } from './pageRoutes'

/**
 * A toast that takes every tap goes with the page that waits. The others pass by themselves: "已保存" is
 * read on the page that follows.
 */
function endWaiting() {
  if (document.body.classList.contains('van-toast--unclickable')) closeToast()
}

/**
 * Opens `firstPage`; the tables of all other pages come after it has been drawn, or when somebody
 * asks for one of them. The address may be a file's or a server's: only the part after "#" is the
 * router's.
 */
export function createStoreRouter(firstPage: PageTable) {
  const pages = { ...firstPage }
  const plain = createRouter({ history: createWebHashHistory(), routes: toRecords(pages) })

  const loadPages = () => import('@saas/allPages')
  let isWhole = false
  async function addPages() {
    const { allPages } = await loadPages()
    if (isWhole) return
    isWhole = true
    Object.assign(pages, allPages)
    const later = toRecords(pages).filter(({ name }) => !Object.hasOwn(firstPage, name!))
    later.forEach((page) => plain.addRoute(page))
  }
  // To read the paths of all pages takes a cheap phone as long as to draw the first one.
  void afterPaint()
    .then(loadPages)
    .then(
      () => setTimeout(addPages, 1000),
      () => {},
    )

  plain.beforeEach(async ({ matched, path, query, hash }) => {
    if (matched.length || isWhole) return undefined
    await addPages()
    return { path, query, hash, replace: true }
  })
  // A rule and no event: whatever else navigates at that moment can't lead past it.
  plain.beforeEach((to, from) => {
    const path = core.onlyPage()
    if (!path || to.path === path) return undefined
    return from.path === path ? false : { path, replace: true }
  })
  guardBack(plain)

  // A page that can't be fetched leaves the user where they are. At the start that is nowhere: the
  // first page is asked for until it comes.
  async function tell(failure: unknown, { fullPath } = plain.currentRoute.value) {
    const { history } = plain.options
    if (await isReleasedAnew(failure)) {
      if (history.location !== fullPath) history.push(fullPath)
      location.reload()
    } else if (plain.currentRoute.value.matched.length) toastError('页面加载失败，请稍后重试')
    else setTimeout(() => plain.replace(history.location), 2000)
  }
  plain.onError(tell)

  const router = addNavigation(plain, pages, addPages, tell)

  router.beforeEach((to) => {
    void applyBackButtonRule({ hide: isAndroid(), pageName: to.name })
  })

  // Only the sign-in tells what the host shows: the first page has been opened by then.
  Bus.on(eventNames.AUTHORIZED, () =>
    applyBackButtonRule({ pageName: router.currentRoute.value.name }),
  )

  router.afterEach((to, from) => {
    // The page before may still have named itself while this one was on its way.
    document.title = String(to.meta['title'] ?? '门店管理')
    noteFirstPage()
    noteNavigation(to, from)
    updateKeptPages(to, from)
    // This host hides the button only once the page is there.
    if (isIOS()) void applyBackButtonRule({ pageName: to.name })
    void nextTick(endWaiting)
  })

  return router
}
