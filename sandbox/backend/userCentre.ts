import type { Handlers } from './http'

/** What the user centre asks for beside the shop's own data. */
export const userCentre: Handlers = {
  'POST /api/store-saas-crm/feedback/submit': () => null,
}
