/** The platform's records say "-" for what they don't have. */
export const given = (text?: string | null): text is string => !!text && text !== '-'
