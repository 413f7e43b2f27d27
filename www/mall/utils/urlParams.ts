/** The first query in an address: its own, else that of the route after "#". */
const queryOf = (address: string) => address.split('?')[1]?.split('#')[0]

/** A text that is not URI-encoded stays as it is. */
function decode(text: string) {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

/**
 * The parameters in an address, or null when it has no query. They are decoded twice: hosts encode
 * the values of the links that they wrap once more.
 */
export function getUrlParams(address = location.href) {
  const query = queryOf(address)
  if (query === undefined) return null
  const params: Record<string, string | undefined> = {}
  for (const pair of query.split('&')) {
    const [key = '', ...value] = pair.split('=')
    params[key] = value.length ? decode(decode(value.join('='))) : undefined
  }
  return params
}

export const getUrlParam = (name: string, address?: string) => getUrlParams(address)?.[name]

/** Takes a parameter out of the page's address. */
export function dropUrlParam(name: string) {
  const query = queryOf(location.href)
  const kept = query?.split('&').filter((pair) => pair.split('=')[0] !== name)
  if (!kept) return
  const rest = kept.length ? `?${kept.join('&')}` : ''
  history.replaceState(
    history.state,
    '',
    location.href.replace(`?${query}`, () => rest),
  )
}
