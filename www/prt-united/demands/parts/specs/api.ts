import { useMallStore } from '@mall/store'
import { apis } from '../../../frame/apis'
import { http, silent } from '../../../frame/http'
import { hostCodes } from '../../hostCodes'
import type { MallCarInfo, SpecialParameter, TireAuditPictures } from '../../newDemand'
import type { SpecProperty } from '../adding/api'

export interface SpecQuestion {
  /** The part's standard name. */
  stdName: string
  properties: SpecProperty[]
  /** The specs that the part has, when they are to be changed. */
  chosen?: SpecialParameter[]
}

export interface SpecChoice {
  specialParameters: SpecialParameter[]
  /** For the audit of a tyre size that doesn't fit the car. */
  partApprovePicRequest?: TireAuditPictures
}

/** A value of a tyre's size with those that go with it: width, aspect ratio, rim. */
export interface CustomSpecNode {
  value: string
  children?: CustomSpecNode[]
}

export const sparePartsCustomSpecNode = (customSpecName: string) =>
  http.ask<CustomSpecNode[] | null>(
    apis.sparePartsCustomSpecNode,
    { customSpecName, searchSource: hostCodes().searchSource },
    silent,
  )

interface Check {
  checkReslt?: boolean
  checkResultDesc?: string
}

/** Whether the car may be asked for with this spec: open demands can stand against it. */
export const enquiryPartsLimitCheckForTire = (
  { customerPhone, vinCode, tid, carNo }: MallCarInfo,
  stdPartName: string,
  specs: SpecialParameter[],
) =>
  http.ask<Check | null>(apis.enquiryPartsLimitCheckForTire, {
    customerPhone: customerPhone ?? '',
    vinCode: vinCode ?? '',
    tid: tid ?? '',
    stdPartName,
    shopId: useMallStore().userInfo.shopId ?? '',
    carNo: carNo ?? '',
    attr: JSON.stringify(specs),
    demandDataSrc: hostCodes().demandDataSrc,
  })

/** Whether a tyre size fits the car. */
export const tireAttrAdaptCarCheck = (
  { vehicleId }: MallCarInfo,
  stdPartName: string,
  specs: SpecialParameter[],
) =>
  http.ask<Check | null>(apis.tireAttrAdaptCarCheck, {
    vehicleId: vehicleId ?? '',
    stdPartName,
    attr: JSON.stringify(specs),
  })
