import { quietly } from './clients'

type Properties = Record<string, unknown>

interface TrackerOptions {
  /** The one event that the mall sends; the pages' own event names travel in `nameField`. */
  event: string
  nameField: string
  facts: Properties
}

/** Sends the pages' analytics events, with the facts of the page as it was when it loaded. */
export function createTracker({ event, nameField, facts }: TrackerOptions) {
  const { origin, host, pathname, hash, href } = location
  const page = {
    origin,
    host,
    path: pathname,
    // Queries can hold tokens.
    hash: hash.split('?')[0],
    pathAndHash: href.split('?')[0],
    ...facts,
  }

  return function scTrack(name: string, properties: Properties = {}) {
    const client = window.sensors
    if (!client) console.log('analytics client missing:', name)
    else if (!name) console.log('缺少事件名称')
    else quietly(() => client.track(event, { ...page, ...properties, [nameField]: name }))
  }
}
