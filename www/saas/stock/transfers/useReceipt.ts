import { watch } from 'vue'
import { showFailToast } from 'vant'
import { useRecord } from '@shared/useRecord'
import { useGoBack } from '@saas/frame/router/goBack'
import { getGoodItemDetail, getTransferOrderDetail, type TransferLine } from './api'

/** What the receipt page's address names. */
export interface Receipt {
  distributionId: string
  /** 1: the whole order, 2: the goods of a scanned code, 3: a line of the order. */
  type: '1' | '2' | '3'
  qrcode?: string
  pid?: string
  /** Tells a scan from the one before it, also when the code is the same. */
  scanTimes?: string
}

const nothingFound = { 1: '当前无可收货商品，请尝试刷新', 2: '未查询到商品', 3: undefined }

async function findLines({ distributionId, type, qrcode, pid }: Receipt) {
  if (type === '1') {
    const order = await getTransferOrderDetail({ distributionId, queryType: 3 })
    return order?.distributionItems ?? []
  }
  const line = await getGoodItemDetail({ distributionId, qrcode, pid })
  return line ? [line] : []
}

/** Pieces that have not come, as the user says. */
export const missingOf = ({ waitingNum = 0, receiptNum = 0 }: TransferLine) =>
  waitingNum - receiptNum

/** What is awaited counts as received until the user says otherwise. */
const proposalFor = (line: TransferLine, missing = 0): TransferLine =>
  line.status ? { ...line, receiptNum: Math.max(0, (line.waitingNum ?? 0) - missing) } : line

/** The goods to receive. */
export function useReceipt(receipt: Receipt) {
  // A menu opens the page without any order.
  const named = () => (receipt.distributionId ? { ...receipt } : undefined)
  const [lines, loading] = useRecord(named, async (asked) =>
    (await findLines(asked)).map((line) => proposalFor(line)),
  )

  // Without goods the user is back where they came from, and can try another way.
  const goBack = useGoBack(() => ({
    name: 'transferOrderDetail',
    params: { bizId: receipt.distributionId },
  }))
  watch(
    () => loading.state,
    (state) => {
      const notice = lines.value?.length === 0 && nothingFound[receipt.type]
      if (notice) showFailToast(notice)
      if (notice || (receipt.type === '2' && state === 'failed')) goBack()
    },
  )

  /** After a failure some of it may have come, whoever has received it. */
  async function lookAgain() {
    const found = await findLines(receipt).catch(() => undefined)
    const known = lines.value
    if (!found || !known) return
    const missing = new Map(known.map((line) => [line.pid, missingOf(line)]))
    known.splice(0, known.length, ...found.map((line) => proposalFor(line, missing.get(line.pid))))
    if (!found.length) await goBack()
  }

  return { lines, loading, lookAgain, goBack }
}
