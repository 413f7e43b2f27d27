/*
 * Packs a part picked on an exploded picture, together with that picture, into the request that
 * `newPart` takes. The picture list in `epcPartsParams` is what makes `newPart` skip the
 * translation by name.
 */
import type { EpcPartsParams, ExplodedPicPart, ExplodedPicture, MallCarInfo } from '../../newDemand'
import type { PartMatchRequest } from '../adding/api'
import { displayName } from './positions'

/** A part that the user has picked on an exploded picture. */
export function pickedRequest(
  { tid, vinCode: vin, carBrand }: MallCarInfo,
  part: ExplodedPicPart,
  {
    keywords,
    picNo,
    picture,
    edited,
  }: {
    keywords: string
    picNo?: string
    /** With its parts. */
    picture: ExplodedPicture
    edited: Pick<NonNullable<EpcPartsParams['sparePartsSelectedInfo']>, 'isEdit' | 'editKeywords'>
  },
): PartMatchRequest {
  // Without a standard name the empty string stands in, and the channel below becomes null, as it
  // does without an OE number.
  const { oe, stdName = '', partName, partCount, orderNo, picHotspots } = part
  const { imgUrl: picUrl, partsImageDetail } = picture
  // For OE "63020-A1" at position 4 without a part name this gives "63020-A1&4"; without an OE
  // number, the standard name.
  const standardName = displayName(part)
  return {
    keywords,
    oe,
    stdPartName: stdName,
    partName,
    partCount,
    tid,
    vin,
    carBrand,
    searchChoseType: 'search',
    partIndex: 0,
    epcPartSearchEx: { epcChannelEnum: oe && stdName ? 'QXB' : null },
    explodedPicInfos: [{ picNo, orderNo, picHotspots, picUrl }],
    epcPartsParams: {
      sparePartsImageUrlList: [picture],
      sparePartsImageDetail: partsImageDetail,
      sparePartsSelectedInfo: {
        ...edited,
        oe,
        orderNo,
        partName,
        stdName,
        picUrl,
        vin,
        standardName,
      },
    },
  }
}
