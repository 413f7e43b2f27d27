import type { ExplodedPicInfo, MallCarInfo } from '../../newDemand'
import type { PartMatchRequest, PartSearchData, PartSearchHit } from './api'

interface Choice {
  /** What was searched for. */
  keywords: string
  /** What was chosen of it; without one the searched words are the part. */
  hit?: PartSearchHit
  /** What the search found. */
  found?: PartSearchData | null
  type?: 'hotWord'
  partIndex?: number
  explodedPicInfos?: ExplodedPicInfo[]
}

/** A part that the user has found by its name. */
export function matchRequest(
  { tid, vinCode: vin, carBrand }: MallCarInfo,
  { keywords, hit, found, type, ...entry }: Choice,
): PartMatchRequest {
  const chosen = hit ?? { stdPartName: keywords, isKeyWord: true }
  return {
    keywords,
    oe: chosen.oe,
    stdPartName: chosen.stdPartName,
    tid,
    vin,
    carBrand,
    hasSearchResult: !!found?.aggSearchResults?.length,
    selectedSearchResult: chosen,
    epcPartSearchEx: found?.epcPartSearchEx,
    searchChoseType: type ?? (hit ? 'search' : 'direct'),
    ...entry,
  }
}
