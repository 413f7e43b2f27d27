import type { Handlers } from '../http'
import { activities } from './activities'
import { draws } from './draws'
import { seckills } from './seckills'
import { texts } from './texts'

/** The shop's own promotion, a file for each kind. */
export const marketing: Record<string, Handlers> = { activities, seckills, draws, texts }
