import type { LocationQueryRaw } from 'vue-router'

/**
 * The pieces of a mall that need each other in a circle: requests need the login, which sends
 * requests; both need the router, whose guard starts the login. `startMall` and the login put them
 * in before the first page. Modules read them when they are called, never while they load.
 */
export const core = {
  /** Opens a page of the mall. */
  open: (_type: 'push' | 'replace', _page: { path: string; query?: LocationQueryRaw }): void => {},
  /** Goes back by that many pages (a negative number), or leaves the mall. */
  back: (_step: number): void => {},
  /** Signs the user in; false when that fails. */
  login: async (): Promise<boolean> => false,
  /** Fetches fresh tokens from the host. */
  renewTokens: async (): Promise<void> => {},
}
