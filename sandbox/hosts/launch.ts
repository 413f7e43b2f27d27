import type { IntentData } from '../../www/public/ov-sdk'
import { familyOf, type HostName, type Launch, type ProductId } from './names'

const newest = { browser: '', prt: '6.20.0', dravik: '5.50.0', olvane: '1.9.0' }

export function readLaunch({ search, protocol }: Pick<Location, 'search' | 'protocol'>): Launch {
  const query = new URLSearchParams(search)
  const host = (query.get('host') ?? 'browser') as HostName
  return {
    product: query.get('product') as ProductId,
    host,
    container: protocol === 'file:' || query.get('container') === '1',
    route: query.get('route') ?? '',
    version: query.get('version') ?? newest[familyOf(host)],
  }
}

export function userAgent({ host, container, version }: Launch): string | undefined {
  const family = familyOf(host)
  if (family === 'browser') return undefined
  const isAndroid = host.endsWith('android')
  const device = isAndroid ? 'Linux; Android 13' : 'iPhone; CPU iPhone OS 16_0 like Mac OS X'
  const platform = isAndroid ? 'android' : 'ios'
  const marker = {
    prt: `PRT/${platform.toUpperCase()}-${version}`,
    dravik: container ? `${platform}/DraVik` : isAndroid ? 'shop zelvoandroid' : 'zelvo_shop/ios',
    olvane: `${platform}/olvane`,
  }[family]
  return `Mozilla/5.0 (${device}) AppleWebKit/537.36 Mobile ${marker}`
}

/**
 * Hosts name the page to open in the page's address or in the launch record: the parts mall reads
 * the record in the offline container only, and the older mall's record holds a route's name.
 */
export function openingOf({ product, host, container, route }: Launch) {
  const intent: IntentData & { ext: object } = { ext: { url: product } }
  const inRecord = product === 'prt' ? !route.startsWith('/') : product !== 'saas' && container
  if (!route || !inRecord) return { hash: route, intent }

  if (familyOf(host) === 'dravik') {
    Object.assign(intent.ext, { path: encodeURIComponent(route) })
  } else {
    const [ovRouter, query] = route.split('?')
    const encoded = encodeURIComponent(
      JSON.stringify(Object.fromEntries(new URLSearchParams(query))),
    )
    const ovRouterQuery = product === 'prt' ? encodeURIComponent(encoded) : encoded
    Object.assign(intent.ext, { ovRouter, ovRouterQuery })
  }
  return { hash: '', intent }
}
