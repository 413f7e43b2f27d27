import { useMallStore } from '@mall/store'
import { apis } from '../../../frame/apis'
import { http, silent } from '../../../frame/http'
import { hostCodes } from '../../hostCodes'

/** A part of a demand for which suppliers may be asked once more. */
export interface AdditionalQuoteCandidate {
  additionalQuoteResult: boolean
  /** Why they may not. */
  remark?: string
  /** As the shop has called it. */
  itemName?: string
  translationItemName: string
  /** The standard part's: parts of the same name share it. */
  translationItemId: number
}

export const determineAdditionalQuote = (enquiryNo: string) => {
  const operator = useMallStore().userInfo.technicianName
  return http.ask<AdditionalQuoteCandidate[] | null>(
    apis.determineAdditionalQuote,
    { enquiryNo, operator },
    silent,
  )
}

/** Why a shop wants more quotes. */
export interface AdditionalQuoteReason {
  additionalQuoteReasonEnum: 'NEED_BRAND' | 'NEED_DETACHED_PART' | (string & {})
  additionalQuoteReasonEnumDesc: string
  sort: number
}

/** What may be wrong with the quotes for a part. */
export async function getAdditionalQuoteItemList(part: { enquiryNo: string; id: number }) {
  const { enquiryNo, id } = part
  const channelType = hostCodes().enquiryChannelType
  const found = await http.ask<
    { translationId: number; additionalQuoteItemList?: AdditionalQuoteReason[] | null }[] | null
  >(apis.getAdditionalQuoteItemList, { channelType, enquiryNo, translationIdList: [id] }, silent)
  const ofPart = found?.find(({ translationId }) => String(translationId) === String(id))
  return (ofPart?.additionalQuoteItemList ?? []).sort((a, b) => a.sort - b.sort)
}

export interface Brand {
  brandId: number | string
  brandName: string
}

export const suggestProductBrand = (brandName: string) =>
  http.ask<Brand[] | null>(
    apis.suggestProductBrand,
    { brandName, quality: '品牌' },
    { useLoading: false },
  )

/** What the shop wants for a part. */
export interface Wish {
  part: AdditionalQuoteCandidate
  reason?: AdditionalQuoteReason
  /** They stay while the user tries another reason. */
  brands: Brand[]
}

const reasonSent = ({ reason, brands }: Wish) => {
  const { additionalQuoteReasonEnum: key, additionalQuoteReasonEnumDesc: desc } = reason!
  return key === 'NEED_BRAND'
    ? { key, val: { brandIds: brands.map(({ brandId }) => brandId) } }
    : { key, val: null, desc }
}

/** Gives the number of the task that asks suppliers. */
export async function submitAdditionalQuote(enquiryNo: string, wishes: Wish[]) {
  const operator = useMallStore().userInfo.technicianName
  const itemAdditionalQuoteInfoList = wishes.map((wish) => ({
    translationId: wish.part.translationItemId,
    translationName: wish.part.translationItemName,
    additionalQuoteInfoList: [reasonSent(wish)],
  }))
  const task = await http.ask<{ taskId?: string } | null>(apis.submitAdditionalQuote, {
    enquiryNo,
    operator,
    itemAdditionalQuoteInfoList,
  })
  return task?.taskId ?? ''
}
