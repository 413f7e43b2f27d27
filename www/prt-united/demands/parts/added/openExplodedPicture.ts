import { locate } from '@mall/locate'
import { staying } from '@mall/router/shownPage'
import { openPartPictures } from '../../../frame/openPartPictures'
import type { AddedPart } from '../../newDemand'
import { useDemandStore } from '../../store'
import { sparePartsImageDetail } from '../catalogue/api'

/**
 * Leads to the exploded picture of a chosen part, where another one can be taken for it. When the
 * catalogue has no parts of that picture, it can only be looked at.
 */
export async function openExplodedPicture(
  part: AddedPart,
  query: { enquiryNo?: string; arrivalRecordId?: string },
) {
  const store = useDemandStore()
  part.isRead = true
  const { itemName, itemOe: oe = '', epcPartsParams, assemblyQuantity } = part
  const openPicture = () =>
    locate({ path: '/ExplodePic', query: { ...query, keywords: itemName, isEdit: true } })

  if (epcPartsParams?.sparePartsImageUrlList) {
    store.epcPartsParams = epcPartsParams
    openPicture()
    return
  }

  const isWanted = staying()
  const [place] = part.explodedPicInfos!
  const { picUrl, orderNo, itemName: editKeywords } = place!
  const picture = { imgUrl: picUrl, oeList: [oe] }
  const details = await sparePartsImageDetail(store.carInfo, { ...picture, stdPartName: itemName })
  if (!isWanted()) return
  if (!details.length) {
    openPartPictures(part.explodedPicInfos!, { name: itemName, oe, count: assemblyQuantity })
    return
  }
  store.epcPartsParams = {
    sparePartsImageUrlList: [{ ...picture, partsImageDetail: details }],
    sparePartsImageDetail: details,
    sparePartsSelectedInfo: {
      editKeywords,
      isEdit: false,
      oe,
      orderNo,
      partName: itemName,
      picUrl,
      stdName: itemName,
    },
  }
  openPicture()
}
