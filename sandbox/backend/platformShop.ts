import { type Handlers, insist } from './http'

/** The shop's record for the platform's gateway. */
export const platformShop = {
  accessToken: 'sandbox-platform-token',
  expiresIn: 7200,
  channel: 'saas',
  deviceId: 'sandbox-store',
  zelvoStoreId: 'Z1001',
}

/** Handlers of requests that act for the shop: each has to name it. */
export const ofShop = (handlers: Handlers): Handlers =>
  Object.fromEntries(
    Object.entries(handlers).map(([path, handler]) => [
      path,
      (call) => {
        const { shopId, installShopId, zoradAzedId } = call.body.postData ?? call.body
        const named = shopId ?? installShopId ?? zoradAzedId
        insist(named === platformShop.zelvoStoreId, '门店不存在')
        return handler(call)
      },
    ]),
  )
