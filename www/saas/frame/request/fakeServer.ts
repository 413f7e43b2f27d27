import axios, { AxiosError, type InternalAxiosRequestConfig } from 'axios'

type Answer = { status?: number; body?: unknown } | 'no answer'

/** Answers a test's requests in place of every server. Import it before the request layer. */
export const server = {
  sent: [] as InternalAxiosRequestConfig[],
  answer: (_url: string): Answer | Promise<Answer> => ({ body: { code: 10000 } }),
}

axios.defaults.adapter = async (config) => {
  server.sent.push(config)
  const answer = await server.answer(axios.getUri(config))
  if (answer === 'no answer') throw new AxiosError('timeout', 'ECONNABORTED', config)
  const { status = 200, body } = answer
  const request = { responseURL: axios.getUri(config), responseText: JSON.stringify(body) }
  const headers = { requestid: 'r1' }
  const response = { data: body, status, statusText: '', headers, config, request }
  if (status < 300) return response
  throw new AxiosError(`status ${status}`, 'ERR_BAD_RESPONSE', config, request, response)
}
