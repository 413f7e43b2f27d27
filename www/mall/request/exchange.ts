import { transport } from '@shared/transport'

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
  method: 'get' | 'post'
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

/** Sends a request once. Never rejects. */
export async function exchange(
  server: string,
  request: MallRequest,
  headers: Record<string, string>,
): Promise<Exchange> {
  const { method, path: url, body } = request
  const data = body instanceof FormData ? body : body && JSON.stringify(body)
  try {
    const reply = await transport.send({ method, server, url, headers, data, timeLimit })
    return { ...request, status: reply.status, requestId: reply.requestId, reply: reply.body }
  } catch (failure) {
    console.warn('no reply:', url, failure)
    return request
  }
}
