import type { Component } from 'vue'
import { afterEach } from '@rstest/core'
import { enableAutoUnmount, mount } from '@vue/test-utils'
import { createPinia } from 'pinia'
import type { Router } from 'vue-router'
import { allPages, type RouteName } from '@saas/allPages'
import { lifecycle } from '../store/lifecycle'
import KeptView from './KeptView.vue'
import type { PageRoute } from './pageRoutes'
import { createStoreRouter } from './router'

// A router that lives on would answer the next test's steps through the history.
enableAutoUnmount(afterEach)

/** Starts the store app's pages in a test, some of them replaced by the test's own. */
export async function openPages(pages: Partial<Record<RouteName, Component>> = {}, path = '/') {
  for (const name of Object.keys(allPages) as RouteName[]) {
    const route: PageRoute = allPages[name]
    route.page = async () => ({ default: pages[name] ?? { render: () => null } })
  }
  history.replaceState(null, '', `#${path}`)
  const router = createStoreRouter(allPages)
  const pinia = createPinia().use(lifecycle(router))
  const view = mount(KeptView, { global: { plugins: [pinia, router as unknown as Router] } })
  await router.isReady()

  /** Moves through the history, as the phone's back button does. */
  const go = (steps: number) =>
    new Promise<void>((resolve) => {
      const stop = router.afterEach(() => {
        stop()
        resolve()
      })
      router.go(steps)
    })

  return { router, view, go }
}
