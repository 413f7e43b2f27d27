import { apis } from '../../frame/apis'
import { http } from '../../frame/http'
import { getCase } from '../cases/api'
import { type ComplaintTarget, getComplaintsOn } from '../complaints/api'
import { kindOf } from '../kinds'
import type { ReasonGroup } from '../reasons/reasons'

/** A case or a complaint that pictures can be added to. */
export interface Pictured {
  kind: 'afterSalesCase' | 'complaint'
  no: string
  /** What it is about; the second text makes the first more exact. */
  reason: [first?: string, second?: string]
  /** Where the reasons are listed, with what pictures have to show. */
  reasonList: { orderNo: string; module: string }
  pictures: string[]
}

export async function findCase(afterSalesNo: string): Promise<Pictured | null> {
  const found = await getCase(afterSalesNo, 'aftersales')
  if (!found) return null
  const { orderNo, type, firApplyReason, secApplyReason, imgs } = found
  return {
    kind: 'afterSalesCase',
    no: afterSalesNo,
    reason: [firApplyReason, secApplyReason],
    reasonList: { orderNo, module: kindOf(type)?.reasons ?? type },
    pictures: imgs,
  }
}

/** Several complaints may have been lodged about the same order. */
export async function findComplaint(
  target: ComplaintTarget & { id?: string; type?: string },
): Promise<Pictured | null> {
  const { complaints } = await getComplaintsOn(target)
  const found = complaints.find(({ id }) => String(id) === target.id)
  if (!found) return null
  const { complainNo, complainTypeDesc, complainTwoTypeDesc, complainImageList } = found
  return {
    kind: 'complaint',
    no: complainNo,
    reason: [complainTypeDesc, complainTwoTypeDesc],
    reasonList: { orderNo: found.orderNo || found.complainTargetNo, module: 'COMPLAIN' },
    pictures: complainImageList,
  }
}

/** What the pictures have to show. */
export function tipFor(
  { reason: [first, second] }: Pick<Pictured, 'reason'>,
  groups: ReasonGroup[],
) {
  const group = groups.find(({ title, reasons }) => (title ?? reasons[0]?.directoryName) === first)
  const exact = group?.reasons.find(({ directoryName }) => directoryName === second)
  return (second ? exact : group)?.imageTips
}

export const addPictures = ({ kind, no }: Pictured, imageUrls: string[]) =>
  kind === 'complaint'
    ? http.ask(apis.complainSupplementaryImages, { imageUrls, complainNo: no })
    : http.ask(apis.aftersalesSupplementaryImages, { imageUrls, afterSalesNo: no })
