/*
 * Lets the shop append to, start, restart or close the demand that the page shows. Start, restart
 * and close do their waiting first and return a function with what follows, such as a message and
 * a reload. Append and restart hand the car over to the demand store before they move on.
 */
import type { Ref } from 'vue'
import { promiseTimeout } from '@vueuse/core'
import { toast } from '@mall/dialogs/toast'
import { locate } from '@mall/locate'
import { useMallStore } from '@mall/store'
import { confirmed } from '@shared/confirmed'
import { recordName } from '@shared/recordName'
import { useActions } from '@shared/useActions'
import type { Loading } from '@shared/useRecord'
import { getCarPictureRule } from '../car/api'
import { takeCarOf } from '../car/carInfo'
import { goOnWithCar } from '../car/goOnWithCar'
import { useDemandStore } from '../store'
import { closeDemand, type DemandDetail, startQuiry } from './api'
import { track } from './track'

/** What the shop can do with a demand as a whole. */
export function useDemandActions(
  [shown, loading]: [Ref<DemandDetail | undefined>, Loading],
  /** Sends the pieces that the user has just changed. */
  settleAmounts: () => Promise<void>,
) {
  const store = useDemandStore()

  return useActions(() => recordName('demand', shown.value?.enquiryNo), [shown, loading], {
    append(demand) {
      track('追加')
      takeCarOf(demand)
      locate({ path: '/PartAdd', query: { enquiryNo: demand.enquiryNo } })
    },

    async start({ enquiryNo }) {
      // Changed counts have to arrive before suppliers are asked; if this rejects, startQuiry
      // isn't reached.
      await settleAmounts()
      await startQuiry(enquiryNo)
      return async () => {
        toast('已成功发起询价~')
        // The backend takes a moment. Until the page knows it, nobody can ask again.
        await promiseTimeout(2000)
        await loading.reload()
      }
    },

    /** Begins a new demand with the same car and parts. */
    async restart(demand) {
      track('重新询价')
      // Awaited before the store is touched, so the steps below run without a pause between them.
      const rule = await getCarPictureRule(demand.carBrand)
      return () => {
        takeCarOf(demand)
        // Has to come after takeCarOf, so that the earlier customer's phone isn't carried into the
        // new demand.
        store.carInfo.customerPhone = undefined
        // Amounts, ids and quotes stay behind; a demand without items gives an empty list.
        store.partList = (demand.items ?? []).map((part) => ({
          itemName: part.itemName,
          itemImgs: part.itemImgs ?? undefined,
          itemDescription: part.itemDescription,
          explodedPicInfos: part.explodedPicInfos ?? undefined,
        }))
        goOnWithCar(rule, { type: 'reInquiry' })
      }
    },

    async close({ enquiryNo }) {
      track('关闭需求单')
      const isSure = await confirmed({
        title: '关闭需求单',
        message: '此操作将终止Partora报价服务，请确认是否关闭？',
        confirmButtonText: '确认',
      })
      // Nothing was sent, so there is no message and no reload to return.
      if (!isSure) return undefined
      const { technicianId, technicianName } = useMallStore().userInfo
      await closeDemand({ enquiryNo, technicianId, technicianName })
      return () => {
        toast('成功', { type: 'success' })
        return loading.reload()
      }
    },
  })
}
