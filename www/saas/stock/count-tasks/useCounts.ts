import { type MaybeRefOrGetter, onScopeDispose, ref, watch } from 'vue'
import { showFailToast, showSuccessToast } from 'vant'
import { useIsShown } from '@shared/useIsShown'
import { useRecord } from '@shared/useRecord'
import type { PlanLine } from './api'
import { type CountLine, isUnsaved, useCountLines } from './countLines'

/** The goods that `find` gives for counting; every count is saved as soon as it stands. */
export function useCounts<Key extends string | object>(
  key: MaybeRefOrGetter<Key | null>,
  find: (key: Key) => Promise<PlanLine[]>,
) {
  const counts = useCountLines()
  const isShown = useIsShown()
  const [found, loading] = useRecord(key, find)
  // Whatever an older look-up finds, or one whose page was left, opens nothing.
  const lines = ref<CountLine[]>()
  watch(found, (goods) => {
    lines.value = goods && counts.open(goods)
  })

  // Whoever goes back may have typed until then.
  onScopeDispose(counts.save)

  /** To be called when a count stands. */
  async function settle(line: CountLine) {
    if (line.count === '') return void showFailToast('盘点数量不能为空')
    if (!isUnsaved(line)) return undefined
    const isAccepted = await counts.save()
    if (isAccepted && !counts.isWaiting && isShown.value) showSuccessToast('保存成功')
  }

  /** It waits for the network. */
  const isWaiting = (line: CountLine) => counts.isWaiting && isUnsaved(line)

  return { lines, loading, save: counts.save, settle, isWaiting }
}
