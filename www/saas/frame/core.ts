import type { StoreRouter } from './router/navigation'

/**
 * The pieces of the frame that need each other in a circle: requests need the signed-in user, whose
 * store sends requests; stores need the router, which needs stores; the sign-in opens the shop, whose
 * pages need the sign-in. The entry puts them in before the first page; modules read them when they
 * are called, never while they load.
 */
export const core = {
  accessToken: (): string => '',
  /** The signed-in user's profile; empty before the sign-in. */
  user: (): { id?: string | number; storeId?: string | number } => ({}),
  router: undefined as unknown as StoreRouter,
  /** The path of the one page that may be open: the shop can't be used before the user is done there. */
  onlyPage: (): string | undefined => undefined,
  /** Begins to load what most pages need of the shop that the user has just entered. */
  loadShop() {},
}
