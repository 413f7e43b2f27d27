import { showFailToast } from 'vant'
import { confirmed } from '@shared/confirmed'
import { recordName } from '@shared/recordName'
import { toastThen } from '@shared/toastThen'
import { useChange } from '@shared/useChange'
import type { Reloadable } from '@shared/useRecord'
import type { Id } from '@saas/frame/types'
import { confirmReceipt } from './api'

/** Confirms that an order's goods have arrived. `goOn` is what follows. */
export const useReceipt = (pkid: () => Id, loading: Reloadable, goOn: () => unknown) =>
  useChange(
    () => recordName('order', pkid()),
    async () => {
      if (!(await confirmed({ title: '是否确认收货' }))) return undefined
      const isRecorded = await confirmReceipt(pkid())
      return isRecorded ? toastThen('收货成功', goOn) : () => showFailToast('收货失败')
    },
    loading,
  )
