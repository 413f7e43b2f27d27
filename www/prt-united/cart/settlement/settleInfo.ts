import { recordIn } from '@mall/router/query'
import { session } from '@shared/storage'

export type CartLineId = number | string

/** Demands' quotes are ordered otherwise than goods for a car. */
export type OrderSource = 'COMMON_SOURCE' | 'ENQUIRY_SOURCE'

/** Who receives the goods. */
export interface Receiver {
  /** The account's id. */
  uid?: string
  name?: string
  phone?: string
}

/** What the cart hands over to be ordered. */
export interface SettleInfo {
  orderSource: OrderSource
  /** The chosen cart lines, in the order in which they were chosen. */
  chooseIds: CartLineId[]
  /** The user name of the cart's owner. */
  dm?: string
  /** One for each chosen line. */
  goods: { id: CartLineId; count: number; userSku: string }[]
  /** Where no shop app tells who receives the goods. */
  techinfo?: Receiver
}

const key = 'settleInfo'

/** Call it just before a settlement page opens. The page has it after a reload too. */
export const setSettleInfo = (info: SettleInfo) => session.setItem(key, JSON.stringify(info))

export function getSettleInfo(): SettleInfo | undefined {
  const info = recordIn<SettleInfo>(session.getItem(key))
  return info && { ...info, chooseIds: info.chooseIds || [], goods: info.goods || [] }
}
