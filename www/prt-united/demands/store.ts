import { StorageSerializers, useSessionStorage } from '@vueuse/core'
import { defineStore } from 'pinia'
import { toast } from '@mall/dialogs/toast'
import type { MallRequestOptions } from '@mall/request/createHttp'
import { apis } from '../frame/apis'
import { http } from '../frame/http'
import { scTrack } from '../frame/scTrack'
import type { QuoteItem } from './detail/api'
import { hostCodes } from './hostCodes'
import type {
  AddedPart,
  BatchPartEntry,
  CarPictureRule,
  CarPictures,
  EpcPartsParams,
  MallCarInfo,
  TireAuditPictures,
} from './newDemand'

let lastKey = 0

/** The demand that the shop is building, from the choice of its car to the submission. */
export const useDemandStore = defineStore('demand', {
  state: () => ({
    // A phone short of memory loads the mall anew while its camera is open. Whatever earlier pages
    // have told has to outlast that: nobody could quote for a demand without its car.
    carInfo: useSessionStorage<MallCarInfo>('demandCar', {}),
    carPics: useSessionStorage<CarPictures>('demandCarPics', {}),
    /** Parts to choose from at once. */
    partList: useSessionStorage<BatchPartEntry[]>('demandPartList', []),
    /** The chosen parts. */
    partsAdded: [] as AddedPart[],
    /** The audit pictures of tyre sizes, by the part's standard name and the size. */
    auditInfoForSelfTire: {} as Record<string, Record<string, TireAuditPictures>>,
    /** For the page with exploded pictures, also when that is loaded anew. */
    epcPartsParams: useSessionStorage<EpcPartsParams | null>('epcPartsParams', null, {
      serializer: StorageSerializers.object,
    }),
    /** Quotes of a demand whose freight is to be told. */
    quoteProductsList: [] as QuoteItem[],
  }),

  getters: {
    /** Tells whether the part must be bought with another chosen one, and can't be removed alone. */
    isBound:
      ({ partsAdded }) =>
      ({ repairRelationship, mainPartKey }: AddedPart) =>
        repairRelationship === 'COMPULSORY_CHOOSE' &&
        partsAdded.some(({ key }) => key === mainPartKey),
  },

  actions: {
    /**
     * Adds a part, says so, and gives it as it stands in the list; nothing when the list has one of
     * its name already. `instead` is a part that goes once this one is accepted.
     */
    addPart(part: Omit<AddedPart, 'key'>, instead?: AddedPart): AddedPart | undefined {
      const { isEdit, editKeywords, standardName, vin } =
        part.epcPartsParams?.sparePartsSelectedInfo ?? {}
      const edited = isEdit
        ? this.partsAdded.find(({ itemName }) => itemName === editKeywords)
        : undefined
      const same = this.partsAdded.find(({ itemName }) => itemName === part.itemName)
      if (same && same !== (edited ?? instead)) {
        toast('添加失败，“已选配件”中已存在', { type: 'error' })
        return undefined
      }

      if (edited) {
        const { key, itemDescription = '', itemImgs = [] } = edited
        const index = this.partsAdded.indexOf(edited)
        this.partsAdded[index] = { ...part, key, itemDescription, itemImgs }
        toast('修改配件成功~', { type: 'success', duration: 1200 })
        if (standardName) scTrack('epc图修改前后数据', { vin, origin: editKeywords, standardName })
        return this.partsAdded[index]
      }

      if (instead) this.delPart(instead)
      this.partsAdded.push({ ...part, key: ++lastKey, isRead: false })
      toast('已添加成功~', { type: 'success', duration: 1200 })
      return this.partsAdded.at(-1)
    },

    /** What must be bought with the part goes too; what should be is on its own from now on. */
    delPart({ key }: AddedPart) {
      const goesWithIt = (part: AddedPart) => part.mainPartKey === key
      this.partsAdded = this.partsAdded.filter(
        (part) => part.key !== key && !(goesWithIt(part) && this.isBound(part)),
      )
      for (const part of this.partsAdded.filter(goesWithIt)) {
        part.repairRelationship = part.repairRelationshipItemName = undefined
      }
    },

    clearPart() {
      this.partsAdded = []
      this.auditInfoForSelfTire = {}
    },

    /**
     * Whether the brand's suppliers want pictures of the car. Those of the car before go at once:
     * whoever has some for this one puts them in afterwards.
     */
    async getIsNeedCarPics(
      carBrand?: string,
      options: MallRequestOptions = { preventDefaultErrorHandler: true },
    ): Promise<CarPictureRule> {
      this.carPics = {}
      const { epcSourceEnum } = hostCodes()
      const { code, data } = await http.post<{ nameplateConfigEnumCode?: number | string }>(
        apis.checkUploadExtraImages,
        { epcSourceEnum, carBrand },
        options,
      )
      return ((code === 10000 && Number(data?.nameplateConfigEnumCode)) || 0) as CarPictureRule
    },
  },
})
