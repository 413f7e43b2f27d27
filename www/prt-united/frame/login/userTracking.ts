import { useMallStore } from '@mall/store'
import { quietly } from '@mall/tracking/clients'

interface TrackedUser {
  id?: string
  shopId?: string
  shopName?: string
  techName?: string
  phone?: string
}

// Nobody waits for these: where a client's script cannot be loaded, the client never comes.

/** Names the signed-in user to the analytics client. */
export async function trackUser(user: TrackedUser) {
  if (!window.loaderAnalyticsJs) return
  await window.loaderAnalyticsJs
  const { id, shopId, shopName, techName, phone } = user
  quietly(() => {
    // Under an empty id all unknown users would become one.
    if (id) window.sensors?.login(id)
    const userInfo = JSON.stringify(user)
    window.sensors?.registerPage({ userInfo, techName, shopName, shopId, userPhone: phone })
  })
}

export function trackUserInfo() {
  const { accountId, shopId, shopName, technicianName, technicianPhone } = useMallStore().userInfo
  return trackUser({
    id: accountId,
    shopId,
    shopName,
    techName: technicianName,
    phone: technicianPhone,
  })
}

/** Names the signed-in user to the failure monitor. */
export async function setMonitorUser(id?: string) {
  if (!id || !window.loaderMonitorJs) return
  await window.loaderMonitorJs
  quietly(() => window.monitor?.setUserId(id))
}
