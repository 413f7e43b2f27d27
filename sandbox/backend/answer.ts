/*
 * Finds the handler for a request by the start of its path and then by method and remaining path,
 * runs it, and wraps what it returns in the usual reply. The handler tables are merged once, while
 * the module loads, so a path claimed twice stops the start instead of a later request.
 */
import { backends } from '.'
import { type Call, Envelope, type Handlers, insist, Refusal, refuse } from './http'

export interface BackendRequest extends Call {
  method: string
  path: string
}

/** Two features that answer the same path are a mistake: one would hide the other. */
function together(features: Record<string, Handlers>): Handlers {
  const handlers: Handlers = {}
  const owners: Record<string, string> = {}
  for (const [feature, own] of Object.entries(features)) {
    for (const path of Object.keys(own) as (keyof Handlers)[]) {
      if (path in owners) throw new Error(`${owners[path]} and ${feature} both answer ${path}`)
      owners[path] = feature
      handlers[path] = own[path]!
    }
  }
  return handlers
}

/**
 * The added slash makes an address match whole path segments only.
 */
const servers = Object.entries(backends).map(
  ([address, features]) => [`${address}/`, together(features)] as const,
)

/** Whatever is named after a phone holds no name. */
function checkPhones(field: string, value: unknown) {
  const isName = typeof value === 'string' && /[a-z\u4e00-\u9fff]/i.test(value)
  insist(!isName || !/(phoneNumber|mobile|tel)$/i.test(field), `${field}有误`)
  return value
}

async function outcome(handler: Handlers[`POST /`], call: Call) {
  try {
    // Stringify serves as a walk through the nested body, with checkPhones called on each field;
    // the text is dropped. It sits inside the try so that a failed check becomes a 20400 reply.
    JSON.stringify(call.body, checkPhones)
    return await handler(call)
  } catch (reason) {
    if (reason instanceof Refusal) return refuse(20400, reason.message)
    throw reason
  }
}

/** The reply's record, or nothing when no handler knows the path. */
export async function answer({ method, path, ...call }: BackendRequest) {
  const [address, handlers] = servers.find(([start]) => path.startsWith(start)) ?? [
    '/',
    {} as Handlers,
  ]
  const name = `${method} /${path.slice(address.length)}`
  const [id] = /[^/]*$/.exec(path)!
  // For example, GET /orders/12 also tries GET /orders/:id, with 12 handed over as query.id. An
  // exact name wins.
  const ofId = `${name.slice(0, -id.length)}:id`
  const handler = handlers[name as keyof Handlers] ?? handlers[ofId as keyof Handlers]
  if (!handler) return undefined
  const data = await outcome(
    handler,
    name in handlers ? call : { ...call, query: { ...call.query, id } },
  )
  return data instanceof Envelope
    ? data.answer
    : { code: 10000, success: true, message: '成功', data: data ?? null }
}
