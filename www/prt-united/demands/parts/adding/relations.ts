import type { RelationFields } from '../../newDemand'
import type { PartMatchRequest, PartRelationRecord } from './api'

export const isMust = ({ partRelationDetail }: PartRelationRecord) =>
  partRelationDetail === 'RELATED'

export const isAssembly = ({ partRelationDetail, partRelationLevel }: PartRelationRecord) =>
  partRelationDetail === 'ASSEMBLYANDDIS' && partRelationLevel === 'MAIN'

const repairs = {
  RELATED: { repairRelationship: 'COMPULSORY_CHOOSE', repairRelationshipValue: '必选' },
  RECOMMEND: { repairRelationship: 'RECOMMEND_CHOOSE', repairRelationshipValue: '推荐' },
  ASSEMBLYANDDIS: { repairRelationship: '', repairRelationshipValue: '' },
} as const

/** What the record's part has to do with the part `main`. */
export const relationFields = (record: PartRelationRecord, main: string): RelationFields => ({
  partsRelationship: isAssembly(record) ? 'ASSEMBLY' : '',
  partsRelationshipValue: isAssembly(record) ? '总成' : '',
  partsRelationshipDesc: record.assemblyDetail,
  repairRelationshipItemName: main,
  ...repairs[record.partRelationDetail ?? 'ASSEMBLYANDDIS'],
})

/** A related part as if the user had chosen it. The OE number it comes with is the main part's. */
export function relatedRequest({ matchReq }: PartRelationRecord): PartMatchRequest {
  const { selectedSearchResult: hit } = matchReq
  const item = hit?.epcPartsSearchItem
  return {
    ...matchReq,
    oe: '',
    selectedSearchResult: hit && {
      ...hit,
      oe: '',
      epcPartsSearchItem: item && { ...item, oe: '' },
    },
  }
}
