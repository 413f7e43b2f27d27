import type { LocationQueryRaw } from 'vue-router'

/**
 * The pieces of a mall that need each other in a circle: requests need the login, which sends
 * requests; both need the router, whose guard starts the login. `startMall` and the login put them
 * in before the first page. Modules read them when they are called, never while they load.
 */
export const core = {
  /** Opens a page of the mall; gives the reason when a page holds the user back. */
  open: async (
    _type: 'push' | 'replace',
    _page: { path: string; query?: LocationQueryRaw },
  ): Promise<unknown> => undefined,
  /** Goes back by that many pages (a negative number), or leaves the mall. */
  back: (_step: number): void => {},
  /** Leaves the mall, from whatever page. */
  leave: (): void => {},
  /** Signs the user in; false when that fails. */
  login: async (): Promise<boolean> => false,
  /** Fetches fresh tokens from the host. */
  renewTokens: async (): Promise<void> => {},
  /** Takes the user on when the backend knows the login no more, and the host gives no other. */
  loginLost: (): void => {},
}
