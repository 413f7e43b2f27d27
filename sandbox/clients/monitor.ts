import type { MonitorOptions, PageMonitor } from '../../www/public/globals'
import { recorded } from './record'

window.Monitor = class implements PageMonitor {
  constructor({ appId }: MonitorOptions) {
    recorded('monitor', 'create')(typeof appId === 'function' ? appId() : appId)
  }
  installAll = recorded('monitor', 'installAll')
  // Without the app: a record is something that tests can read out of the page.
  captureViewErrors = () => recorded('monitor', 'captureViewErrors')()
  setUserId = recorded('monitor', 'setUserId')
  report = recorded('monitor', 'report')
}
