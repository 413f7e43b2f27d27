import { isDraVikHost, type UserEnv } from '@mall/host/ua'
import { useMallStore } from '@mall/store'

interface HostCart {
  /** Which cart is meant: these go with every request about it. */
  id: { platformType: string; cartType: string }
  /** The user can hide purchase prices from a customer who looks on. */
  canHidePrices: boolean
  /** All lines can be chosen at once, to be deleted. */
  canChooseAll: boolean
  /** Of the mall's own goods only the small warehouse's stock is told. */
  showsSmallWarehouseOnly: boolean
}

const usual = { canHidePrices: true, canChooseAll: true, showsSmallWarehouseOnly: false }

const carts: Record<UserEnv, HostCart> = {
  olvane: {
    id: { platformType: 'olvane_h5', cartType: 'assist_adaptation_olvane_car' },
    ...usual,
  },
  dravik: {
    id: { platformType: 'dravik_h5', cartType: 'assist_adaptation_dravik_car' },
    ...usual,
  },
  prt: { id: { platformType: 'prt_h5', cartType: 'general_car' }, ...usual },
}

/** Each family of apps has a cart of its own. */
export const hostCart = () => carts[useMallStore().userEnv]

/** The cart that orders are placed from: whoever isn't in DraVik orders as in Olvane. */
export const orderedCart = () => carts[isDraVikHost() ? 'dravik' : 'olvane'].id
