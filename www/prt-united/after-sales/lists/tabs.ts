/**
 * Lists the tabs; `as const` keeps their values literal for `ListTab`.
 */
export const listTabs = [
  { value: 'aftersales', label: '退换/售后' },
  { value: 'complain', label: '投诉' },
] as const

export type ListTab = (typeof listTabs)[number]['value']
