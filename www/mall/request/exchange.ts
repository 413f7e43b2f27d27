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

/** In ms. Photos take their time on a slow line. */
const limits = { usual: 50_000, upload: 180_000 }

/** Sends a request once. Never rejects. */
export async function exchange(
  server: string,
  request: MallRequest,
  headers: Record<string, string>,
): Promise<Exchange> {
  const { method, path: url, body } = request
  const isUpload = body instanceof FormData
  const data = isUpload ? body : body && JSON.stringify(body)
  const timeLimit = isUpload ? limits.upload : limits.usual
  try {
    const reply = await transport.send({ method, server, url, headers, data, timeLimit })
    return { ...request, status: reply.status, requestId: reply.requestId, reply: reply.body }
  } catch (failure) {
    console.warn('no reply:', url, failure)
    return request
  }
}
