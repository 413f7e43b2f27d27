import { showFailToast } from 'vant'
import { core } from '@saas/frame/core'
import type { Id } from '@saas/frame/types'
import { isInApp } from '@saas/frame/utils/commonUtils'

/** Counts by scanning, which only a host can. */
export function openScan(taskId: Id, open: 'push' | 'replace') {
  if (!isInApp()) return void showFailToast('请在app内使用此功能')
  return core.router[open]({ name: 'scanCheckGoods', params: { id: taskId } })
}
