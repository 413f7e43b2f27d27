import { defineStore } from 'pinia'
import { getUserEnv } from './host/ua'

/** The signed-in shop user; which fields are there depends on the host that told them. */
export interface MallUserInfo {
  accountId?: string
  shopId?: string
  shopName?: string
  provinceName?: string
  cityName?: string
  townName?: string
  address?: string
  technicianId?: string
  technicianName?: string
  technicianPhone?: string
  isShopTech?: boolean
  dm?: string
  userName?: string
}

export interface MallAddressInfo {
  addressId?: string
  provinceName?: string
  provinceId?: string
  cityName?: string
  cityId?: string
  townName?: string
  townId?: string
  streetName?: string
  streetId?: string
  contacts?: string
  lat?: string
  lon?: string
}

/** Who is signed in to the mall, and what the host tells of itself. */
export const useMallStore = defineStore('mall', {
  state: () => ({
    logining: false,
    isLogin: false,
    prtToken: '',
    prtTokenV2: '',
    /** Older mall: "PRTShop", "ZLShop" or the kind of sign-in that the host names. */
    loginType: '',
    userInfo: {} as MallUserInfo,
    addressInfo: {} as MallAddressInfo,
    // Known from the start: the first page's requests already carry codes chosen by it.
    userEnv: getUserEnv(),
    /** The version of a shop app. */
    appVersion: '',
    deviceId: '',
    /** Heights in px that pages leave free at the screen's edges. */
    statusHeight: 0,
    bottomAreaHeight: 0,
  }),
  getters: {
    /** Of the delivery address. Requests carry it empty too. */
    addressId: ({ addressInfo }) => addressInfo.addressId ?? '',
  },
})
