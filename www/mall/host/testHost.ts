import { rs } from '@rstest/core'
import { server } from '@shared/testServer'
import { mall } from '@sandbox/backend/mall'
import { hostOf } from '@sandbox/hosts/calls'
import { userAgent } from '@sandbox/hosts/launch'
import { methodsOf } from '@sandbox/hosts/methods'
import type { HostName } from '@sandbox/hosts/names'
import { partoraSdks } from '@sandbox/hosts/sdks'
import { androidInterface, androidObjects, iosHandlers } from '@sandbox/hosts/transports'
import '../../public/bridge'

interface TestHost {
  container?: boolean
  /** Whole answers of the host that take the place of the usual ones, by method. */
  answers?: Record<string, unknown>
  /** The same of the backend, by path. */
  replies?: Record<string, object>
}

/**
 * Puts a test's page into one of the sandbox's hosts, with the sandbox's backend behind it.
 * `window.hostCalls` holds what the page asks of its host.
 */
export function enterHost(name: HostName, options: TestHost = {}) {
  const { container = false, answers = {}, replies = {} } = options
  const launch = {
    product: 'prt-united',
    host: name,
    container,
    route: '',
    version: '5.50',
  } as const
  rs.spyOn(navigator, 'userAgent', 'get').mockReturnValue(userAgent(launch) ?? 'Desktop')
  Object.defineProperty(navigator, 'webdriver', { value: true, configurable: true })
  window.__OV_DEBUG__ = container
  Object.assign(window, { hostCalls: [], hostAnswers: answers }, partoraSdks(launch))

  const host = hostOf(launch, methodsOf(launch))
  if (name.endsWith('ios')) iosHandlers(host, { unwrap: name.startsWith('prt') })
  androidInterface(host)
  androidObjects(host)

  server.sent = []
  server.answer = (address) => {
    const path = new URL(address).pathname as `/${string}`
    const { method, data = '{}' } = server.sent.at(-1)!
    const call = { query: {}, headers: {}, body: JSON.parse(data) }
    const answer = mall[`${method === 'get' ? 'GET' : 'POST'} ${path}`]?.(call)
    return { body: replies[path] ?? { code: 10000, success: true, data: answer } }
  }
}
