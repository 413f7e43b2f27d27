export interface HttpRequest {
  method: 'get' | 'post'
  server: string
  /** The path below the server's address. */
  url: string
  /** The query. A list is its entries under one name; what has no value is left out. */
  params?: object
  /** One without a value is not sent. */
  headers: Record<string, string | undefined>
  data?: string | FormData
  /** How long to wait for the reply, in ms. */
  timeLimit: number
}

export interface HttpReply {
  status: number
  text: string
  /** The record in the text; a network's own login page, for one, holds none. */
  body?: object
  /** A line for each that the server lets the page see. */
  headers: string
  /** The final address, with its query. */
  address: string
  /** The backend's number of the request. */
  requestId: string | null
}

export function addressOf({
  server,
  url,
  params = {},
}: Pick<HttpRequest, 'server' | 'url' | 'params'>) {
  const query = new URLSearchParams()
  for (const [name, value] of Object.entries(params)) {
    for (const entry of [value].flat()) if (entry != null) query.append(name, String(entry))
  }
  const path = `${server.replace(/\/$/, '')}/${url.replace(/^\//, '')}`
  return String(query) ? `${path}?${query}` : path
}

/**
 * The path of one record. Its id may come from the page's address, and must not lead to any other
 * path. A browser takes ".." for the way up however it is encoded.
 */
export const pathTo = (records: string, id: string | number) =>
  `${records}/${/^\.+$/.test(String(id)) ? '-' : encodeURIComponent(id)}`

export function recordIn(text: string): object | undefined {
  try {
    const body: unknown = JSON.parse(text)
    return body instanceof Object ? body : undefined
  } catch {
    return undefined
  }
}

/** The way to the servers, for every product; tests put one of their own in its place. */
export const transport = {
  /** Rejects only when no reply comes. */
  send: (request: HttpRequest): Promise<HttpReply> =>
    new Promise((resolve, reject) => {
      const call = new XMLHttpRequest()
      call.open(request.method.toUpperCase(), addressOf(request))
      call.timeout = request.timeLimit
      for (const [name, value] of Object.entries(request.headers)) {
        if (value != null) call.setRequestHeader(name, value)
      }
      call.onload = () =>
        resolve({
          status: call.status,
          text: call.responseText,
          body: recordIn(call.responseText),
          headers: call.getAllResponseHeaders(),
          address: call.responseURL,
          requestId: call.getResponseHeader('requestid'),
        })
      call.onerror = call.ontimeout = call.onabort = reject
      call.send(request.data)
    }),
}
