/*
 * Starts the analytics client and publishes it as window.sensors; without a client it does
 * nothing.
 */
import './globals'

const client = window.analyticsClient
if (client) {
  window.sensors = client
  client.init({
    serverUrl: import.meta.env.PUBLIC_ANALYTICS_SERVER,
    heatMap: 'not_collect',
    scrollNoticeMap: 'not_collect',
    singlePage: true,
    clientTime: true,
    showLog: false,
    sendType: 'beacon',
  })
  client.quick('autoTrack')
}
