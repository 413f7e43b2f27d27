export interface ClientCall {
  client: 'monitor' | 'analytics'
  operation: string
  args: unknown[]
}

declare global {
  interface Window {
    /** What the page handed to the monitor and the analytics client, in order. */
    clientCalls?: ClientCall[]
  }
}

/** An operation that only keeps a record of its calls. */
export const recorded =
  (client: ClientCall['client'], operation: string) =>
  (...args: unknown[]) => {
    const calls = (window.clientCalls ??= [])
    calls.push({ client, operation, args })
  }
