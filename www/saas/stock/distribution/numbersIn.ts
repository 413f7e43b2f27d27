/** The order numbers in a search text; Chinese keyboards have a comma of their own. */
export const numbersIn = (text: string) =>
  text
    .split(/[,，]/)
    .map((number) => number.trim())
    .filter(Boolean)
