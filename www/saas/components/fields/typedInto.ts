/** The stored text as it stands after typing, with only what was typed cleaned up. */
export function typedInto(stored: string, text: string, clean: (typed: string) => string) {
  let start = 0
  while (start < stored.length && stored[start] === text[start]) start++
  const rest = Math.min(stored.length, text.length) - start
  let end = 0
  while (end < rest && stored.at(-1 - end) === text.at(-1 - end)) end++
  const after = text.length - end
  return text.slice(0, start) + clean(text.slice(start, after)) + text.slice(after)
}
