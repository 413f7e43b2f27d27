import type { Router } from 'vue-router'

/**
 * The pieces of a mall that need each other in a circle: requests need the login, which sends
 * requests; both need the router, whose guard starts the login. The login puts in its renewal, each
 * mall's entry the rest, before the first page. Modules read them when they are called, never while
 * they load.
 */
export const core = {
  router: undefined as unknown as Router,
  /** The kept pages by their full paths, the one on top last. */
  pages: (): string[] => [],
  /** Goes back by that many pages (a negative number), or leaves the mall. */
  back: (_step: number): void => {},
  /** Fetches fresh tokens from the host. */
  renewTokens: async (): Promise<void> => {},
}
