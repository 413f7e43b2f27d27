import { computed, ref, shallowRef, watch } from 'vue'
import { until } from '@vueuse/core'
import { baseDialog } from '@mall/dialogs/baseDialog'
import { useLeave } from '@mall/router/pageHooks'
import { useMallStore } from '@mall/store'
import { useIsShown } from '@shared/useIsShown'
import { useRecord } from '@shared/useRecord'
import { type AddingToCartResult, getGoods, type GoodsDetail } from './api'
import { firstSupply, type Supply, supplyIn } from './supply'

/** The goods that the page shows, and how they are to be had at the shop's delivery address. */
export function useGoodsDetail(uid: string) {
  const store = useMallStore()
  const isShown = useIsShown()
  const leave = useLeave()

  const asked = shallowRef({ uid, addressId: store.addressId })
  const [goods, loading] = useRecord(() => (asked.value.uid ? asked.value : undefined), getGoods)

  // A new address would make all covered pages load at once: they wait until they are shown again.
  watch([isShown, () => store.addressId], ([shown, addressId]) => {
    if (shown && addressId !== asked.value.addressId) asked.value = { ...asked.value, addressId }
  })

  watch(
    [() => loading.state, isShown],
    async ([state, shown]) => {
      if (state !== 'failed' || !shown || loading.isUnnamed) return
      const text = loading.refusal || '网络异常，请稍后重试'
      await baseDialog({ title: '错误提示', text, confirmBtn: '确认' }).catch(() => {})
      leave()
    },
    { immediate: true },
  )

  const chosen = ref<Supply>()
  /** What the host's dialog has made the page ask for: that load leaves the choice alone. */
  let askedByDialog: object | undefined
  watch(goods, (loaded) => {
    if (loaded && asked.value !== askedByDialog) {
      chosen.value = firstSupply(loaded, chosen.value?.count ?? 1)
    }
  })

  return {
    goods,
    loading,
    /** What is on the screen: the goods stay there while they load for another address. */
    shown: computed<GoodsDetail | undefined>((before) => {
      const isSame = before && String(before.uid) === asked.value.uid
      return goods.value ?? (isSame ? before : undefined)
    }),
    /** None while the stock isn't known. */
    supply: computed(() => goods.value && chosen.value),

    /** Takes over what the user has chosen in the host's dialog: other goods or another address too. */
    take(result: AddingToCartResult) {
      if (result.addressInfo) store.addressInfo = result.addressInfo
      // The same once more loads nothing.
      asked.value = {
        uid: String(result.productInfo?.uid || asked.value.uid),
        addressId: store.addressId,
      }
      askedByDialog = asked.value
      chosen.value = supplyIn(result)
    },
    /** Waits for a load under way; gives no goods when it fails. */
    async loaded() {
      await until(() => !!goods.value || loading.state === 'failed').toBe(true)
      return goods.value
    },
  }
}
