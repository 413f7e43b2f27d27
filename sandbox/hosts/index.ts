import { hostOf } from './calls'
import { openingOf, readLaunch, userAgent } from './launch'
import { appUser, methodsOf } from './methods'
import { familyOf } from './names'
import { partoraSdks } from './sdks'
import { androidInterface, androidObjects, iosHandlers } from './transports'

const launch = readLaunch(location)
const { hash, intent } = openingOf(launch)
// After a reload the address names the page that was open.
if (hash && !location.hash) history.replaceState(null, '', `#${hash}`)

const prehotMessage = JSON.stringify({ step: 'biz', data: { intent } })

if (launch.host === 'browser') {
  // Nobody tells the shell what to load.
  document.addEventListener('DOMContentLoaded', () => {
    window.ovSdk.processPrehot({ data: prehotMessage })
  })
} else {
  playHost()
}

function playHost() {
  Object.defineProperty(navigator, 'userAgent', { value: userAgent(launch) })

  const host = hostOf(launch, {
    ...methodsOf(launch),
    getIntentData: () => intent,
    onH5Load() {
      window.dispatchEvent(Object.assign(new Event('ovDataReceiver'), { data: prehotMessage }))
      return null
    },
  })
  const isPartora = familyOf(launch.host) === 'prt'
  if (launch.host.endsWith('ios')) {
    iosHandlers(host, { unwrap: isPartora })
  } else {
    androidInterface(host)
    if (isPartora) androidObjects(host)
  }
  if (isPartora) Object.assign(window, partoraSdks(launch), { $$appUserInfo: appUser(launch) })
  if (launch.container) playContainer()
  // The older mall reads the record in a plain web view too.
  else if ('ovRouter' in intent.ext) window.__INTENT_DATA__ = intent
}

function playContainer() {
  Object.assign(window, { BIZ_LOAD_START: Date.now() })
  // From a local file the address marks the container, and the shell sets the record.
  if (location.protocol === 'file:') return
  window.__INTENT_DATA__ = intent
  Object.assign(window, { __OV_DEBUG__: true })
}
