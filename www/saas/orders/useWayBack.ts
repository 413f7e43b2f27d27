import { onBeforeRouteLeave } from 'vue-router'
import type { RouteName } from '@saas/allPages'
import { core } from '@saas/frame/core'

/** Where orders begin. Told that the user comes from an order's page, they go on back. */
const beginnings: unknown[] = [
  'scanAdd',
  'selectCustomerSingle',
  'choose_car',
] satisfies RouteName[]

/**
 * For an order's page: the way back leads past the pages on which the order was begun. `passed` says
 * of others how many steps further back the way goes on from there.
 */
export function useWayBack(passed: () => Partial<Record<RouteName, number>> = () => ({})) {
  onBeforeRouteLeave((to) => {
    if (beginnings.includes(to.name)) to.params['fromPage'] = 'detail'
    const steps = passed()[to.name as RouteName]
    if (!steps) return
    const stop = core.router.afterEach((entered) => {
      stop()
      if (entered.name === to.name) core.router.go(-steps)
    })
  })
}
