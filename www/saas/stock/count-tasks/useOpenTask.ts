import { confirmed } from '@shared/confirmed'
import { recordName } from '@shared/recordName'
import { useChange } from '@shared/useChange'
import type { Reloadable } from '@shared/useRecord'
import { core } from '@saas/frame/core'
import { carriedOutTask, type CountTask } from './api'
import { COUNTING, isWaiting } from './states'

/** Opens a task of a list. One that was waiting begins with it. */
export const useOpenTask = (list: Reloadable) =>
  useChange(
    recordName('countTask', 'list'),
    async (task: CountTask) => {
      if (isWaiting(task)) {
        if (!(await confirmed({ title: '确认是否开始盘点' }))) return undefined
        await carriedOutTask(task)
        // Should its page not open, the next tap only goes there.
        task.status = COUNTING
      }
      const params = { id: task.taskId }
      return () => core.router.push({ name: 'inventorySheetDetail', params })
    },
    list,
  )
