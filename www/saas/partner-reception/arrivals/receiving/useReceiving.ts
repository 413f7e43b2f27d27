import { computed, reactive, ref, watch } from 'vue'
import { showFailToast } from 'vant'
import { confirmThenSend } from '@shared/confirmThenSend'
import { recordName } from '@shared/recordName'
import { beforehand, useChange } from '@shared/useChange'
import type { Reloadable } from '@shared/useRecord'
import { useUserStore } from '@saas/frame/session/user/store'
import type { Id } from '@saas/frame/types'
import { type BayNumber, dispatchToReceive, getArriveDetail, retainBayNumbers } from '../api'
import { HAS_CHANGED, isHere, waitingLines } from '../states'

export type WaitingLine = Pick<BayNumber, 'id' | 'bayNumberTypeName' | 'bayNumber'>

export interface WaitingCar {
  recId: Id
  /** Those in which nobody has received it yet. */
  lines: WaitingLine[]
}

type Sent = { recId: Id; bayNumberIds: Id[] }

/** Whoever takes the car in is the user. */
function receive(sent: Sent) {
  const { username, userId } = useUserStore().profile
  const employeeList = [{ employeeName: username!, employeeId: userId! }]
  return dispatchToReceive({ ...sent, employeeList })
}

/** Colleagues receive cars too, and let them go. */
async function isWaiting({ recId, bayNumberIds }: Sent) {
  const car = await beforehand(getArriveDetail({ recId }))
  if (!car || !isHere(car)) return false
  const waiting = waitingLines(car).map(({ id }) => String(id))
  return bayNumberIds.length
    ? bayNumberIds.every((id) => waiting.includes(String(id)))
    : car.status === 'InTheLine'
}

const steps = {
  received: { question: '是否开始接车？', send: receive, toast: '接车成功' },
  kept: { question: '是否保留排号？', send: retainBayNumbers, toast: '保留排号成功' },
}

/**
 * Takes a waiting car in: at once when it waits in one line; else `ReceiveSheet` asks for which of
 * them, or keeps their numbers. A page has one for all of its cars.
 */
export function useReceiving(
  car: () => WaitingCar | undefined,
  loading: Reloadable,
  goOn: Record<keyof typeof steps, (recId: Id) => unknown>,
) {
  const isChoosing = ref(false)
  /** A car that is received may go from its list before the answer is there. */
  const chosen = computed<Id | undefined>((last) => car()?.recId ?? last)
  const lines = computed(() => car()?.lines ?? [])
  // It was received after all, though no answer came, or by somebody else.
  watch(
    () => !lines.value.length,
    (isDone) => isDone && (isChoosing.value = false),
  )

  const send = useChange(
    () => recordName('arrival', chosen.value),
    async (step: keyof typeof steps, bayNumberIds: Id[]) => {
      const { recId } = car() ?? {}
      if (recId === undefined) return undefined
      const sent = { recId, bayNumberIds }
      return confirmThenSend({
        ...steps[step],
        async send() {
          if (await isWaiting(sent)) return steps[step].send(sent)
          showFailToast(HAS_CHANGED)
          await loading.reload()
          return false
        },
        accepted: (isDone) => isDone === true,
        goOn() {
          isChoosing.value = false
          return goOn[step](recId)
        },
      })
    },
    loading,
  )

  function begin() {
    const ids = lines.value.map(({ id }) => id)
    if (ids.length > 1) isChoosing.value = true
    else void send('received', ids)
  }

  return reactive({ begin, send, lines, isChoosing })
}
