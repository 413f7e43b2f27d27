import type { Handlers } from './http'

/** The three servers that the packages talk to, each by its path on the sandbox's address. */
export const backends: Record<string, Handlers> = {
  /** The store backend. */
  '/sandbox/store': {},
  /** The platform gateway. */
  '/sandbox/platform': {},
  /** The malls' gateway. */
  '/sandbox/mall': {},
}
