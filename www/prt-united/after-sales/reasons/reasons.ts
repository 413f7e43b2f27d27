import { apis } from '../../frame/apis'
import { http, silent } from '../../frame/http'

/** Why something is applied for, or complained about. */
export interface Reason {
  directoryId: string | number
  directoryName: string
  /** The reason that this one makes more exact. */
  parentDirectoryId?: string | number | null
  parentDirectoryName?: string | null
  tips?: string
  /** What the photos have to show, and photos that do. */
  imageTips?: string
  imageList?: string[] | null
}

interface ReasonAnswer extends Reason {
  childDirectoryList?: Reason[] | null
}

export interface ReasonGroup {
  title?: string
  reasons: Reason[]
  /** What the photos have to show, where none of its reasons has been chosen. */
  imageTips?: string
}

export async function getReasons(query: { orderNo: string; module: string }) {
  const body = { ...query, useStage: 'create', useStatus: 0 }
  const answer = await http.ask<ReasonAnswer[] | null>(apis.queryDictionaryList, body, silent)
  return (answer ?? []).map((reason): ReasonGroup => {
    const { directoryName: title, childDirectoryList: reasons, imageTips } = reason
    return reasons?.length ? { title, reasons, imageTips } : { reasons: [reason], imageTips }
  })
}

/** The reason as applications send it. */
export const reasonNames = ({ directoryName, parentDirectoryName }: Reason) => ({
  firApplyReason: parentDirectoryName || directoryName,
  secApplyReason: parentDirectoryName ? directoryName : '',
})
