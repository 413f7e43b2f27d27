import { StorageSerializers, useSessionStorage } from '@vueuse/core'
import { defineStore } from 'pinia'
import { toast } from '@mall/dialogs/toast'
import { useMallStore } from '@mall/store'
import { scTrack } from '../frame/scTrack'
import type { QuoteItem } from './detail/api'
import type {
  AddedPart,
  BatchPartEntry,
  CarPictures,
  EpcPartsParams,
  MallCarInfo,
  TireAuditPictures,
} from './newDemand'

let lastKey = 0

/**
 * A phone short of memory loads the mall anew while its camera is open. What pages have told and the
 * shop has chosen outlasts that: nobody could quote for a demand without its car. It belongs to the
 * shop: when the host has changed to another one meanwhile, that one begins its own.
 */
function kept<Value extends object>(name: string, value: Value) {
  const { shopId } = useMallStore().userInfo
  const key = shopId ? `${name} ${shopId}` : name
  return useSessionStorage<Value>(key, value, { listenToStorageChanges: false })
}

/** The demand that the shop is building, from the choice of its car to the submission. */
export const useDemandStore = defineStore('demand', {
  state: () => ({
    /** Another one for each demand that is begun: what ends late must leave the next one alone. */
    id: 0,
    carInfo: kept<MallCarInfo>('demandCar', {}),
    carPics: kept<CarPictures>('demandCarPics', {}),
    /** The car's pictures as their page shows them, once the user has changed something there. */
    carPicsDraft: kept<CarPictures>('demandCarPicsDraft', {}),
    /** Parts to choose from at once. */
    partList: kept<BatchPartEntry[]>('demandPartList', []),
    /** The chosen parts. */
    partsAdded: kept<AddedPart[]>('demandParts', []),
    /** Taps that may still add a part: the demand isn't sent before they have ended. */
    adding: [] as Promise<unknown>[],
    /** The audit pictures of tyre sizes, by the part's standard name and the size. */
    auditInfoForSelfTire: kept<Record<string, Record<string, Partial<TireAuditPictures>>>>(
      'demandTyrePics',
      {},
    ),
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
    /** Begins a demand for this car. */
    begin(car: MallCarInfo, pictures: CarPictures = {}) {
      this.id++
      this.carInfo = car
      this.carPics = pictures
      this.carPicsDraft = {}
      this.adding = []
      this.partsAdded = []
      this.auditInfoForSelfTire = {}
    },

    /** Once a demand has been sent, its parts must not be sent again. */
    clear(sentId: number) {
      if (sentId !== this.id) return
      this.partsAdded = []
      this.auditInfoForSelfTire = {}
      this.carPics = {}
    },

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
        if (part.itemName !== edited.itemName) this.partWithCompanions(edited)
        const index = this.partsAdded.indexOf(edited)
        this.partsAdded[index] = { ...part, key, itemDescription, itemImgs }
        toast('修改配件成功~', { type: 'success', duration: 1200 })
        if (standardName) scTrack('epc图修改前后数据', { vin, origin: editKeywords, standardName })
        return this.partsAdded[index]
      }

      if (instead) this.delPart(instead)
      // Kept parts have the keys of an earlier load.
      lastKey = Math.max(lastKey, ...this.partsAdded.map(({ key }) => key)) + 1
      this.partsAdded.push({ ...part, key: lastKey, isRead: false })
      toast('已添加成功~', { type: 'success', duration: 1200 })
      return this.partsAdded.at(-1)
    },

    delPart(part: AddedPart) {
      this.partWithCompanions(part)
      this.partsAdded = this.partsAdded.filter(({ key }) => key !== part.key)
    },

    /** What must be bought with the part goes; what should be is on its own from now on. */
    partWithCompanions({ key }: AddedPart) {
      const goesWithIt = (part: AddedPart) => part.mainPartKey === key
      this.partsAdded = this.partsAdded.filter((part) => !(goesWithIt(part) && this.isBound(part)))
      for (const part of this.partsAdded.filter(goesWithIt)) {
        part.mainPartKey = part.repairRelationship = part.repairRelationshipItemName = undefined
      }
    },
  },
})
