/** A request as a handler sees it. */
export interface Call {
  query: Record<string, string>
  // Whatever the page sent: handlers pick what they need.
  // oxlint-disable-next-line typescript/no-explicit-any
  body: any
  headers: Record<string, string | undefined>
}

type Handler = (call: Call) => unknown

/**
 * Handlers by method and path, whose last part may be `:id`: it comes in the query. What one gives back is the `data` of a successful answer; `refuse`
 * makes a business failure, `envelope` a whole answer.
 */
export type Handlers = Record<`${'GET' | 'POST'} /${string}`, Handler>

export class Envelope {
  constructor(readonly answer: Record<string, unknown>) {}
}

export const envelope = (answer: Record<string, unknown>) => new Envelope(answer)

export const refuse = (code: number, message: string) => envelope({ code, message, data: null })

/** A refusal from within a handler, wherever it finds the reason. */
export class Refusal extends Error {}

/** Refuses what no server does: to change an unknown record, to take more than is due. */
export function insist(isRight: unknown, message: string): asserts isRight {
  if (!isRight) throw new Refusal(message)
}

/** One page of rows, by the `pageNum` and `pageSize` that the page sent. */
export function pageOf<Row>(rows: Row[], { query, body }: Call, { firstPage = 0 } = {}) {
  const asked = { ...query, ...(body as Record<string, unknown> | undefined) }
  const size = Number(asked['pageSize'] ?? 20)
  const start = Math.max(0, Number(asked['pageNum'] ?? firstPage) - firstPage) * size
  return { list: rows.slice(start, start + size), total: rows.length }
}
