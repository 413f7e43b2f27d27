import { COLORS } from '@saas/components/themeConstants'

/** How far the shop has come with a customer whom it reminds; `key` stands in the address. */
export const CONTACT_STATES = [
  { value: 1, key: 'UNCONTACT', label: '未联系', color: COLORS.orange },
  { value: 2, key: 'CONTACTED', label: '已沟通', color: COLORS.green },
  { value: 3, key: 'FOLLOWUP', label: '待跟进', color: COLORS.blue },
] as const

/** Addresses that name no state, or one that there isn't, lead to those who are yet to be called. */
export const contactStateOf = (key?: string) =>
  CONTACT_STATES.find((state) => state.key === key) ?? CONTACT_STATES[0]
