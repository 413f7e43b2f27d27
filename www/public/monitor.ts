/*
 * Takes the login token out of the address, then starts the monitor, if its script is there, and
 * publishes it as window.monitor.
 */
import { takeAddressToken } from '../mall/login/addressToken'
import './globals'

// Both clients report the page's address.
takeAddressToken()

if (window.Monitor) {
  const monitor = new window.Monitor({
    appId: () =>
      window.__h5Id__ === 'prt'
        ? import.meta.env.PUBLIC_MONITOR_APP_ID_PRT
        : import.meta.env.PUBLIC_MONITOR_APP_ID,
    useBuiltinSucCode: true,
    isProd: true,
  })
  window.monitor = monitor
  monitor.installAll()
}
