import '../../public/globals'
import { loadScript } from '../utils/loadScript'

/** Loads a client's script and gives what it publishes. Never settles where there is nothing. */
export const published = <Name extends 'Monitor' | 'analyticsClient'>(
  address: string,
  name: Name,
) =>
  new Promise<NonNullable<Window[Name]>>((resolve) => {
    const take = () => window[name] && resolve(window[name])
    if (address) loadScript(address, take, 'head')
  })

/** Brings an analytics client of the mall's own, in place of the shell's. */
export async function startAnalytics({ showLog = false } = {}) {
  const client = await published(import.meta.env.PUBLIC_ANALYTICS_SCRIPT, 'analyticsClient')
  window.sensors = client
  client.init({
    serverUrl: import.meta.env.PUBLIC_MALL_ANALYTICS_SERVER,
    scrollNoticeMap: 'not_collect',
    singlePage: true,
    clientTime: true,
    showLog,
    sendType: 'beacon',
  })
  client.quick('autoTrack')
}
