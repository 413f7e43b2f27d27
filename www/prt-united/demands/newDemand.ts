import type { ExplodedPicInfo as PartPicture } from '@mall/dialogs/imagePreview'

/** The car of a demand. It goes to the backend whole, with whatever its source tells. */
export interface MallCarInfo {
  /** The model's id in the parts catalogue. A car has it, or a VIN, or both. */
  tid?: number | string
  vinCode?: string
  /** The brand's name alone, without the letter that catalogues put before it. */
  carBrand?: string
  carSeries?: string
  /** The model in words, as people read it. */
  carType?: string
  /** The plate. */
  carNo?: string
  displacement?: string
  logoUrl?: string
  vehicleId?: number | string
  /** The photo that the VIN was read from. */
  vinImage?: string
  /** The car owner's. */
  customerPhone?: string
  /** How the car was found, for cars from a VIN and from an owner's phone number. */
  source?: string
}

/** Whether a brand's suppliers want pictures of the car: 0 none, 1 if there are any, 2 all three. */
export type CarPictureRule = 0 | 1 | 2

/** Addresses of the car's pictures: nameplate, front and rear. */
export interface CarPictures {
  extraNameplate?: string
  frontImage?: string
  tailImage?: string
}

/** Where a part is on a picture of the parts catalogue. */
export interface ExplodedPicInfo extends PartPicture {
  itemName?: string
}

/** One chosen spec of a part. */
export interface SpecialParameter {
  propertyName: string
  propertyValue: string
  adaptSource?: string
  /** A picture of the value. */
  imageUrl?: string
  /** A tyre size put together by the user, which doesn't fit the car: it waits for an audit. */
  selfDefinition?: boolean
}

/** What the audit of a tyre size wants to see: the car from the front and from behind, the tyre. */
export interface TireAuditPictures {
  frontImage: string
  tailImage: string
  tireImage: string
}

/** A part of one position on a picture of the parts catalogue. */
export interface ExplodedPicPart {
  orderNo: string | number
  oe?: string
  partCount?: number | string
  partName?: string
  stdName?: string
  remark?: string
  subGroupNumList?: string[]
  onlyOneOeByCurrentRefNoFlag?: boolean
  picHotspots?: ExplodedPicInfo['picHotspots']
}

export interface ExplodedPicGroup {
  orderNo: string | number
  detailList: ExplodedPicPart[]
}

export interface ExplodedPicture {
  imgUrl: string
  /** The OE numbers on it. */
  oeList?: string[]
  /** Once it is loaded. */
  partsImageDetail?: ExplodedPicGroup[]
}

/** What the page with exploded pictures is handed. */
export interface EpcPartsParams {
  sparePartsImageUrlList?: ExplodedPicture[]
  /** The parts of the first picture. */
  sparePartsImageDetail?: ExplodedPicGroup[]
  sparePartsSelectedInfo?: {
    /** The name of the chosen part that another choice replaces, in edit mode. */
    editKeywords?: string
    isEdit?: boolean
    oe?: string
    orderNo?: string | number
    partName?: string
    stdName?: string
    standardName?: string
    picUrl?: string
    vin?: string
  }
}

/** What another part has to do with this one. */
export interface RelationFields {
  partsRelationship?: 'ASSEMBLY' | ''
  partsRelationshipValue?: string
  /** Tells what the assembly holds. */
  partsRelationshipDesc?: string
  /** Must, or should, be bought with the part `repairRelationshipItemName`. */
  repairRelationship?: 'COMPULSORY_CHOOSE' | 'RECOMMEND_CHOOSE' | ''
  repairRelationshipItemName?: string
  repairRelationshipValue?: string
}

/** What stays in the mall when a chosen part is sent. */
interface OwnFields {
  /** Tells the chosen parts apart, whatever they are renamed to. */
  key: number
  /** The `key` of the part that this one goes with. */
  mainPartKey?: number
  /** How the part was picked on an exploded picture. */
  epcPartsParams?: EpcPartsParams
}

/** A part that the shop has chosen for the demand. */
export interface AddedPart extends RelationFields, OwnFields {
  /** The standard name. No two chosen parts have the same. */
  itemName: string
  /** Its name on the exploded picture. */
  stdName?: string
  itemOe?: string
  /** Pieces. */
  itemAmount: number
  /** Pieces when it was added; the pictures tell it. */
  assemblyQuantity?: number
  /** The catalogue suggested the pieces: the user should check them. */
  isShowCountTip?: boolean
  tireGroup?: boolean
  specialParameters?: SpecialParameter[] | null
  /** Pictures for a tyre size that waits for its audit. */
  partApprovePicRequest?: TireAuditPictures | null
  explodedPicInfos?: ExplodedPicInfo[]
  /** In yuan; 0 when none is known. */
  price4sShop?: number
  translationMethod?: string | null
  /** The part of the catalogue that was searched. */
  translationChannel?: string | null
  unableTranslationMark?: unknown
  partGroupId?: unknown
  partGroupName?: string
  eventTrackParam?: { matchId?: unknown; vinExist?: unknown }
  /** The shop's remark and photos. */
  itemDescription?: string
  itemImgs?: string[]
  /** False until the user has seen its exploded picture. */
  isRead?: boolean
  /** Its row on the page that offered it. */
  partIndex?: number
}

/** A part that is offered for a demand: by a car's inspection, or by an earlier demand. */
export interface BatchPartEntry {
  itemName: string
  level?: 'Urgency' | 'Suggest' | 'Attention'
  tagName?: string
  tagClass?: string
  /** What the inspection found. */
  abnormalItems?: { displayName: string; options?: { optionContent: string }[] }[]
  /** From an earlier demand. */
  itemImgs?: string[]
  itemDescription?: string
  explodedPicInfos?: ExplodedPicInfo[]
  /** What became of it when it was ticked: the service may have renamed it. */
  added?: AddedPart
}
