/*
 * Answers the calls that pages make to the app around them, mostly with fixed sample data. A table
 * maps a method name to a function from the call's parameters to its answer, and methodsOf merges
 * the tables for one launch: a host whose name starts with 'prt' gets all three, any other host
 * the parts mall's alone. Answers that depend on the host or its version are worked out from the
 * launch when the call comes. The address chosen last is the only state, and it lasts as long as
 * the module.
 */
import type { Launch } from './names'
import {
  branchAddress,
  car,
  deliveryAddress,
  fittedCar,
  otherSizes,
  photo,
  plate,
  shop,
  user,
  vin,
} from './shop'

type Params = Record<string, unknown>
export type Methods = Record<string, (params: Params) => unknown>

const done = () => null
/**
 * Turns a list parted by single spaces into a table whose methods all answer null: 'goCashier
 * goPay' gives { goCashier: done, goPay: done }. A double space would add a method with an empty
 * name.
 */
const all = (names: string) => Object.fromEntries(names.split(' ').map((name) => [name, done]))

/**
 * 'browser' does not end in 'android' either, so it gets the same bar heights in baseInfo as the
 * iOS hosts.
 */
const isAndroid = ({ host }: Launch) => host.endsWith('android')

/** The record by which the store app's host hands over its signed-in user. */
export const appUser = ({ version }: Launch) => ({
  phone: user.phone,
  username: user.name,
  token: 'sandbox-host-token',
  storeId: shop.shopId,
  saasOnly: false,
  // Only older hosts sign the user in themselves; versions are compared as text.
  ...(version < '3.80' && storeSession),
})

/**
 * Shared by appUser, which adds it only for versions below '3.80', and by getSaasInfo, which gives
 * it whatever the version is.
 */
const storeSession = { accessToken: 'sandbox-store-token', requestId: 'sandbox-request' }

const paid = () => ({ resultType: '0', payInstructionId: 'sandbox-payment' })

const storeAppMethods = (launch: Launch): Methods => ({
  ...all('onBack closeWebView showCloseBtn callPhone openMiniProgram share screenShot saasLogout'),
  ...all('hideNavigationBarBackButton trackKeyLoadStepDuration trackSA downloadImage'),
  ...all('openCarCheck openCarUniversity openDraVikPage'),
  getSaasInfo: () => storeSession,
  htmlInfo: () => appUser(launch),
  htmlimage: () => [{ url: photo, sizeLength: 200_000 }],
  // The addresses come back just as the page sent them; nothing is stored.
  uploadImg: ({ urls }) => urls,
  scanVinCode: () => vin,
  scanPlateNum: () => plate,
  scanCode: () => '6901234567892',
  // Some cashiers are closed by the user.
  nativePay: ({ url }) => ({ ...paid(), ...(/\?closed/.test(String(url)) && { resultType: 1 }) }),
  html2Pay: paid,
})

export const baseInfo = (launch: Launch) => ({
  tokenV1: 'sandbox-mall-token',
  tokenV2: 'sandbox-mall-token-2',
  loginType: 'PRTShop',
  deviceId: 'sandbox-device',
  addressInfo: deliveryAddress,
  statusHeight: isAndroid(launch) ? 24 : 44,
  bottomAreaHeight: isAndroid(launch) ? 0 : 34,
})

/** Whoever chooses an address takes the other one of two. */
let address = deliveryAddress
/**
 * The first call gives branchAddress, the second deliveryAddress, and so on in turn. The
 * comparison is by identity, so address must hold one of these two objects and not a copy.
 */
const otherAddress = () => {
  address = address === deliveryAddress ? branchAddress : deliveryAddress
  return address
}

/** The dialog for the cart offers the goods' other size, to people only: tests need no question. */
const chosenSize = (uid: unknown) => {
  // Goods without an entry give undefined, and their uid is then returned unchanged and without a
  // question. G1001 offers G1002, and G1002 offers G1001.
  const other = otherSizes[String(uid)]
  return other && !navigator.webdriver && confirm('换成同款的另一种规格？') ? other : uid
}

const olderMallMethods = (launch: Launch): Methods => ({
  ...all('route selectCoupon openIM navigationBarHidden closeWebView'),
  getAppInfo: () => baseInfo(launch),
  selectAddress: otherAddress,
  selectCar: () => fittedCar,
  // Only a missing or null count becomes 1; a count of 0 stays 0.
  showAddingToCartDialog: ({ userProductId, count }) => ({
    productInfo: { uid: chosenSize(userProductId), count: count ?? 1 },
    inventory: 12,
    deliveryType: { fulfillmentSendType: 1 },
    deliveryInfo: { expectedArrivedTime: 120, ridingDistance: 3.5 },
  }),
})

const abnormal = (displayName: string, ...found: string[]) => ({
  displayName,
  options: found.map((optionContent) => ({ optionContent })),
})

/** What the parts mall asks of its hosts. */
const mallMethods: Methods = {
  ...all('showTitleBarV2 closePage goNative navigateTo openCustomerService callPhone'),
  ...all('goCashier goPay'),
  getPrtTokenV2: () => ({ token: 'sandbox-host-token', prtTokenV2: 'sandbox-mall-token-2' }),
  getDraVikShopInfo: () => shop,
  getDraVikUserInfo: () => ({
    accountId: user.accountId,
    techId: user.techId,
    userName: user.name,
    mobile: user.phone,
    isShopTech: true,
  }),
  getTechnicianInfo: () => ({
    accountId: user.accountId,
    techName: user.name,
    phoneNo: user.phone,
  }),
  // 2: the VIN is read from a photo.
  fetchCarInfo: ({ type }) =>
    Number(type) === 2
      ? { vinCode: vin, imageUrl: photo }
      : { ...car, imageUrl: photo, arrivalRecordId: '9001' },
  openOVReceptionList: () => ({ vin, vehicleType: car, carNumber: plate, recIdStr: '9001' }),
  mediaDataV2: () => ({ url: photo }),
  // The message is percent-encoded, so a page has to decode it before showing it.
  getPrtServiceCount: () => ({
    unreadCount: 2,
    message: encodeURIComponent('您好，前刹车片的报价已更新'),
    time: Date.now(),
  }),
  getPRTPartsData: () => ({
    ext: {
      prtParts: [
        {
          level: 'Urgency',
          prtPartName: '前刹车片',
          abnormalItems: [abnormal('前刹车片厚度', '低于 3 mm')],
        },
        {
          level: 'Suggest',
          prtPartName: '机油滤清器',
          abnormalItems: [abnormal('机油', '发黑', '液位偏低')],
        },
        {
          level: 'Attention',
          prtPartName: '雨刮器',
          abnormalItems: [abnormal('雨刮胶条', '轻微老化')],
        },
      ],
    },
  }),
}

/** The Partora app opens all three products, the shop apps only the parts mall. */
export const methodsOf = (launch: Launch): Methods =>
  launch.host.startsWith('prt')
    ? { ...mallMethods, ...olderMallMethods(launch), ...storeAppMethods(launch) }
    : mallMethods
