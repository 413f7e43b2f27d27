import { apis } from '../../../frame/apis'
import { http, silent } from '../../../frame/http'
import { hostCodes } from '../../hostCodes'
import type { EpcPartsParams, ExplodedPicInfo, MallCarInfo } from '../../newDemand'

/** What the search found under a name. */
export interface PartSearchHit {
  stdPartName: string
  oe?: string
  /** Finds the part's exploded pictures. */
  confirmPartId?: string
  /** The part can be chosen on an exploded picture. */
  hasPartImage?: boolean
  epcPartsSearchItem?: { stdPartNameId?: number | string; oe?: string } | null
  /** Nothing was found: the shop's own words stand for the part. */
  isKeyWord?: boolean
}

/** The hits of one part, each under the word that tells it from the others. */
export interface AggSearchResult {
  aggPartName: string
  aggAliasName?: string
  aggWords: { word: string; searchResult: PartSearchHit }[]
  /** The service recommends it. */
  bestResultFlag?: boolean
  hasPartImage?: boolean
}

/** How the parts catalogue was searched. */
export interface EpcPartSearchEx {
  epcChannelEnum?: string | null
  /** More will be found by searching again, after so many ms. */
  isNext?: boolean
  nextSearchTime?: number
}

export interface PartSearchData {
  aggSearchResults?: AggSearchResult[] | null
  epcPartSearchEx?: EpcPartSearchEx | null
}

/** A part as the user has chosen it, for the service to tell what it is. */
export interface PartMatchRequest {
  keywords: string
  oe?: string
  stdPartName: string
  tid?: MallCarInfo['tid']
  vin?: string
  carBrand?: string
  hasSearchResult?: boolean
  selectedSearchResult?: PartSearchHit
  epcPartSearchEx?: EpcPartSearchEx | null
  searchChoseType: 'search' | 'direct' | 'hotWord'
  /** Its row on the page that offered it. */
  partIndex?: number
  explodedPicInfos?: ExplodedPicInfo[]
  tireGroup?: boolean
  // Of parts chosen on an exploded picture.
  partName?: string
  partCount?: number | string
  epcPartsParams?: EpcPartsParams
}

export interface PartMatchData {
  matchId?: unknown
  vinExist?: unknown
  /** Absent when the service doesn't know the part. */
  translationMethod?: string | null
  stdPartName?: string
  oe?: string
  tireGroup?: boolean
  unableTranslationMark?: unknown
  partGroupId?: unknown
  partGroupName?: string
  aidedTranslationInfo?: {
    assemblyQuantity?: number
    explodedPicInfos?: ExplodedPicInfo[]
    fourSPrice?: number
  } | null
}

/** A part that belongs with another. */
export interface PartRelationRecord {
  stdName: string
  partRelation: 'COMPONENTS' | 'REPAIR'
  /** An assembly or its components; for a repair: compulsory, or recommended. */
  partRelationDetail?: 'ASSEMBLYANDDIS' | 'RELATED' | 'RECOMMEND'
  /** "MAIN": the assembly itself. */
  partRelationLevel?: string
  assemblyDetail?: string
  remark?: string
  /** The part as if the user had chosen it. */
  matchReq: PartMatchRequest
}

const quiet = { preventDefaultErrorHandler: true }

/** Gives the whole answer: pages tell of failures in their own way. */
export async function partSearch(
  keywords: string,
  { tid, vinCode: vin, carBrand }: MallCarInfo,
  useLoading = true,
) {
  const { searchSourceEnum } = hostCodes()
  const body = { keywords, tid, vin, carBrand, searchSourceEnum }
  const options = { ...quiet, useLoading }
  const answer = await http.post<PartSearchData>(apis.partSearch, body, options)
  for (const group of answer.data?.aggSearchResults ?? []) {
    group.aggWords = (group.aggWords ?? []).filter(({ searchResult }) => searchResult)
  }
  return answer
}

export const partMatch = (request: PartMatchRequest) =>
  http.post<PartMatchData>(
    apis.partMatch,
    { ...request, searchSourceEnum: hostCodes().searchSourceEnum },
    quiet,
  )

/** Price and group of a part that was chosen on an exploded picture. */
export const aidedTranslationInfo = (body: {
  tid?: MallCarInfo['tid']
  stdName: string
  oe: string
}) =>
  http.post<{ fourSPrice?: number; partGroupId?: unknown; partGroupName?: string }>(
    apis.aidedTranslationInfo,
    body,
    silent,
  )

/** Whether a demand has the part already. Of a failure the user is told. */
export const demandExistPart = (body: { enquiryNo: string; oeCode: string; partName: string }) =>
  http.post<{ isExistPart?: boolean } | null>(apis.demandExistPart, body)

/** A part as questions about the parts catalogue name it. */
const partOf = (
  stdName: string,
  { epcPartSearchEx }: Pick<PartMatchRequest, 'epcPartSearchEx'>,
  { carBrand, tid, vinCode: vin }: MallCarInfo,
) => ({
  stdName,
  epcChannelEnum: epcPartSearchEx?.epcChannelEnum ?? '',
  epcPartSearchEx: epcPartSearchEx ?? {},
  searchSource: hostCodes().searchSource,
  carBrand,
  tid,
  vin,
})

/** What belongs with the part; only a VIN tells that. */
export async function sparePartsRelationship(
  partRelation: PartRelationRecord['partRelation'],
  stdName: string,
  request: PartMatchRequest,
  car: MallCarInfo,
) {
  if (!car.vinCode) return []
  const body = { ...partOf(stdName, request, car), partRelation }
  const { code, data } = await http.post<PartRelationRecord[]>(
    apis.sparePartsRelationship,
    body,
    quiet,
  )
  return ((code === 10000 && data) || []).filter(({ matchReq }) => matchReq)
}

/** A property of a part, with the values that fit the car. */
export interface SpecProperty {
  propertyName: string
  propertyValues?: { propertyValue: string; imageUrl?: string }[] | null
  /** "TIRE_SPEC": the size of a tyre. */
  customSpecName?: string
  /** The user may put a value together. */
  customFlag?: boolean
  adaptSource?: string
}

/** The properties that have to be chosen for a part; most have none. */
export async function sparePartsAttribute(
  stdName: string,
  request: Pick<PartMatchRequest, 'epcPartSearchEx'>,
  car: MallCarInfo,
) {
  const { code, data } = await http.post<SpecProperty[]>(
    apis.sparePartsAttribute,
    partOf(stdName, request, car),
    quiet,
  )
  return (code === 10000 && data) || []
}
