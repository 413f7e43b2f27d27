import { deliveryAddress, shop, user } from '../hosts/shop'
import { refuse, type Handlers } from './http'

const tokens = { token: 'sandbox-mall-token', tokenV2: 'sandbox-mall-token-2' }

const shops = [
  { prtShopId: shop.shopId, prtShopName: shop.shopName, prtShopTypeDisplayName: '汽修店' },
  { prtShopId: '1002', prtShopName: '滨江快修店', prtShopTypeDisplayName: '快修店' },
]

const address = {
  uid: deliveryAddress.addressId,
  province: deliveryAddress.provinceName,
  provinceId: deliveryAddress.provinceId,
  city: deliveryAddress.cityName,
  cityId: deliveryAddress.cityId,
  town: deliveryAddress.townName,
  townId: deliveryAddress.townId,
  street: deliveryAddress.streetName,
  streetId: deliveryAddress.streetId,
  contacts: user.name,
  isRemove: false,
}

/** Sign-in and the signed-in user, as both malls ask for them. */
export const mall: Handlers = {
  'POST /prt-auth-center/forall/login/loginBySms': ({ body }) =>
    body.phone && body.validateCode ? tokens : refuse(20001, '手机号或验证码错误'),
  'POST /prt-auth-center/forall/login/loginByDmPwd': ({ body }) =>
    body.phone && body.password ? tokens : refuse(20001, '手机号或密码错误'),
  'POST /prt-user/forall/loginShop/getPrtShops': () => shops,
  'POST /prt-user/forall/loginShop/choiceShop': () => tokens,
  'POST /prt-user/userAddress/getUserAddressList': () => [address],

  'POST /prt-auth/prt/token/getPRTAccessToken': ({ body }) =>
    body.token ? { token: tokens.token } : refuse(20002, '门店令牌已失效'),
  'POST /prt-auth/prt/all/getLoginUserInfo': () => ({ phone: user.phone }),
  'POST /prt-user/account/loginUserInfo': () => ({
    ShopName: shop.shopName,
    Uid: shop.shopId,
    UserName: user.name,
  }),
  'GET /prt-auth/prt/shop/getUserInfo': () => ({
    userName: user.name,
    shopName: shop.shopName,
    mobile: user.phone,
    userId: user.accountId,
  }),
}
