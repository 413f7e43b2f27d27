/*
 * Walks through three pages with a real router and checks that one step back from the order skips
 * the sheet in between.
 */
import { expect, test } from '@rstest/core'
import { core } from '@saas/frame/core'
import { openPages } from '@saas/frame/router/testApp'
import { useWayBack } from './useWayBack'

test('the way back from an order leads past the sheet for which it was edited', async () => {
  const { router, go } = await openPages({
    orderWorkDetail: {
      setup: () => {
        useWayBack(() => ({ cargoSourceDetail: 1 }))
        return () => null
      },
    },
  })
  // `useWayBack` listens on `core.router`, so it has to be the router that the pages run on.
  Object.assign(core, { router })
  await router.push({ name: 'linkOrder', params: { type: 'work', id: 7 } })
  await router.push({ name: 'cargoSourceDetail', params: { bizId: 3 } })
  await router.push({ name: 'orderWorkDetail', params: { id: 7 } })
  await go(-1)
  await expect.poll(() => router.currentRoute.value.name).toBe('linkOrder')
})
