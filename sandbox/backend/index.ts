import { customers } from './customers'
import { frame } from './frame'
import { catalogues } from './catalogues'
import type { Handlers } from './http'
import { mall } from './mall'

/** The three servers that the packages talk to, each by its path on the sandbox's address. */
export const backends: Record<string, Handlers> = {
  /** The store backend. */
  '/sandbox/store': { ...frame, ...customers, ...catalogues },
  /** The platform gateway. */
  '/sandbox/platform': {},
  /** The malls' gateway. */
  '/sandbox/mall': mall,
}
