import { defineStore } from 'pinia'
import { trackOnce } from '../../host/nativeBridge'
import { CUserInfo } from '../../utils/commonUtils'
import { chosenShop } from '../chosenShop'
import { useShopStore } from '../shops/store'
import * as api from './api'
import type { StaffMember, UserInfo, UserProfile } from './api'

/** The signed-in store user, and the staff of their shop. */
export const useUserStore = defineStore('user', {
  state: () => ({
    profile: {} as Partial<UserProfile>,
    list: [] as StaffMember[],
    listAskedAt: 0,
    listing: undefined as Promise<void> | undefined,
  }),

  getters: {
    name: ({ profile }) => profile.name,
    roleCode: ({ profile }) => profile.userRoleList?.[0]?.roleCode,
  },

  actions: {
    setUserInfo({ customUser, storeList }: UserInfo) {
      const desc = 'store中已经获取用户信息'
      trackOnce({ eventName: 'saas_h5_get_user_info_end', data: { desc } })
      CUserInfo.setSession('user', customUser)
      chosenShop.enter(customUser)
      const { storeUserId, nickname, username } = customUser
      this.profile = { ...customUser, id: storeUserId, name: nickname || username }
      void this.getShowFlag()
      useShopStore().initStore({ storeList, orgId: customUser.orgId })
    },

    /** Whether it is the same user in the same shop. */
    isSame({ customUser }: UserInfo) {
      const { userId, orgId } = this.profile
      return (
        String(userId) === String(customUser.userId) && String(orgId) === String(customUser.orgId)
      )
    },

    /** No sign-in waits for it, and none fails with it. */
    async getShowFlag() {
      const { profile } = this
      try {
        profile.seckillControl = await api.getStoreShowFlag()
      } catch {
        // The flash sales stay in sight.
      }
    },

    async getList() {
      // Several staff pickers of a page ask at once: one request serves them all.
      if (Date.now() - this.listAskedAt >= 1000) {
        this.listAskedAt = Date.now()
        this.listing = this.loadList()
      }
      return this.listing
    },

    async loadList() {
      try {
        this.list = (await api.getContacts()) ?? []
      } catch (failure) {
        this.listAskedAt = 0
        throw failure
      }
    },
  },
})
