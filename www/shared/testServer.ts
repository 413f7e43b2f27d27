import { addressOf, type HttpRequest, recordIn, transport } from '@shared/transport'

type Answer = { status?: number; body?: unknown; headers?: string } | 'no answer'

/** Answers a test's requests in place of every server. */
export const server = {
  sent: [] as (HttpRequest & { data: string })[],
  answer: (_url: string): Answer | Promise<Answer> => ({ body: { code: 10000 } }),
}

transport.send = async (request) => {
  server.sent.push(request as (typeof server.sent)[0])
  const address = addressOf({ ...request, server: 'https://servers.test' })
  const answer = await server.answer(address)
  if (answer === 'no answer') throw new Error(answer)
  const { status = 200, body, headers = '' } = answer
  const text = JSON.stringify(body) ?? ''
  return { status, text, body: recordIn(text), headers, address, requestId: 'r1' }
}
