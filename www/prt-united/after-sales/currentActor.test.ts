/*
 * Checks whom `currentActor` names in each host: the store's technician, the user the host tells
 * of, or the shop from the backend. Each row sets up the host and its answers, and all three
 * sources hold different ids, so a wrong choice shows.
 */
import { beforeEach, expect, rs, test } from '@rstest/core'
import { createPinia, setActivePinia } from 'pinia'
import { enterHost } from '@mall/host/testHost'
import { useMallStore } from '@mall/store'
import { apis } from '../frame/apis'
import { currentActor } from './currentActor'

beforeEach(() => {
  rs.useFakeTimers()
  rs.spyOn(console, 'log').mockImplementation(() => {})
  setActivePinia(createPinia())
  sessionStorage.clear()
})

const technician = { technicianId: '7', technicianName: '李师傅', technicianPhone: '137' }
const shop = { userId: '9', shopName: '滨江快修店', mobile: '139' }

test.each([
  ['dravik-android', {}, { id: '7', name: '李师傅', phone: '137' }],
  ['prt-ios', { NickName: '张店长', user_userid: '8' }, { id: '8', name: '张店长', phone: '' }],
  // The host never answers.
  ['prt-ios', new Promise(() => {}), { id: '9', name: '滨江快修店', phone: '139' }],
  ['browser', {}, { id: '9', name: '滨江快修店', phone: '139' }],
] as const)('%s: who acts', async (host, user, actor) => {
  if (host === 'browser') sessionStorage.setItem('prePage', 'prth5')
  enterHost(host, {
    answers: { 'prtSdk.getUserInfo': user },
    replies: { [apis.getUserBaseInfo]: { code: 10000, data: shop } },
  })
  useMallStore().userInfo = technician
  const asked = currentActor()
  // In the row where the host never answers, only the time limit ends the wait. Timers are fake,
  // so awaiting `asked` before this step would hang.
  await rs.advanceTimersByTimeAsync(10_000)
  await expect(asked).resolves.toEqual(actor)
})
