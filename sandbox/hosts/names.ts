export const hostNames = [
  'browser',
  'prt-android',
  'prt-ios',
  'dravik-android',
  'dravik-ios',
  'olvane-android',
  'olvane-ios',
] as const

export type HostName = (typeof hostNames)[number]

export type ProductId = 'saas' | 'prt-united' | 'prt'

/** What `/open` was asked for. */
export interface Launch {
  product: ProductId
  host: HostName
  /** Inside the offline container. */
  container: boolean
  /** The page to open, with its query; empty opens the product's first page. */
  route: string
  /** The host's version, for what only newer hosts can do. */
  version: string
}

export const familyOf = (host: HostName) =>
  host.replace(/-.*/, '') as 'browser' | 'prt' | 'dravik' | 'olvane'
