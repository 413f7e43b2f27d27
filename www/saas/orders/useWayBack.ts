import { onBeforeRouteLeave } from 'vue-router'
import type { RouteName } from '@saas/allPages'
import { core } from '@saas/frame/core'
import { backBy } from '@saas/frame/router/goBack'

/**
 * For an order's page: the way back leads past some pages. `passed` says of each how many steps
 * further back the way goes on from there. Those on which orders begin see to it themselves.
 */
export function useWayBack(passed: () => Partial<Record<RouteName, number>>) {
  onBeforeRouteLeave((to) => {
    const steps = passed()[to.name as RouteName]
    if (!steps) return
    const stop = core.router.afterEach((entered) => {
      stop()
      if (entered.name === to.name) void backBy(steps)
    })
  })
}
