/*
 * Turns a request into the part a demand will hold, still without its key. A request that carries
 * a list of exploded pictures goes to `pickedPart`, which takes the part from the request and asks
 * only for price and group. Every other request goes to `matchedPart`, which asks the service what
 * the name means. Both lay the user's decisions over their defaults, and both still give a part
 * when the service answers with a failure code.
 */
import { scTrack } from '../../../frame/scTrack'
import type { AddedPart } from '../../newDemand'
import { aidedTranslationInfo, partMatch, type PartMatchRequest } from './api'

/** What the user has decided about a part before it is added: its relations and its specs. */
export type Decided = Partial<AddedPart>

type NewPart = Omit<AddedPart, 'key'>

/** The part as the service translates its name; what it doesn't know stays as it was searched. */
async function matchedPart(request: PartMatchRequest, decided: Decided): Promise<NewPart> {
  const { code, data } = await partMatch(request)
  const match = code === 10000 ? data : null
  const { matchId, vinExist } = match ?? {}
  // Spread late into both results, so a decided field wins over a matched one; the channel comes
  // after `decided` and always follows the request.
  const common = {
    specialParameters: null,
    eventTrackParam: match ? { matchId, vinExist } : {},
    ...decided,
    translationChannel: request.epcPartSearchEx?.epcChannelEnum,
  }

  // An answer without a method still lends its ids for tracking, and its `tireGroup` where the
  // request leaves that open.
  if (!match?.translationMethod) {
    const tireGroup = request.tireGroup ?? match?.tireGroup
    return {
      itemName: request.stdPartName,
      itemOe: request.oe,
      tireGroup,
      itemAmount: tireGroup ? 2 : 1,
      ...common,
      explodedPicInfos: request.explodedPicInfos ?? [],
    }
  }
  const { assemblyQuantity, explodedPicInfos, fourSPrice } = match.aidedTranslationInfo ?? {}
  // Tyres start at 2 whatever the assembly holds; otherwise a quantity of 4 gives 4, and 0 or none
  // gives 1.
  return {
    itemName: match.stdPartName ?? request.stdPartName,
    itemOe: match.oe,
    tireGroup: match.tireGroup,
    itemAmount: match.tireGroup ? 2 : assemblyQuantity || 1,
    isShowCountTip: !!assemblyQuantity,
    explodedPicInfos,
    price4sShop: fourSPrice ?? 0,
    translationMethod: match.translationMethod,
    unableTranslationMark: match.unableTranslationMark,
    partGroupId: match.partGroupId,
    partGroupName: match.partGroupName,
    ...common,
  }
}

/** The part as the user has picked it on an exploded picture: nothing is left to translate. */
async function pickedPart(request: PartMatchRequest, decided: Decided): Promise<NewPart> {
  const { oe, stdPartName: stdName, partName, partCount, tid } = request
  // "2个" gives 2; an absent count gives NaN, which becomes an amount of 1 without the tip.
  const pieces = parseInt(String(partCount), 10)
  const part: NewPart = {
    itemName: partName || stdName,
    stdName,
    itemOe: oe,
    itemAmount: pieces || 1,
    isShowCountTip: !!pieces,
    specialParameters: null,
    ...decided,
    translationChannel: request.epcPartSearchEx?.epcChannelEnum,
    translationMethod: oe && stdName ? 'Auto' : null,
    explodedPicInfos: request.explodedPicInfos,
    epcPartsParams: request.epcPartsParams,
  }
  if (!oe || !stdName) return part

  const { code, data, message } = await aidedTranslationInfo({ tid, stdName, oe })
  if (code === 10000 && data) {
    const { fourSPrice: price4sShop = 0, partGroupId, partGroupName } = data
    return { ...part, price4sShop, partGroupId, partGroupName }
  }
  // A failed lookup is only tracked: the part goes on without price and group.
  const failure = { event_position: 'explodePic', desc_name: stdName, event_remarks: message }
  scTrack('epc爆炸图-获取配件辅助信息异常', failure)
  return part
}

export const newPart = (request: PartMatchRequest, decided: Decided) =>
  request.epcPartsParams?.sparePartsImageUrlList
    ? pickedPart(request, decided)
    : matchedPart(request, decided)
