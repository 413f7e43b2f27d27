/*
 * Sends tracking events of the demand list under one prefix.
 */
import { scTrack } from '../../frame/scTrack'

export const track = (event: string) => scTrack(`需求单列表页_${event}`)
