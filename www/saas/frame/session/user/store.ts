import { defineStore } from 'pinia'
import { core } from '../../core'
import { hostHas } from '../../host/hostGate'
import { type AppUserInfo, getUserToken, htmlInfo, trackOnce } from '../../host/nativeBridge'
import { CUserInfo } from '../../utils/commonUtils'
import { getUserLoginInfo } from '../login'
import { useStoreStore } from '../shops/store'
import * as api from './api'
import type { StaffMember, UserInfo, UserProfile } from './api'

const track = (eventName: string, desc: string) => trackOnce({ eventName, data: { desc } })

/** The signed-in store user, and the staff of their shop. */
export const useUserStore = defineStore('user', {
  state: () => ({
    profile: {} as Partial<UserProfile>,
    list: [] as StaffMember[],
    listAskedAt: 0,
  }),

  getters: {
    name: ({ profile }) => profile.name,
    roleCode: ({ profile }) => profile.userRoleList?.[0]?.roleCode,
  },

  actions: {
    /** Quiet when it fails: whoever needs the user finds the profile empty. */
    async getStoreUserInfo() {
      try {
        this.setUserInfo((await api.getUserByToken()).data)
      } catch {
        // The request layer has told the user.
      }
    },

    /** Signs the host's user in on the store backend. */
    async getSaasInfo({ phone, username, token, storeId }: AppUserInfo) {
      track('saas_h5_get_login_info_start', 'store中开始获取用户token和user信息')
      const { data } = await getUserLoginInfo({
        phone,
        username,
        token,
        prtStoreId: storeId,
        storeId: CUserInfo.getLocal('storeId'),
      })
      track('saas_h5_get_login_info_end', 'store中获取用户token和user信息结束')
      this.setAuthInfo(data.token.access_token, data.requestId)
      this.setUserInfo(data)
    },

    setAuthInfo(token: string, requestId: string) {
      track('saas_h5_get_token_info_end', 'store中已经获取用户信息')
      CUserInfo.setSession('accessToken', token)
      CUserInfo.setSession('requestId', requestId)
    },

    setUserInfo({ customUser, storeList }: UserInfo) {
      track('saas_h5_get_user_info_end', 'store中已经获取用户信息')
      CUserInfo.setSession('user', customUser)
      CUserInfo.setLocal('storeId', customUser.orgId)
      const { storeUserId, nickname, username } = customUser
      this.profile = { ...customUser, id: storeUserId, name: nickname || username }
      void this.getShowFlag()
      useStoreStore().initStore({ storeList, orgId: customUser.orgId })
      this.checkActionWay()
    },

    /** No sign-in waits for it, and none fails with it. */
    async getShowFlag() {
      const { profile } = this
      try {
        profile.seckillControl = (await api.getStoreShowFlag()).data
      } catch {
        // The flash sales stay in sight.
      }
    },

    /** Signs in inside a host again, once the user it handed over at the start is used up. */
    async unFirstLogin() {
      try {
        if (hostHas('hostUserSignIn')) {
          const { data } = await htmlInfo()
          CUserInfo.setLocal('saasOnly', data.saasOnly)
          await this.getSaasInfo(data)
        } else {
          const { data } = await getUserToken()
          this.setAuthInfo(data.accessToken, data.requestId)
        }
      } catch {
        // The sign-in finds no token.
      }
    },

    /** A shop chooses how its stock is costed before it does anything else. */
    checkActionWay() {
      if (!useStoreStore().hasAccountingWay) void core.router.replace({ name: 'actioningWay' })
    },

    async getList() {
      // Several staff pickers of a page ask at once: one request serves them all.
      if (Date.now() - this.listAskedAt < 1000) return
      this.listAskedAt = Date.now()
      try {
        const { data } = await api.getContacts()
        this.list = data ?? []
      } catch (failure) {
        this.listAskedAt = 0
        throw failure
      }
    },
  },
})
