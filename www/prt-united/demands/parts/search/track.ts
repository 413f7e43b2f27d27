/*
 * Reports events of the part search under a common prefix.
 */
import { scTrack } from '../../../frame/scTrack'

export const track = (event: string, facts?: Record<string, unknown>) =>
  scTrack(`搜索配件页_${event}`, facts)
