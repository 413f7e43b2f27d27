import { ref } from 'vue'
import { defineStore } from 'pinia'
import { isUnanswered } from '@shared/useChange'
import { handleBizError } from '@saas/frame/request/errorHandler'
import type { ResponseEnvelope } from '@saas/frame/request/requestFactory'
import type { Id } from '@saas/frame/types'
import { type PlanLine, updateInventoryStockNum } from './api'

/** Goods to count. Nothing typed is the empty text. */
export interface CountLine extends PlanLine {
  count: number | ''
  /** What the backend has, as far as anybody knows. */
  saved: number | ''
}

export const isUnsaved = ({ count, saved }: CountLine) => count !== '' && count !== saved

const isSame = (one: PlanLine) => (other: PlanLine) =>
  String(one.taskId) === String(other.taskId) && String(one.taskProId) === String(other.taskProId)

/**
 * The counts that pages show. Those that aren't saved yet belong to their tasks, not to the page on
 * which they were typed: without a network they wait here, to be sent once it is back.
 */
export const useCountLines = defineStore('inventorySheet/counts', () => {
  const lines = ref<CountLine[]>([])
  /** The last save got no answer. */
  const isWaiting = ref(false)

  /** The lines for a page, with what was typed into them before. */
  function open(found: PlanLine[]) {
    const unsaved = lines.value.filter(isUnsaved)
    const shown = found.map((line): CountLine => {
      const saved = line.inventoryStockMum ?? ''
      return unsaved.find(isSame(line)) ?? { ...line, count: saved, saved }
    })
    lines.value = [...new Set([...unsaved, ...shown])]
    return shown
  }

  const hasUnsaved = (taskId: Id) =>
    lines.value.some((line) => String(line.taskId) === String(taskId) && isUnsaved(line))

  /** Gives false when the backend has refused a count: what it has instead is shown again. */
  async function send() {
    let isAccepted = true
    for (let line; (line = lines.value.find(isUnsaved));) {
      const { taskId, taskProId, count, saved } = line
      // Until an answer comes the backend may have this count, or the one before.
      line.saved = ''
      try {
        await updateInventoryStockNum({ taskId, taskProId, inventoryStockNum: Number(count) })
        line.saved = count
        isWaiting.value = false
      } catch (failure) {
        if (failure instanceof Error) throw failure
        // Nobody has refused the count: not a server either that is down for a while.
        isWaiting.value = isUnanswered(failure) || (failure as { status?: number }).status === 503
        if (isWaiting.value) break
        // Who has signed out meanwhile, or changed the shop, isn't told of it.
        if (!lines.value.includes(line)) return false
        handleBizError(failure as ResponseEnvelope)
        isAccepted = false
        line.saved = saved
        if (line.count === count) line.count = saved
      }
    }
    return isAccepted
  }

  let sending: Promise<boolean> | undefined
  let timer = 0

  function saveAgainAfter(pause: number) {
    sending ??= send().finally(() => {
      sending = undefined
      if (!isWaiting.value) return
      // Later each time; whatever the user does sends them too.
      window.clearTimeout(timer)
      timer = window.setTimeout(() => navigator.onLine && saveAgainAfter(pause * 2), pause)
    })
    return sending
  }

  /**
   * Saves what hasn't been yet. Nobody has to wait with the next tap: a save on its way takes along
   * what is typed meanwhile.
   */
  const save = () => saveAgainAfter(5000)
  window.addEventListener('online', save)

  return { lines, isWaiting, open, hasUnsaved, save }
})
