/*
 * Sends tracking events under names that begin with 需求单详情页_.
 */
import { scTrack } from '../../frame/scTrack'

export const track = (event: string, facts?: Record<string, unknown>) =>
  scTrack(`需求单详情页_${event}`, facts)
