type Handler<Payload = unknown> = (payload: Payload) => void

const handlers = new Map<string, Set<Handler>>()

/** The page-wide event bus. Nothing is stored: an event reaches whoever listens when it is emitted. */
export const Bus = {
  on<Payload>(name: string, handler: Handler<Payload>) {
    const known = handlers.get(name) ?? new Set()
    handlers.set(name, known.add(handler as Handler))
  },

  /** Removes that handler, or every handler of the name. */
  off<Payload>(name: string, handler?: Handler<Payload>) {
    if (handler) handlers.get(name)?.delete(handler as Handler)
    else handlers.delete(name)
  },

  emit(name: string, payload?: unknown) {
    for (const handler of [...(handlers.get(name) ?? [])]) handler(payload)
  },

  /** Waits for the next of the named events and gives its name and payload. */
  take<Payload = unknown>(names: string | string[]): Promise<[name: string, payload: Payload]> {
    const list = [names].flat()
    return new Promise((resolve) => {
      const takers = list.map((name) => {
        const taker = (payload: Payload) => {
          for (const [other, otherTaker] of takers) Bus.off(other, otherTaker)
          resolve([name, payload])
        }
        Bus.on(name, taker)
        return [name, taker] as const
      })
    })
  },
}
