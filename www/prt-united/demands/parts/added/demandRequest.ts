/*
 * Builds the body that saves a demand and posts it. `demandRequest` reads the car, its pictures
 * and the added parts from the demand store, adds the user's shop data and host codes, and passes
 * each part through `sentPart`. `maintinPartsSave` accepts just that shape.
 */
import { isAndroid, isIOS } from '@mall/host/ua'
import { useMallStore } from '@mall/store'
import { apis } from '../../../frame/apis'
import { http } from '../../../frame/http'
import { hostCodes } from '../../hostCodes'
import type { AddedPart } from '../../newDemand'
import { useDemandStore } from '../../store'

/** A part as the backend takes it: what the mall alone needs stays here. */
function sentPart(part: AddedPart) {
  const { specialParameters } = part
  // Specs without a picture add nothing: "a", none and "b" are joined below as "a,b".
  const pictures = specialParameters?.flatMap(({ imageUrl }) => imageUrl || []) ?? []
  const picturesOfSpecs = { propertyName: 'specialImg', propertyValue: pictures.join() }
  // These keys follow the spread to override the part's own; JSON drops undefined values.
  return {
    ...part,
    key: undefined,
    mainPartKey: undefined,
    epcPartsParams: undefined,
    specialParameters: pictures.length
      ? [...specialParameters!, picturesOfSpecs]
      : specialParameters,
  }
}

/** The demand as it has been built. `enquiryNo` names an open one that gets the parts. */
export function demandRequest(enquiryNo = '', arrivalRecordId = '') {
  const { carInfo, carPics, partsAdded } = useDemandStore()
  const { userInfo } = useMallStore()
  // Later keys win: shop fields override those of `carInfo`, and `carPics` overrides everything
  // before it. An empty `enquiryNo` becomes undefined, so it isn't sent as an empty string.
  return {
    enquiryNo: enquiryNo || undefined,
    arrivalRecordId,
    ...carInfo,
    demandType: 1,
    shopId: userInfo.shopId,
    shopName: userInfo.shopName,
    technicianId: userInfo.accountId,
    technicianName: userInfo.technicianName,
    technicianPhone: userInfo.technicianPhone,
    enquiryChannel: isIOS() ? 3 : isAndroid() ? 2 : 0,
    enquirySrc: 6,
    enquiryChannelType: hostCodes().enquiryChannelType,
    provinceName: userInfo.provinceName,
    cityName: userInfo.cityName,
    townName: userInfo.townName,
    userAddress: userInfo.address,
    items: partsAdded.map(sentPart),
    ...carPics,
  }
}

export const maintinPartsSave = (request: ReturnType<typeof demandRequest>) =>
  http.askFully<{ enquiryNo?: string } | null>(apis.maintinPartsSave, request)
