import { customerPages } from './customers/routes'
import { financePages } from './finance/routes'
import { framePages } from './frame/routes'
import { goodsPages } from './goods/routes'
import { homePages } from './home/routes'
import { marketingPages } from './marketing/routes'
import { orderPages } from './orders/routes'
import { receptionPages } from './partner-reception/routes'
import { settlementPages } from './partner-settlement/routes'
import { stockPages } from './stock/routes'

/** Names and paths are a contract: the backend's menu and the hosts open pages by them. */
export const allPages = {
  ...homePages,
  ...framePages,
  ...orderPages,
  ...goodsPages,
  ...customerPages,
  ...stockPages,
  ...financePages,
  ...marketingPages,
  ...receptionPages,
  ...settlementPages,
}

export type RouteName = keyof typeof allPages
