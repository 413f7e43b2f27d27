/*
 * Sends tracking events through `scTrack`, each name behind one common prefix.
 */
import { scTrack } from '../../../frame/scTrack'

export const track = (event: string, facts?: Record<string, unknown>) =>
  scTrack(`已选配件弹窗_${event}`, facts)
