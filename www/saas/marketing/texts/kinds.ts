import type { TextKind } from './api'

/** The lists of templates; their tabs' values stand in the address. */
export const textTabs = [
  { value: '1', label: '秒杀规则', kind: 'SECKILLACTIVITYRULESINFO' },
  { value: '3', label: '抽奖规则', kind: 'LUCKYACTIVITYRULESINFO' },
  { value: '2', label: '门店介绍', kind: 'SECKILLACTIVITYSTOREINFO' },
] as const satisfies { value: string; label: string; kind: TextKind }[]

export const kindOfTab = (tab: string) =>
  textTabs.find(({ value }) => value === tab)?.kind ?? 'SECKILLACTIVITYRULESINFO'

export const tabOfKind = (wanted: TextKind) => textTabs.find(({ kind }) => kind === wanted)!.value

/** A shop introduces itself with pictures, and its templates have titles; rules are words alone. */
export const isIntroduction = (kind: TextKind) => kind === 'SECKILLACTIVITYSTOREINFO'
