import { until } from '@vueuse/core'
import { defineStore } from 'pinia'
import type { Id } from '../../types'
import * as api from './api'
import type { StoreRecord } from './api'

/** A shop without one of these counts as incomplete. */
const required = [
  'storeName',
  'provinceId',
  'cityId',
  'regionId',
  'contactName',
  'clientAppointPhone',
  'openingEffectiveDate',
  'openingExpiryDate',
  'address',
] as const

/** Questions and saves in their order, and the newest of which the store has the outcome. */
let last = 0
let known = 0

/** An answer that nothing newer has overtaken: an older one would undo a save. */
async function upToDate<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  const mine = ++last
  const answer = await ask()
  if (mine < known) return upToDate(ask)
  known = mine
  return answer
}

async function save(request: Promise<unknown>) {
  await request
  known = ++last
}

/**
 * What is known of a shop now over what was known before. Its costing was chosen for good: a record that
 * doesn't tell it would lock its users out.
 */
const laidOver = (known: StoreRecord | undefined, fields: Partial<StoreRecord>) => ({
  ...known!,
  ...fields,
  accountingWay: fields.accountingWay ?? known?.accountingWay,
})

/** The user's shops, and the one they are signed in to. */
export const useShopStore = defineStore('store', {
  state: () => ({
    currentSelect: undefined as Id | undefined,
    byId: {} as Record<Id, StoreRecord>,
    /** In the backend's order. */
    ids: [] as Id[],
    /** The shop's pictures while they are being edited. */
    imageList: [] as { url: string }[],
    codeImage: null as string | null,
  }),

  getters: {
    list: ({ ids, byId }) => ids.map((id) => byId[id]!),
    /** An empty record until a shop is selected. */
    currentStore: ({ byId, currentSelect = '' }): Partial<StoreRecord> => byId[currentSelect] ?? {},
    complete(): boolean {
      const shop = this.currentStore
      return required.every((field) => shop[field] != null && shop[field] !== '')
    },
    /**
     * The shop can't be used before its stock costing is chosen, for good. An answer without the shop
     * says nothing about that.
     */
    needsAccountingWay(): boolean {
      const { id, accountingWay } = this.currentStore
      return id !== undefined && accountingWay !== 0 && accountingWay !== 1
    },
  },

  actions: {
    initStore({ storeList, orgId }: { storeList: StoreRecord[] | null; orgId: Id }) {
      this.setStores(storeList)
      this.currentSelect = orgId
    },

    setStores(stores: StoreRecord[] | null) {
      const list = stores ?? []
      // What a loaded detail adds stays known.
      this.byId = Object.fromEntries(
        list.map((shop) => [shop.id, laidOver(this.byId[shop.id], shop)]),
      )
      this.ids = list.map(({ id }) => id)
    },

    updateStore(fields: Partial<StoreRecord>) {
      const id = fields.id ?? this.currentSelect!
      this.byId[id] = { ...laidOver(this.byId[id], fields), id }
    },

    async storeDetail() {
      this.setStores(await upToDate(api.storeDetail))
    },

    /** May be called before the sign-in has selected a shop. */
    async getDetailById() {
      const id = await until(() => this.currentSelect).not.toBeUndefined()
      const shop = await upToDate(() => api.detailStore({ id: id! }))
      const fullAddress = [shop.provinceName, shop.cityName, shop.regionName].join('')
      // The user may have changed shops meanwhile.
      this.updateStore({ ...shop, id: id!, fullAddress })
    },

    setChangeImg(images: { url: string }[]) {
      this.imageList = images
    },

    async editStoreInfo(shop: Partial<StoreRecord>) {
      await save(api.editStore(shop))
      this.updateStore(shop)
    },

    async editServiceInfo({ clientCommonService }: { clientCommonService: string }) {
      await save(api.editService({ clientCommonService }))
      // The next save sends the whole shop, these services with it.
      this.updateStore({ clientCommonService })
    },

    async updateStoreOrderFlag({ flag }: { flag: number }) {
      await save(api.updateStoreOrderFlag({ flag }))
      this.updateStore({ prtOrderFlag: flag })
    },

    async updateAccountingWay({ accountingWay }: { accountingWay: string }) {
      await save(api.updateAccountingWay({ accountingWay }))
      // Until the shop is loaded again, no other page would open.
      this.updateStore({ accountingWay: Number(accountingWay) })
      this.storeDetail().catch(() => {})
    },

    async getQrCodeUrl(size: { width: number }) {
      try {
        this.codeImage = await api.getQrCodeUrl(size)
      } catch {
        this.codeImage = null
      }
    },
  },
})
