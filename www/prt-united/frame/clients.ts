import type { App } from 'vue'
import {
  getChannel,
  getChannelInfo,
  isDraVikHost,
  isOlvaneHost,
  isOv,
  isPrtHost,
} from '@mall/host/ua'
import { quietly } from '@mall/tracking/clients'
import { published, startAnalytics } from '@mall/tracking/startAnalytics'

const { env } = import.meta

const appIds = {
  dravik: env.PUBLIC_MALL_MONITOR_ID_DRAVIK,
  olvane: env.PUBLIC_MALL_MONITOR_ID_OLVANE,
  prt: env.PUBLIC_MALL_MONITOR_ID_PRT,
  // A shop app that doesn't tell its platform.
  h5: env.PUBLIC_MALL_MONITOR_ID_OLVANE,
}

/** In the offline container the mall has a failure monitor of its own, in place of the shell's. */
async function startMonitor(app: App) {
  const Monitor = await published(env.PUBLIC_MONITOR_SCRIPT, 'Monitor')
  const monitor = new Monitor({ appId: appIds[getChannel()], isProd: true })
  window.monitor = monitor
  monitor.installAll()
  monitor.captureViewErrors(app)
}

async function startTracking() {
  // Elsewhere the shell has started one.
  if (isOv()) await startAnalytics()
  quietly(() =>
    window.sensors?.registerPage({
      channel: getChannel(),
      channelInfo: getChannelInfo(),
      isOv: isOv(),
      platformCode: 'MobilePrtShop',
    }),
  )
}

/** Starts the clients that the mall reports to. Nobody waits for them but what is reported. */
export function startClients(app: App) {
  if (isOv() && (isOlvaneHost() || isDraVikHost() || isPrtHost())) {
    window.loaderMonitorJs = startMonitor(app)
  }
  window.loaderAnalyticsJs = startTracking()
}
