import { defineStore } from 'pinia'
import { showLoadingToast } from 'vant'
import { refuseQuestions } from '@shared/confirmed'
import { tellUserBack } from '@shared/onUserBack'
import { isUnanswered } from '@shared/useChange'
import { Bus } from '../bus'
import { core } from '../core'
import { eventNames } from '../eventNames'
import { type AppUserInfo, trackLoadEnd, trackOnce } from '../host/nativeBridge'
import { resetStores } from '../store/lifecycle'
import type { Id } from '../types'
import { CUserInfo, delay, isInApp } from '../utils/commonUtils'
import { chosenShop } from './chosenShop'
import { loginByHost, loginByToken, loginToShop, type SignedIn } from './login'
import { useShopStore } from './shops/store'
import { askToSignIn } from './signOutDialog'
import { useUserStore } from './user/store'

const { AUTHORIZED, UNAUTHORIZED, CHANGE_STORE } = eventNames

/** Of a failed request the user may read the message; of an error in the page they may not. */
type Failure = { message?: string } | Error | undefined

declare global {
  interface Window {
    /** The host's user: absent until the host hands it over, null once it is used. */
    $$appUserInfo?: AppUserInfo | null
  }
}

const track = (eventName: string, desc: string) => trackOnce({ eventName, data: { desc } })

const pageName = () => core.router.currentRoute.value.name

/** The shown page's location keeps the records that it was handed, whoever signs in next. */
const leaveRecord = () => core.router.replace({ name: 'home' })

async function takeHandOver() {
  for (let waits = 0; window.$$appUserInfo === undefined && waits < 2000; waits++) await delay(1)
  if (window.$$appUserInfo === undefined) throw new Error('The host hands over no user')
}

/**
 * Signs in to the shop that the user chose last; where that fails, they stay in the one they are in.
 * Who opens the app at home begins in the shop that the host knows.
 */
async function inChosenShop(signedIn: SignedIn, isBack: boolean): Promise<SignedIn> {
  const { requestId, user } = signedIn
  if (!requestId) return signedIn
  const { accountId } = user.customUser
  if (pageName() === 'home' && !isBack && !chosenShop.isOwn()) {
    CUserInfo.setLocal('accountId', accountId)
  }
  const remembered = String(chosenShop.accountId())
  const chosen = user.storeList?.find((shop) => String(shop.accountId) === remembered)
  if (!chosen || remembered === String(accountId)) return signedIn
  return loginToShop({ requestId, accountId: chosen.accountId }).catch((failure) => {
    // Without a network nobody loses what waits there: they can try again.
    if (isBack && isUnanswered(failure)) throw failure
    chosenShop.forget()
    return signedIn
  })
}

/**
 * The sign-in. It runs on `Bus`, so that a sign-out, whichever request learns of it, happens once
 * and reaches every page.
 */
export const useAuthStore = defineStore('auth', {
  state: () => ({
    /** Empty also while the user of the open pages is asked to sign in again. */
    accessToken: '',
    requestId: '',
    /** Pages are open from "authorized" on, and until the stores are reset. */
    appState: 'unauthorize' as 'unauthorize' | 'authorizing' | 'authorized',
    /** Until the page's first sign-out or change of shop. */
    isFirstLogin: true,
    /** The app rebuilds its pages whenever this changes. */
    reload: 0,
  }),

  getters: {
    isAuthorized: ({ appState }) => appState === 'authorized',
    /** Open pages wait meanwhile: most users come back to what they were doing. */
    isExpired: ({ appState, accessToken }) => appState === 'authorized' && !accessToken,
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
        const [, signedIn] = await Bus.take<SignedIn>(AUTHORIZED)
        this.authorized(signedIn)
        const [event, failure] = await Bus.take<Failure>([UNAUTHORIZED, CHANGE_STORE])
        if (event === CHANGE_STORE) this.clearState()
        else this.unAuthorized(failure)
      }
    },

    async authorize() {
      if (!this.isAuthorized) this.appState = 'authorizing'
      track('saas_h5_read_auth_user_info_start', 'store中开始读取用户token和user信息')
      try {
        await this.signIn(await this.getUserInfo())
      } catch (failure) {
        this.unAuthorized(failure as Failure)
      }
    },

    async getUserInfo(): Promise<SignedIn> {
      if (!isInApp()) {
        return loginByToken(CUserInfo.getSession('accessToken'), CUserInfo.getSession('requestId'))
      }
      // It may come late. One that didn't come is asked for the next time.
      if (this.isFirstLogin) await takeHandOver()
      const handedOver = window.$$appUserInfo
      if (handedOver) {
        track('saas_h5_read_prt_auth_info_end', 'store中已经读取Partora登录信息')
        window.$$appUserInfo = null
      }
      return loginByHost(handedOver)
    },

    /** Lets a user in. Whoever comes back to the same shop finds the pages as they were. */
    async signIn(candidate: SignedIn) {
      const signedIn = await inChosenShop(candidate, this.isAuthorized)
      // Another sign-in was faster.
      if (this.accessToken) return
      if (this.isAuthorized && !useUserStore().isSame(signedIn.user)) {
        this.clearState()
        await delay()
        await leaveRecord()
      }
      Bus.emit(AUTHORIZED, signedIn)
    },

    /** Token, user and shop come together: no page ever has one without the others. */
    authorized({ accessToken, requestId = '', user }: SignedIn) {
      const { isExpired } = this
      this.accessToken = accessToken
      this.requestId = requestId
      CUserInfo.setSession('accessToken', accessToken)
      CUserInfo.setSession('requestId', requestId)
      useUserStore().setUserInfo(user)
      this.appState = 'authorized'
      void core.loadShop()
      if (isExpired) {
        // The pages have waited, perhaps since yesterday.
        Bus.emit('zlappshow')
        tellUserBack()
      }

      if (useShopStore().needsAccountingWay) void core.router.replace({ name: 'actioningWay' })
      else if (pageName() === 'login') void core.router.replace({ name: 'home' })
    },

    /** Nothing of the user and their shop is left behind, and no page. */
    clearState() {
      const { reload } = this
      refuseQuestions()
      CUserInfo.clearSession()
      resetStores()
      this.reload = reload + 1
      this.isFirstLogin = false
    },

    unAuthorized(failure?: Failure) {
      trackLoadEnd()
      const message = failure instanceof Error ? undefined : failure?.message
      if (this.isAuthorized) {
        this.accessToken = ''
        CUserInfo.clearSession()
      } else {
        this.clearState()
      }
      void (isInApp() ? this.appLogout(message) : this.h5Logout())
    },

    async appLogout(title?: string) {
      if (!(await askToSignIn(title || '出错了,网络不给力'))) return this.clearState()
      // Slow hosts take seconds, and nothing can be sent meanwhile.
      const cover = showLoadingToast({ message: '登录中...', forbidClick: true, duration: 0 })
      await this.authorize()
      cover.close()
    },

    async h5Logout() {
      await delay()
      const isSignedOut = this.appState === 'unauthorize' && !this.accessToken
      if (isSignedOut && pageName() !== 'login') void core.router.replace({ name: 'login' })
    },

    /** Back, and pages that close themselves, lead away from the login page. */
    routeChange() {
      if (!isInApp()) void this.h5Logout()
    },

    /** Signs in to another shop. When that fails, the user stays in this one. */
    async changeStore({ accountId }: { accountId: Id }) {
      const { accessToken, requestId } = this
      const signedIn = await loginToShop({ requestId, accountId })
      // They may have signed out, and in again, meanwhile.
      if (this.accessToken !== accessToken) return
      // For all web views. Who only comes back to their shop has chosen nothing.
      CUserInfo.setLocal('accountId', accountId)
      Bus.emit(CHANGE_STORE)
      // The listener clears the state first, and only then waits for a sign-in.
      await delay()
      // They may have gone on meanwhile.
      if (pageName() !== 'selectStore') await leaveRecord()
      Bus.emit(AUTHORIZED, signedIn)
    },
  },
})
