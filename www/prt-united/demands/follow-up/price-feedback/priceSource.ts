/** Where a shop buys. The shop's own suppliers and the mall's are known by name. */
export const channels = [
  { key: 'SHOP', name: '自采供应商', hasSuppliers: true },
  { key: 'PRT', name: 'Partora供应商', hasSuppliers: true },
  { key: 'KS', name: '开思汽配', hasSuppliers: false },
  { key: 'JD', name: '京东官方旗舰店', hasSuppliers: false },
  { key: 'TB', name: '淘宝官方旗舰店', hasSuppliers: false },
] as const

export type Channel = (typeof channels)[number]

export interface Supplier {
  /** None for one that the shop has just named. */
  id?: number | string
  supplierName: string
  contactName?: string
  contact?: string
}

/** Who sells a part for less. */
export interface PriceSource {
  channel?: Channel
  supplier?: Supplier
  /** Whom the user names in place of the supplier's known contact, and the phone number. */
  contactName: string
  contact: string
}

/** The source as it is reported. */
export const stockingOf = ({ channel, supplier, contactName, contact }: PriceSource) => ({
  stockingChannel: channel?.key ?? '',
  stockingSupplierName: supplier?.supplierName ?? '',
  stockingSupplierId: supplier ? supplier.id : '',
  stockingSupplierContactName: contactName || supplier?.contactName || '',
  stockingSupplierContact: contact || supplier?.contact || '',
})
