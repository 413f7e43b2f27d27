import { nextTick } from 'vue'
import { until } from '@vueuse/core'
import { defineStore } from 'pinia'
import { newest } from '@shared/newest'
import { Bus } from '@saas/frame/bus'
import { eventNames } from '@saas/frame/eventNames'
import { useAuthStore } from '@saas/frame/session/store'

/**
 * Tells the user of unpaid statements, once for every sign-in. It listens from the app's start on;
 * what it shows is fetched when it is time.
 */
export const useNotificationStore = defineStore('notification', () => {
  const begin = newest()
  // It would cover the guide. Without one the home page may say so before the first run.
  const guideEnd = Bus.take(eventNames.GUIDE_END)

  async function routine() {
    const isNewest = begin()
    // A sign-out resets the stores first, and then remembers that there has been a sign-in.
    await nextTick()
    if (!useAuthStore().isFirstLogin) await Bus.take(eventNames.AUTHORIZED)
    await guideEnd
    await until(() => useAuthStore().accessToken).toBeTruthy()
    const { tellOfStatement } = await import('./tellOfStatement')
    await tellOfStatement(isNewest)
  }

  return { routine }
})
