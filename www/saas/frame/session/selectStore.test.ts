/*
 * Keeps a shop change pending through a promise that the test settles itself, leaves the page
 * meanwhile, and checks that the finished change no longer navigates.
 */
import { expect, rs, test } from '@rstest/core'
import { flushPromises } from '@vue/test-utils'
import { core } from '../core'
import { openPages } from '../router/testApp'
import SelectStore from './SelectStore.vue'
import { useShopStore } from './shops/store'
import { useAuthStore } from './store'

test('whoever goes back while the shop changes is not taken back further', async () => {
  const { router, view, go } = await openPages({ selectStore: SelectStore })
  core.router = router
  // The sign-in that starts by itself comes to nothing.
  const auth = useAuthStore()
  await flushPromises()
  const storeList = [1, 2].map((id) => ({ id, accountId: id, storeName: `店 ${id}`, type: 1 }))
  useShopStore().initStore({ storeList, orgId: 1 })
  let finish = () => {}
  auth.changeStore = rs.fn(
    () =>
      new Promise<void>((resolve) => {
        finish = resolve
      }),
  )

  // Gives the step back a page to land on, between the start page and the selection.
  await router.push('/settings')
  await router.push('/stores/select')
  await view.findAll('.van-cell')[1]!.trigger('click')
  await view.get('button').trigger('click')
  expect(auth.changeStore).toHaveBeenCalledWith(storeList[1])
  await go(-1)
  // Watched only from here on, so that what counts is a call made once the change has finished.
  const back = rs.spyOn(router, 'back')
  finish()
  await flushPromises()
  expect(back).not.toHaveBeenCalled()
})
