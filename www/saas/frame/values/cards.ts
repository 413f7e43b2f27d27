/**
 * Labels for the ways a card's validity is set, by code.
 */
export const CARD_EXPIRY_TYPES: Record<number, string> = {
  0: '有效月份',
  1: '永久有效',
  2: '有效天数',
  3: '有效截止日期',
}
