import { watch } from 'vue'
import { toast, type ToastHandle } from '../dialogs/toast'
import { shownPage } from '../router/shownPage'

const calls = new Set<object>()
let shown: ToastHandle | undefined

function end() {
  calls.clear()
  shown?.clear()
}

// Whatever still runs, the next page doesn't wait for it.
watch(shownPage, end, { flush: 'sync' })

/** One toast for all calls that the shown page waits for. Gives what ends a call's part in it. */
export function showLoading() {
  const call = {}
  calls.add(call)
  shown = toast('加载中...', { type: 'loading', duration: 50_000 })
  return () => {
    if (calls.delete(call) && !calls.size) end()
  }
}
