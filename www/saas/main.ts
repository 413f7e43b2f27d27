import { createApp } from 'vue'
import { createPinia } from 'pinia'
import { loadKitIconFont } from '@shared/kitIconFont'
import { tapOnlyWhatStood } from '@shared/onlyWhatStood'
import '@shared/clockSetBack'
import '@shared/theme.css'
import { wayBackKey } from '@shared/wayBack'
import App from './App.vue'
import { Bus } from './frame/bus'
import { core } from './frame/core'
import { setCarPicker } from './frame/host/carPicker'
import { addTrack } from './frame/host/hostTracking'
import { backBy } from './frame/router/goBack'
import { createStoreRouter } from './frame/router/router'
import { offerOtherShop } from './frame/session/offerOtherShop'
import { useShopStore } from './frame/session/shops/store'
import { useAuthStore } from './frame/session/store'
import { useUserStore } from './frame/session/user/store'
import { lifecycle } from './frame/store/lifecycle'
import { pageErrors } from './frame/tracking/pageErrors'
import { firstPage } from './home/firstPage'
import { loadShop } from './home/loadShop'
import { useNotificationStore } from './home/notices/store'

const app = createApp(App).use(pageErrors)
try {
  window.monitor?.captureViewErrors(app)
} catch (error) {
  console.error(error)
}

const router = createStoreRouter(firstPage)
Object.assign(core, {
  router,
  accessToken: () => useAuthStore().accessToken,
  user: () => useUserStore().profile,
  loadShop,
  onlyPage: () => (useShopStore().needsAccountingWay ? '/actioningWay' : undefined),
})

setCarPicker(() => import('./customers/car-choice/carModelPicker'))

// The host shows its web view again.
window.addEventListener('zlappshow', () => {
  Bus.emit('zlappshow')
  void offerOtherShop()
})

tapOnlyWhatStood()
addTrack({ name: 'h5_onload' })
app.use(createPinia().use(lifecycle(router))).use(router)
app.provide(wayBackKey, () => backBy(1))
// It listens for the first sign-in.
useNotificationStore()
app.mount('#app')
void router.isReady().then(loadKitIconFont, loadKitIconFont)
