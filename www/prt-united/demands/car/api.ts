import { useMallStore } from '@mall/store'
import { apis } from '../../frame/apis'
import { http, silent } from '../../frame/http'
import { hostCodes } from '../hostCodes'
import type { CarPictureRule, CarPictures, MallCarInfo } from '../newDemand'
import type { VinModelCandidate } from './carInfo'

/** The numbers of a car's demands to which parts can still be added. */
export async function existCarTypeDemand({ tid, vinCode }: MallCarInfo) {
  const url = apis.existCarTypeDemand
  const userId = useMallStore().userInfo.shopId
  const found = await http.ask<{ enquiryNos?: string[] | null } | null>(
    url,
    { url, tid, vinCode, userId },
    { preventDefaultErrorHandler: true },
  )
  return found?.enquiryNos ?? []
}

/** Of a failure nobody is told: then the brand wants no pictures. */
export async function getCarPictureRule(carBrand?: string, useLoading = true) {
  const { code, data } = await http.post<{ nameplateConfigEnumCode?: number | string }>(
    apis.checkUploadExtraImages,
    { epcSourceEnum: hostCodes().epcSourceEnum, carBrand },
    { ...silent, useLoading },
  )
  return ((code === 10000 && Number(data?.nameplateConfigEnumCode)) || 0) as CarPictureRule
}

/** Whether a VIN can be right. */
export const vinCodeCheck = (vinCode: string) => {
  const channel = hostCodes().searchSource
  const asked = { channel, vinCode }
  return http.ask<{ checkResult?: boolean } | null>(apis.vinCodeCheck, asked, silent)
}

export async function vinSearch(vin: string) {
  const channel = hostCodes().searchSource
  const found = await http.ask<{ list?: VinModelCandidate[] | null } | null>(
    apis.vinSearch,
    { channel, vin },
    silent,
  )
  return found?.list ?? []
}

/** The cars of whoever has this mobile number. */
export const getUserVehicleInfo = async (phoneNumber: string) =>
  (await http.ask<MallCarInfo[] | null>(apis.getUserVehicleInfo, { phoneNumber })) ?? []

export const addEnquiryExtraNameplate = (
  pictures: { enquiryId: string; enquiryNo: string } & CarPictures,
) => http.ask(apis.addEnquiryExtraNameplate, pictures)
