/** A length as a page gives it: bare numbers are px on a screen 375 px wide, as in our styles. */
export const cssLength = (length: number | string) =>
  /^[\d.]+$/.test(String(length)) ? `calc(${Number(length) / 10} * var(--ten-px))` : String(length)
