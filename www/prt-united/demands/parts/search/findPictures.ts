/*
 * Looks up the exploded pictures of a searched part in two steps: the list of pictures, then the
 * details of the first one. It gives undefined without a `confirmPartId`, and also when either
 * reply is empty, which is tracked.
 */
import type { EpcPartsParams } from '../../newDemand'
import { useDemandStore } from '../../store'
import type { PartSearchHit } from '../adding/api'
import { sparePartsImageDetail, sparePartsImageUrlList } from '../catalogue/api'
import { track } from './track'

/** The exploded pictures on which the user can point at the part; nothing when there are none. */
export async function findPictures({
  stdPartName,
  confirmPartId,
  epcPartsSearchItem,
}: PartSearchHit): Promise<EpcPartsParams | undefined> {
  if (!confirmPartId) return undefined
  const { carInfo } = useDemandStore()
  const facts = { event_position: 'partSearch', desc_name: stdPartName }

  const part = { confirmPartId, stdName: stdPartName }
  const pictures = await sparePartsImageUrlList(carInfo, part)
  const [first] = pictures
  if (!first) {
    track('epc爆炸图-列表数据为空', facts)
    return undefined
  }
  const { imgUrl, oeList } = first
  const stdPartNameId = epcPartsSearchItem?.stdPartNameId
  const picture = { imgUrl, oeList, stdPartName, stdPartNameId }
  // Details are asked for the first picture alone, though the result carries the whole list.
  const details = await sparePartsImageDetail(carInfo, picture)
  if (!details.length) {
    track('epc爆炸图-详情数据为空', facts)
    return undefined
  }
  return { sparePartsImageUrlList: pictures, sparePartsImageDetail: details }
}
