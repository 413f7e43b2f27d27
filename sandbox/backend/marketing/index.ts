import type { Handlers } from '../http'
import { activities } from './activities'
import { campaigns } from './campaigns'
import { coupons } from './coupons'
import { draws } from './draws'
import { groups } from './groups'
import { seckills } from './seckills'
import { texts } from './texts'

/** The shop's own promotion, a file for each kind. */
export const marketing: Record<string, Handlers> = {
  activities,
  campaigns,
  coupons,
  seckills,
  draws,
  groups,
  texts,
}
