/** Backends send ids as numbers or texts: compare them as texts. */
export type Id = number | string
