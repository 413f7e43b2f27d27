import { expect, rs, test } from '@rstest/core'
import { flushPromises } from '@vue/test-utils'
import { server } from '@shared/testServer'
import { Bus } from '@saas/frame/bus'
import { core } from '@saas/frame/core'
import { openPages } from '@saas/frame/router/testApp'
import { useShopStore } from '@saas/frame/session/shops/store'
import StaffList from './StaffList.vue'

const staff = [
  { id: 1, username: '王师傅', phone: '138' },
  { id: 2, username: '李师傅' },
  { id: 3, username: '王小姐' },
  { id: 4, username: null },
]

test('the staff stand under their surnames; the page that asked gets the one tapped', async () => {
  server.answer = () => ({ body: { code: 10000, data: staff } })
  const { router, view } = await openPages({ contacts: StaffList })
  Object.assign(core, { router })
  useShopStore().initStore({ storeList: [], orgId: 1 })
  useShopStore().updateStore({ id: 1 })
  const chosen = rs.fn()
  Bus.on('chosen', chosen)
  await router.push({ name: 'contacts', params: { selectedEvent: 'chosen' } })
  await flushPromises()
  const lines = view.findAll('.van-index-anchor, .van-cell').map((line) => line.text())
  expect(lines).toEqual(['王', '王师傅138', '王小姐', '李', '李师傅', '#', ''])
  await view.findAll('.van-cell')[2]!.trigger('click')
  expect(chosen).toHaveBeenCalledWith(staff[1])
  await rs.waitFor(() => expect(router.currentRoute.value.name).toBe('home'))
})
