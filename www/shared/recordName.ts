/**
 * What pages change, by kind. What stands for another record goes by that record's name: a bill is
 * the order that it bills, selling prices are their goods.
 */
export type RecordKind =
  /** Of customers, of suppliers and of the platform, returns and sold cards, each with its bill. */
  | 'order'
  | 'customer'
  | 'customerGroup'
  | 'goods'
  | 'cloudGoods'
  | 'service'
  | 'cloudService'
  | 'cardTemplate'
  | 'shop'
  | 'rechargeRules'
  | 'feedback'
  | 'supplier'
  | 'statement'
  | 'transfer'
  | 'countTask'
  | 'countSheet'
  | 'gainLossSheet'
  | 'cargoRights'
  | 'adjustment'
  /** A platform customer's, whatever its channel, or the number of a parcel. */
  | 'serviceCode'
  /** What the platform is to pay for an order, by the order's number. */
  | 'reconciliation'
  | 'platformBill'
  | 'withdrawal'
  /** A new one is named after the customer's phone. */
  | 'reservation'
  /** A customer whom the shop is to call. */
  | 'invitation'
  /** What the shop reminds a customer of, by the day and the customer. */
  | 'reminder'
  /** In the store backend; a new one is named `for/` the customer. */
  | 'appointment'
  | 'activity'
  /** Of a customer for an activity. */
  | 'signUp'
  /** A flash sale. */
  | 'seckill'
  /** By its code: not every page knows its id. */
  | 'luckyDraw'
  | 'coupon'
  /** One piece of a coupon, in a customer's hands. */
  | 'issuedCoupon'
  /** A text message to many customers. */
  | 'campaign'
  | 'textTemplate'
  /** A customer's visit to the shop. */
  | 'arrival'
  /** The queues that a shop offers, by the shop. */
  | 'queueTypes'
  /** For what a shop can be booked, by the shop, and its places, by type. */
  | 'reservationSettings'
  // The malls'.
  /** The whole, or what is put into it, by its id. */
  | 'cart'
  | 'demand'
  | 'quote'
  | 'rebateActivity'
  | 'afterSalesCase'
  | 'complaint'

declare const kind: unique symbol
export type RecordName = string & { readonly [kind]: RecordKind }

/**
 * A record's one name on all pages, for `useChange`. One that is yet to be saved has no id; when
 * several can be begun at a time, what it is for tells them apart, never what it holds: that changes
 * from one attempt to the next.
 */
export const recordName = (kind: RecordKind, id: string | number = 'new') =>
  `${kind}/${id}` as RecordName
