import type { Handlers } from './http'

/** What the user centre asks for beside the shop's own data. */
export const userCentre: Handlers = {
  'GET /api/store-saas-order/order/withdrawal/withdrawalInfo': () => ({
    amount: 3680.5,
    bankName: '东港银行',
    bankNo: '6621',
  }),
  'POST /api/store-saas-crm/feedback/submit': () => null,
}
