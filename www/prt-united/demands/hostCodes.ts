import type { UserEnv } from '@mall/host/ua'
import { useMallStore } from '@mall/store'

interface HostCodes {
  /** Of searches, specs, relations, exploded pictures and VIN checks, there as `channel`. */
  searchSource: string
  /** Of part searches and matches. */
  searchSourceEnum?: string
  /** Of the question whether a brand wants pictures. */
  epcSourceEnum: string
  /** Of demands, as `channelType` and `enquiryChannel` of what follows them too. */
  enquiryChannelType?: string
  /** Of the shop's staff, as `channel`. */
  staffChannel?: string
  /** Of tyre sizes. */
  demandDataSrc: number | ''
}

const codes: Record<UserEnv, HostCodes> = {
  olvane: {
    searchSource: 'OLVANE_YUN',
    searchSourceEnum: 'OLVANE_YUN',
    epcSourceEnum: 'OLVANE_YUN',
    enquiryChannelType: 'OLVANE_YUN',
    staffChannel: 'SHOPSAAS',
    demandDataSrc: 9,
  },
  dravik: {
    searchSource: 'ZELVO_DRAVIK',
    searchSourceEnum: 'ZELVO_DRAVIK',
    epcSourceEnum: 'ZELVO_DRAVIK',
    enquiryChannelType: 'DRA_VIK',
    staffChannel: 'DRAVIK',
    demandDataSrc: 6,
  },
  prt: { searchSource: 'PARTORA', epcSourceEnum: '', demandDataSrc: '' },
}

/** How requests about demands name the app that the mall runs in. What is absent isn't sent. */
export const hostCodes = () => codes[useMallStore().userEnv]
