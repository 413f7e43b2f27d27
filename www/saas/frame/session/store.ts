import { defineStore } from 'pinia'
import { useTaskStore } from '@saas/orders/tasks/store'
import { useWarehouseStore } from '@saas/stock/warehouses/store'
import { Bus } from '../bus'
import { core } from '../core'
import { eventNames } from '../eventNames'
import { useHomeStore } from '../home/store'
import { hostHas } from '../host/hostGate'
import { type AppUserInfo, trackLoadEnd, trackOnce } from '../host/nativeBridge'
import { resetStores } from '../store/lifecycle'
import { CUserInfo, delay, isInApp } from '../utils/commonUtils'
import { getToken, type SignedIn } from './login'
import type { Id } from './shops/api'
import { useStoreStore } from './shops/store'
import { askToSignIn } from './signOutDialog'
import { useUserStore } from './user/store'

const { AUTHORIZED, UNAUTHORIZED, CHANGE_STORE } = eventNames

/** What `AUTHORIZED` brings. */
export interface AuthorizedPayload extends SignedIn {
  /** The sign-in has just changed the shop, and won't do so again. */
  shopChosen?: boolean
}

/** Of a failed request the user may read the message; of an error in the page they may not. */
type Failure = { message?: string } | Error | undefined

declare global {
  interface Window {
    /** The host's user: absent until the host hands it over, null once it is used. */
    $$appUserInfo?: AppUserInfo | null
  }
}

const track = (eventName: string, desc: string) => trackOnce({ eventName, data: { desc } })

const isOnLoginPage = () => core.router.currentRoute.value.path === '/login'

async function takeHandOver() {
  for (let waits = 0; window.$$appUserInfo === undefined && waits < 2000; waits++) await delay(1)
  return window.$$appUserInfo
}

/**
 * The sign-in. It runs on `Bus`, so that a sign-out, whichever request learns of it, happens once
 * and reaches every page.
 */
export const useAuthStore = defineStore('auth', {
  state: () => ({
    accessToken: '',
    /** The user's sign-in, whatever the shop: with it they sign in to another one. */
    requestId: '',
    appState: 'unauthorize' as 'unauthorize' | 'authorizing' | 'authorized',
    /** Until the page's first sign-out, change of shop or repeated sign-in. */
    isFirstLogin: true,
    /** The app rebuilds its pages whenever this changes. */
    reload: 0,
  }),

  getters: {
    isAuthorized: ({ appState }) => appState === 'authorized',
  },

  actions: {
    setup() {
      void this.appListener()
      track('saas_h5_auth_start', 'store中已经开始鉴权')
      void this.authorize()
    },

    /** One sign-in, one sign-out, and so on: what comes out of turn has no effect. */
    async appListener() {
      for (;;) {
        const [, signedIn] = await Bus.take<AuthorizedPayload>(AUTHORIZED)
        void this.authorized(signedIn)
        const [event, failure] = await Bus.take<Failure>([UNAUTHORIZED, CHANGE_STORE])
        if (event === CHANGE_STORE) this.clearState()
        else this.unAuthorized(failure)
      }
    },

    async authorize() {
      this.appState = 'authorizing'
      track('saas_h5_read_auth_user_info_start', 'store中开始读取用户token和user信息')
      try {
        const signedIn = await this.getUserInfo()
        if (signedIn.accessToken) Bus.emit(AUTHORIZED, signedIn)
        else this.unAuthorized()
      } catch (failure) {
        this.unAuthorized(failure as Failure)
      }
    },

    async getUserInfo(): Promise<Partial<SignedIn>> {
      if (isInApp()) {
        const handedOver = await takeHandOver()
        if (handedOver === undefined) throw new Error()
        const user = useUserStore()
        if (handedOver) {
          CUserInfo.setLocal('saasOnly', handedOver.saasOnly)
          track('saas_h5_read_prt_auth_info_end', 'store中已经读取Partora登录信息')
          window.$$appUserInfo = null
          if (!hostHas('hostUserSignIn')) return handedOver
          await user.getSaasInfo(handedOver)
        } else {
          await user.unFirstLogin()
        }
      }
      return {
        accessToken: CUserInfo.getSession('accessToken'),
        requestId: CUserInfo.getSession('requestId'),
      }
    },

    async authorized({ accessToken, requestId, shopChosen }: AuthorizedPayload) {
      this.accessToken = accessToken
      CUserInfo.setSession('accessToken', accessToken)
      // Before the loads: the user may choose another shop while these run.
      this.requestId = requestId ?? ''
      CUserInfo.setSession('requestId', requestId)
      track('saas_h5_get_menu_start', 'store中开始获取门店工作台信息')

      const user = useUserStore()
      const home = useHomeStore()
      useTaskStore().getAllFirstPage()
      await Promise.allSettled([
        home.getWorkbench(),
        home.getOrderData(),
        // Signing a host's user in has loaded them already.
        user.profile.orgId || user.getStoreUserInfo(),
      ])
      trackLoadEnd()
      // Signed out while the loads were running.
      if (this.accessToken !== accessToken) return
      // No page works without the user and their shop.
      if (!user.profile.orgId) return Bus.emit(UNAUTHORIZED)

      const chosen = requestId && !shopChosen ? this.lastChosenShop() : undefined
      if (chosen) {
        // Remembered again once the shop lets the user in: one that doesn't is tried only once.
        CUserInfo.setLocal('accountId', undefined)
        return this.changeStore(chosen)
      }
      if (isInApp() && !this.isFirstLogin) this.reload++
      this.appState = 'authorized'
      useWarehouseStore()
        .getWarehouse()
        .catch(() => {})
      await delay()
      if (isOnLoginPage() && useStoreStore().hasAccountingWay) {
        void core.router.replace({ name: 'home' })
      }
    },

    /** The shop that the user chose last, when it is another one than they are signed in to. */
    lastChosenShop() {
      const { accountId } = useUserStore().profile
      if (core.router.currentRoute.value.name === 'home') CUserInfo.setLocal('accountId', accountId)
      const remembered = String(CUserInfo.getLocal<Id>('accountId'))
      if (remembered === String(accountId)) return undefined
      return useStoreStore().list.find((shop) => String(shop.accountId) === remembered)
    },

    clearState() {
      CUserInfo.clearSession()
      resetStores()
      this.isFirstLogin = false
    },

    unAuthorized(failure?: Failure) {
      trackLoadEnd()
      this.clearState()
      const message = failure instanceof Error ? undefined : failure?.message
      void (isInApp() ? this.appLogout(message) : this.h5Logout())
    },

    async appLogout(title?: string) {
      if (await askToSignIn(title || '出错了,网络不给力')) void this.authorize()
    },

    async h5Logout() {
      await delay()
      const isSignedOut = this.appState === 'unauthorize' && !this.accessToken
      if (isSignedOut && !isOnLoginPage()) void core.router.replace({ name: 'login' })
    },

    /** Back, and pages that close themselves, lead away from the login page. */
    routeChange() {
      if (!isInApp()) void this.h5Logout()
    },

    /** Signs in to another shop. It never fails: when it can't, the user is signed out. */
    async changeStore({ accountId }: { accountId: Id }) {
      const token = this.accessToken
      try {
        const signedIn = await getToken({ requestId: this.requestId, accountId })
        Bus.emit(CHANGE_STORE)
        // The listener clears the state first, and only then waits for a sign-in.
        await delay()
        Bus.emit(AUTHORIZED, { ...signedIn, shopChosen: true })
      } catch (failure) {
        // They may have signed out, and in again, meanwhile.
        if (this.accessToken === token) Bus.emit(UNAUTHORIZED, failure)
      }
    },
  },
})
