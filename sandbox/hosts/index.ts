import type { HostName, ProductId } from './names'

const address = new URLSearchParams(location.search)
const host = address.get('host') as HostName
const product = address.get('product') as ProductId

const userAgents: Record<HostName, string> = {
  browser: '',
  'prt-android': ' Android PRT/ANDROID-4.6.0',
  'prt-ios': ' iPhone PRT/IOS-4.6.0',
  'dravik-android': ' Android shop zelvoandroid',
  'dravik-ios': ' iPhone zelvo_shop/ios',
  'olvane-android': ' olvane android/olvane',
  'olvane-ios': ' iPhone olvane ios/olvane',
}

const userAgent = `Mozilla/5.0 Mobile${userAgents[host]}`
Object.defineProperty(navigator, 'userAgent', { get: () => userAgent })

const intent = { ext: { url: product } }
window.addEventListener('load', () => {
  window.ovSdk.processPrehot({ data: JSON.stringify({ step: 'biz', data: { intent } }) })
})
