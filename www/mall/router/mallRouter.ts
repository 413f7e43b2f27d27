import { createRouter, createWebHashHistory, type RouteLocationNormalized } from 'vue-router'
import { guardBack } from '@shared/closesOnBack'
import { refuseQuestions } from '@shared/confirmed'
import { core } from '../core'
import { isInApp, isPrtHost } from '../host/ua'
import { useMallStore } from '../store'
import { type MallPages, pageOf, toRecords } from './pages'
import { createPageStack } from './pageStack'
import { endQuestions } from './pick'
import { shownPage } from './shownPage'
import { slide } from './slide'

export interface MallRoutes {
  pages: MallPages
  /** Pages stay for the life of the mall, and an address that is opened again shows its old page. */
  keepsAllPages?: boolean
  /** Going back from a page does not stop at another one. */
  skips?: (landed: RouteLocationNormalized, left: RouteLocationNormalized) => boolean
  /** Leaves the mall; `goBack` does so where a page of the browser lies before the first one. */
  leave: (from: RouteLocationNormalized, goBack: () => void) => unknown
}

/** In a host the first page is empty: its links open the pages above it. */
const isWayOut = (to: RouteLocationNormalized) => to.path === '/' && (isInApp() || isPrtHost())

export function createMallRouter({ pages, keepsAllPages, skips, ...routes }: MallRoutes) {
  const router = createRouter({ history: createWebHashHistory(), routes: toRecords(pages) })
  guardBack(router)
  const leave = (from: RouteLocationNormalized, depth: number) =>
    void routes.leave(from, () => router.go(-depth))
  const stack = createPageStack((route) => !!keepsAllPages && !pageOf(route)?.endsWhenLeft)

  // Without force the shown page's own address would open nothing.
  core.open = (type, page) =>
    router.push({ ...page, replace: type === 'replace', force: !keepsAllPages })

  core.back = (step) => {
    // The router notes in the history whether a page lies below: that outlives a reload.
    const isInMall = step === -1 ? history.state?.back : stack.depth > Math.abs(step)
    if (isInMall) router.go(step)
    else leave(router.currentRoute.value, step === -1 ? 1 : stack.depth)
  }

  core.leave = () => leave(router.currentRoute.value, stack.depth)

  router.beforeEach((to) => {
    if (!pageOf(to)?.noNeedLogin && !useMallStore().isLogin) void core.login()
  })

  router.afterEach((to, _from, failure) => {
    if (failure) return
    const { position } = history.state as { position: number }
    const left = stack.shown
    const isBack = stack.goesBackTo(position)
    if (left && isWayOut(to)) {
      leave(to, 1)
      return
    }
    shownPage.value = undefined
    refuseQuestions()
    if (left && isBack && skips?.(to, left.route)) {
      core.back(-1)
      return
    }
    document.title = pageOf(to)?.title ?? document.title
    const show = () => {
      stack.show(to, position)
      endQuestions(stack.depth)
    }
    // The first page is only the ground for the one that the host asks for.
    if (!left || left.route.path === '/') show()
    else slide(isBack ? 'back' : 'on', show)
  })

  return { router, stack }
}
