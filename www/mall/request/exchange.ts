import { withTimeLimit } from '../utils/withTimeLimit'

/** What every call resolves with. Read `code` or `success`: calls never reject. */
export interface MallResponse<Data = unknown> {
  /** 10000 is success. */
  code?: number
  success?: boolean
  data?: Data | null
  message?: string
  status?: number
}

export interface MallRequest {
  method: 'GET' | 'POST'
  path: string
  body?: object
}

/** One request and what came back: nothing without network, no reply where it is no record. */
export interface Exchange extends MallRequest {
  status?: number
  requestId?: string | null
  reply?: MallResponse
}

const timeLimit = 50_000

function parse(text: string): MallResponse | undefined {
  try {
    const reply: unknown = JSON.parse(text)
    return reply instanceof Object ? reply : undefined
  } catch {
    return undefined
  }
}

/** Sends a request once. Never rejects. */
export async function exchange(
  server: string,
  request: MallRequest,
  headers: Record<string, string>,
): Promise<Exchange> {
  const { method, path, body } = request
  const send = async () => {
    const response = await fetch(server + path, {
      method,
      headers,
      body: body instanceof FormData ? body : body && JSON.stringify(body),
    })
    return { response, text: await response.text() }
  }
  try {
    const { response, text } = await withTimeLimit(send(), timeLimit)
    const { status } = response
    return { ...request, status, requestId: response.headers.get('requestid'), reply: parse(text) }
  } catch (failure) {
    console.warn('no reply:', path, failure)
    return request
  }
}
