/** How many characters are to be read. */
export function lengthOf(markup: string) {
  const { textContent } = new DOMParser().parseFromString(markup, 'text/html').body
  return textContent.trim() ? textContent.replace(/\n/g, '').length : 0
}
