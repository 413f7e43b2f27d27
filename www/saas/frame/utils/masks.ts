/**
 * Both masks pass through one wrapper that shows an absent text or "-" as "-", and hides only what
 * is left.
 */
type Text = string | null | undefined

const mask = (hide: (text: string) => string) => (text: Text) =>
  !text || text === '-' ? '-' : hide(String(text))

/** 13812345678 is 138****5678. */
export const formatPhone = mask((phone) => `${phone.slice(0, 3)}****${phone.slice(7)}`)

/** 王小明 is 王**. */
export const formatName = mask((name) => {
  // Spreading the name splits it by code point, so a rare ideograph counts as one character.
  const [first, ...others] = name
  return first + '*'.repeat(others.length)
})
