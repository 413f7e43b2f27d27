import { deliveryAddress, shop, user } from '../hosts/shop'
import { picture } from '../pictures'
import { type Call, type Handlers, refuse } from './http'
import { platformShop } from './platformShop'
import { records } from './records'
import { menuCatalogue, setShopMenu, shopMenu } from './workbench'

const place = {
  provinceId: deliveryAddress.provinceId,
  cityId: deliveryAddress.cityId,
  regionId: deliveryAddress.townId,
  provinceName: shop.province,
  cityName: shop.city,
  regionName: shop.district,
}

/** The user works for both; each has an account of its own. */
const shops = records([
  {
    id: shop.shopId,
    accountId: user.accountId,
    storeName: shop.shopName,
    // A brand shop of the platform: it has every feature.
    type: 6,
    accountingWay: 1 as number | null,
    ...place,
    address: shop.address,
    contactName: user.name,
    clientAppointPhone: '021-58900000',
    mobilePhone: user.phone,
    openingEffectiveDate: '08:30',
    openingExpiryDate: '20:00',
    imagePaths: [picture('car'), picture('shop')].join(','),
    clientCommonService: '',
    prtOrderFlag: 1,
    prtStoreId: shop.shopId,
    scanReceiveFlag: 1,
  },
  {
    id: '1002',
    accountId: '2002',
    storeName: '滨江快修店',
    type: 1,
    accountingWay: 0 as number | null,
    ...place,
    address: '滨江大道 12 号',
    contactName: user.name,
    clientAppointPhone: '021-58900001',
    mobilePhone: user.phone,
    openingEffectiveDate: '09:00',
    openingExpiryDate: '18:00',
    imagePaths: '',
    clientCommonService: '',
    prtOrderFlag: 2,
    prtStoreId: '',
    scanReceiveFlag: 0,
  },
])

const requestId = 'sandbox-request'
const tokenOf = (accountId: string) => ({
  access_token: `sandbox-store-token-${accountId}`,
  currentUser: {},
})

/** A token names the account, and with it the shop. */
export const shopOf = ({ headers }: Call) =>
  shops.all.find(({ accountId }) => headers['authorization']?.endsWith(accountId)) ?? shops.all[0]!

const userInfo = ({ id, accountId }: (typeof shops.all)[number]) => ({
  customUser: {
    orgId: id,
    storeId: id,
    accountId,
    tenantId: '5001',
    userId: '6001',
    storeUserId: user.techId,
    username: user.name,
    account: user.phone,
    technician: true,
    userRoleList: [{ roleCode: 'JS000003', roleName: '店长' }],
  },
  storeList: shops.all,
})

export const staff = [
  { id: user.techId, username: user.name, phone: user.phone, technician: true },
  { id: '3002', username: '李师傅', phone: '13800000002', technician: true },
  { id: '3003', username: '陈小姐', phone: '13800000003', technician: false },
]

const signIn: Handlers = {
  'POST /api/saas-base-user/login/loginBySms': ({ body }) =>
    /^1\d{10}$/.test(body.account)
      ? { userCount: shops.all.length, requestId, userList: shops.all }
      : refuse(20001, '账号不存在'),
  'GET /api/saas-base-user/login/loginByRequestId': ({ query }) => ({
    token: tokenOf(query['accountId']!),
  }),
  'POST /api/store-saas-crm/prt/user/new/login': () => ({
    token: tokenOf(user.accountId),
    requestId,
    ...userInfo(shops.all[0]!),
  }),
  'GET /api/store-saas-crm/crm/mini/login/getUserByToken': (call) => userInfo(shopOf(call)),
  'POST /api/store-saas-crm/user/store/getStoreShowFlag': () => 0,
  'GET /api/store-saas-crm/user/getStoreUserList/authenticated': () => staff,
  'POST /api/saas-mid-order/dravik/getDravikToken': () => platformShop,
}

const shopDetails: Handlers = {
  'GET /api/store-saas-crm/user/store/available/storeListByPhone': () => shops.all,
  'GET /api/store-saas-crm/user/mini/store/detail': ({ query }) => shops.find(query['id']),
  'POST /api/store-saas-crm/user/mini/store/update': ({ body }) => void shops.change(body),
  'POST /api/store-saas-crm/user/mini/store/updateCommonService': (call) =>
    void Object.assign(shopOf(call), call.body),
  'POST /api/store-saas-crm/user/store/updateStoreOrderFlag': (call) => {
    shopOf(call).prtOrderFlag = call.body.flag
  },
  'GET /api/store-saas-crm/user/store/updateAccountingWay': (call) => {
    shopOf(call).accountingWay = Number(call.query['accountingWay'])
  },
  'POST /api/store-saas-crm/user/store/getQrCodeUrl': () => picture('two-dimensional-code'),
}

const workbench: Handlers = {
  'GET /api/store-saas-crm/user/workbench/getWorkbench': shopMenu,
  'GET /api/store-saas-crm/user/workbench/getAllMeun': menuCatalogue,
  'POST /api/store-saas-crm/user/workbench/edit': ({ body }) => setShopMenu(body.menus),
}

const lists: Handlers = {
  'POST /api/saas-store-wms-api/web/warehouse/listBySourceIds': () => [
    { id: '8001', name: '门店仓', sourceId: 81 },
  ],
  'GET /api/store-saas-product/product/item/getLocationList': () => [{ id: '8101', name: 'A-01' }],
}

export const frame: Handlers = { ...signIn, ...shopDetails, ...workbench, ...lists }
