import type { GroupConditions } from './api'

export type ConditionField = keyof GroupConditions

/** What a typed text means; nothing where it means nothing. */
export type Read = (text: string) => number | null

/** Zero is none. */
export const readCount: Read = (text) => Number(/^\d+/.exec(text)?.[0]) || null

const mostYuan = 999_999.99

/** Zero is an amount too. */
export const readAmount: Read = (text) => {
  const [amount] = /^\d+(\.\d{0,2})?/.exec(text.replace(/^\.+/, '')) ?? []
  return amount === undefined ? null : Math.min(Number(amount), mostYuan)
}

/** Of days and months that a calendar has, written as such. */
const readOrdinal: Read = (text) => (/^[1-9]\d*$/.test(text) ? Number(text) : null)

export const readMonth: Read = (text) => {
  const month = readOrdinal(text)
  return month && Math.min(month, 12)
}

interface Range {
  min: ConditionField
  max: ConditionField
  read: Read
  /** Shown behind the point. */
  decimals?: number
  /** Of the two fields. */
  placeholders: [string, string]
  /** Before, between and behind them. */
  words: [string, string, string]
  /** When the first is more than the second. */
  disorder: string
}

export interface Condition {
  title: string
  /** "近 … 天" */
  days?: ConditionField
  range?: Range
  /** What a tap fills in: days, or the least and, where there is one, the most. */
  tags?: { label: string; days?: number; range?: [least: number, most?: number] }[]
  tip?: string
}

const lastDays = [7, 30, 100].map((days) => ({ label: `近${days}天`, days }))

const between = (what: string) => ({
  placeholders: [`最少${what}`, `最多${what}`] as [string, string],
  words: ['', '~', ''] as [string, string, string],
  disorder: '最小值须小于等于最大值',
})

const inCalendar = {
  placeholders: ['请输入', '请输入'] as [string, string],
  disorder: '起始日须小于截止日',
}

export const conditions: Condition[] = [
  { title: '无消费行为', days: 'noConsumerDay', tags: lastDays },
  { title: '有消费行为', days: 'hasConsumerDay', tags: lastDays },
  {
    title: '消费次数',
    days: 'consumerTimeDay',
    range: {
      min: 'consumerLeastTime',
      max: 'consumerMaxTime',
      read: readCount,
      ...between('次数'),
    },
    tags: [
      { label: '1-3次', range: [1, 3] },
      { label: '3-10次', range: [3, 10] },
      { label: '10次以上', range: [10] },
    ],
  },
  {
    title: '消费金额',
    days: 'consumerAmountDay',
    range: {
      min: 'consumerLeastAmount',
      max: 'consumerMaxAmount',
      read: readAmount,
      decimals: 2,
      ...between('金额'),
    },
    tags: [
      { label: '0-100', range: [0, 100] },
      { label: '100-1000', range: [100, 1000] },
      { label: '1000以上', range: [1000] },
    ],
  },
  { title: '消费过指定服务', days: 'consumerServeDay' },
  {
    title: '创建时间',
    range: { min: 'createDateStart', max: 'createDateEnd', read: readCount, ...between('天数') },
    tags: [7, 30, 60].map((days) => ({ label: `近${days}天`, range: [1, days] })),
  },
  {
    title: '生日',
    range: {
      min: 'brithdayStart',
      max: 'brithdayEnd',
      read: readMonth,
      ...inCalendar,
      words: ['生日在', '月 ~', '月的客户'],
    },
    tip: '注：客户生日请在客户查询→客户信息维护',
  },
  {
    title: '保养',
    range: {
      min: 'maintenanceDateStart',
      max: 'maintenanceDateEnd',
      read: readOrdinal,
      ...inCalendar,
      words: ['下次保养日在', '日 ~', '日的客户'],
    },
    tip: '注：保养日请在客户查询→车辆信息维护',
  },
]

export const conditionFields = conditions.flatMap(({ days, range }) =>
  [days, range?.min, range?.max].filter((field) => field !== undefined),
)

/** Why a field of a condition can't stay as it is. */
export function faultOf({ days, range }: Condition, field: ConditionField, group: GroupConditions) {
  if (!range) return ''
  const [least, most] = [group[range.min], group[range.max]]
  const isOpen = least == null && most == null
  if (field === days) return isOpen || group[days] ? '' : '请输入'
  if (least != null && most != null && least > most) return range.disorder
  return isOpen && days && group[days] ? '请输入' : ''
}
