import type { MaybeRefOrGetter } from 'vue'
import { showFailToast, showSuccessToast } from 'vant'
import { useIsShown } from '@shared/useIsShown'
import { useRecord } from '@shared/useRecord'
import { type PlanLine, updateInventoryStockNum } from './api'

/** Goods to count. Nothing typed is the empty text. */
interface CountLine extends PlanLine {
  count: number | ''
  saved: number | ''
}

const isUnsaved = ({ count, saved }: CountLine) => count !== '' && count !== saved

/** The goods that `find` gives for counting; every count is saved as soon as it stands. */
export function useCounts<Key extends string | object>(
  key: MaybeRefOrGetter<Key | null>,
  find: (key: Key) => Promise<PlanLine[]>,
) {
  const isShown = useIsShown()
  const [lines, loading] = useRecord(key, async (asked) =>
    (await find(asked)).map((line): CountLine => {
      const count = line.inventoryStockMum ?? ''
      return { ...line, count, saved: count }
    }),
  )

  /** Shows what the backend has. What is typed for other goods stays, to be saved in its turn. */
  async function putBack(failed: CountLine) {
    const shown = lines.value ?? []
    await loading.reload()
    for (const { taskProId, count, saved } of shown) {
      const line = lines.value?.find((one) => one.taskProId === taskProId)
      if (line && count !== saved && taskProId !== failed.taskProId) line.count = count
    }
  }

  async function saveAll() {
    let failure: unknown
    for (let line; (line = lines.value?.find(isUnsaved));) {
      const { taskId, taskProId, count } = line
      try {
        await updateInventoryStockNum({ taskId, taskProId, inventoryStockNum: Number(count) })
        line.saved = count
      } catch (reason) {
        failure = reason
        await putBack(line)
      }
    }
    if (failure) throw failure
  }

  let saving: Promise<void> | undefined

  /**
   * Saves what hasn't been yet. Nobody has to wait with the next tap: a save on its way takes along
   * what is typed meanwhile.
   */
  function save() {
    saving ??= saveAll().finally(() => {
      saving = undefined
    })
    return saving
  }

  /** To be called when a count stands. */
  async function settle(line: CountLine) {
    if (line.count === '') return void showFailToast('盘点数量不能为空')
    if (!isUnsaved(line)) return undefined
    await save()
    if (isShown.value) showSuccessToast('保存成功')
  }

  return { lines, loading, save, settle }
}
