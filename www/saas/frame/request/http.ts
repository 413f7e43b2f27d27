import type { Headers } from './storeHeaders'

export interface HttpRequest {
  method: 'get' | 'post'
  server: string
  /** The path below the server's address. */
  url: string
  /** The query. A list is its entries under one name; what has no value is left out. */
  params?: object
  headers: Headers
  data?: string | FormData
}

export interface HttpReply {
  status: number
  text: string
  /** The final address, with its query. */
  address: string
  /** The backend's number of the request. */
  requestId: string | null
}

export function addressOf({ server, url, params = {} }: HttpRequest) {
  const query = new URLSearchParams()
  for (const [name, value] of Object.entries(params)) {
    for (const entry of [value].flat()) if (entry != null) query.append(name, String(entry))
  }
  const path = `${server.replace(/\/$/, '')}/${url.replace(/^\//, '')}`
  return String(query) ? `${path}?${query}` : path
}

/** The way to the servers; tests put one of their own in its place. */
export const http = {
  /** Rejects only when no reply comes. */
  send: (request: HttpRequest): Promise<HttpReply> =>
    new Promise((resolve, reject) => {
      const call = new XMLHttpRequest()
      call.open(request.method, addressOf(request))
      call.timeout = 30_000
      for (const [name, value] of Object.entries(request.headers)) {
        if (value != null) call.setRequestHeader(name, value)
      }
      call.onload = () =>
        resolve({
          status: call.status,
          text: call.responseText,
          address: call.responseURL,
          requestId: call.getResponseHeader('requestid'),
        })
      call.onerror = call.ontimeout = call.onabort = reject
      call.send(request.data)
    }),
}
