/** First and last day of the report periods that a year consists of. */
export const QUARTER_DATE = [
  { label: '第一季度', value: ['01-01', '03-31'] },
  { label: '第二季度', value: ['04-01', '06-30'] },
  { label: '第三季度', value: ['07-01', '09-30'] },
  { label: '第四季度', value: ['10-01', '12-31'] },
] as const

export const ANNUAL_DATE = [
  { label: '上半年', value: ['01-01', '06-30'] },
  { label: '下半年', value: ['07-01', '12-31'] },
] as const
