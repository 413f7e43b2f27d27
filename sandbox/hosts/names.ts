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
