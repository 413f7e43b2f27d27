/*
 * Builds the SDK object for a page's window, with one of two shapes: ovContainerSdk inside the
 * offline container, prtSdk outside it. Each operation hands its full name, the page's parameters
 * and a function for the usual answer to answerCall.
 */
import { answerCall } from './calls'
import { baseInfo } from './methods'
import type { Launch } from './names'
import { photo, shop, user } from './shop'

/** The SDK that the Partora app puts into the malls' pages: its container has another one. */
export function partoraSdks(launch: Launch): Pick<Window, 'prtSdk' | 'ovContainerSdk'> {
  // The usual answer is passed as a function, so it is not worked out before answerCall runs it.
  const operation =
    <Answer>(name: string, usual: (params: unknown) => Answer) =>
    (params?: unknown) =>
      answerCall(name, params, () => usual(params))
  // The answer of operations that have nothing to tell. It keeps the data member, which
  // getBaseInfo fills too.
  const done = () => ({ data: null })

  if (launch.container) {
    return {
      ovContainerSdk: {
        getBaseInfo: operation('ovContainerSdk.getBaseInfo', () => ({ data: baseInfo(launch) })),
        openLink: operation('ovContainerSdk.openLink', done),
        closePage: operation('ovContainerSdk.closePage', done),
        hideTitleBar: operation('ovContainerSdk.hideTitleBar', done),
        addToCart: operation('ovContainerSdk.addToCart', done),
      },
    }
  }
  return {
    prtSdk: {
      getUserInfo: operation('prtSdk.getUserInfo', () => ({
        user_token: 'sandbox-mall-token',
        AuthorizationV2: 'sandbox-mall-token-2',
        user_userid: shop.shopId,
        NickName: user.name,
        user_phone: user.phone,
      })),
      chooseImage: operation('prtSdk.chooseImage', () => [photo]),
      openLink: operation('prtSdk.openLink', done),
      closePage: operation('prtSdk.closePage', done),
      hideTitleBar: operation('prtSdk.hideTitleBar', done),
    },
  }
}
