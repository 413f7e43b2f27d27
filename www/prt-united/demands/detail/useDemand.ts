import { ref, watch } from 'vue'
import type { MallRequestOptions } from '@mall/request/createHttp'
import { onReturn, usePageTimers } from '@mall/router/pageHooks'
import { useRecord } from '@shared/useRecord'
import { silent } from '../../frame/http'
import { hostCodes } from '../hostCodes'
import { isQuoted } from '../states'
import { type DemandDetailQuery, queryDetailList } from './api'

/** When the page looks for new quotes, in seconds after it has opened; sooner for a new demand. */
const looks = [30, 60, 180, 300, 600]
const firstLooks = [2, 4, 6]

/** The demand that the page shows, and the query that chooses and sorts its quotes. */
export function useDemand(
  enquiryNo: string,
  {
    isNew,
    isWatched,
  }: {
    isNew: boolean
    /** Quotes come in while the user looks. */
    isWatched: boolean
  },
) {
  const query = ref<DemandDetailQuery>({
    enquiryNo,
    enquiryChannelType: hostCodes().enquiryChannelType,
    itemArrivalAging: '',
    orderBy: 'default',
    queryDetaiParas: [{ key: 'Stock', rela: 'and', itemList: ['1'] }],
  })

  let options: MallRequestOptions = silent
  const [demand, loading] = useRecord(enquiryNo, () => queryDetailList(query.value, options))

  watch(query, () => {
    // The user waits for this one.
    options = {}
    void loading.refresh()
    options = silent
  })

  // The shop may have bought something meanwhile.
  onReturn(() => isWatched && loading.refresh())

  const { after } = usePageTimers()
  watch(
    demand,
    (first) => {
      const isOpen = first && (isQuoted(first) || first.demandStatus === 'NOT_QUOTED')
      if (!isOpen || !isWatched) return
      for (const seconds of isNew ? [...firstLooks, ...looks] : looks) {
        after(seconds * 1000, loading.refresh)
      }
    },
    { once: true },
  )

  return { demand, loading, query }
}
