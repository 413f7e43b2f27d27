import { prtSdk } from '@mall/host/partoraSdks'
import { isInApp, isPrtHost } from '@mall/host/ua'
import type { HostPicker, PictureRoads } from '@mall/pictures/pictureRoads'
import { apis } from './apis'
import { http, silent } from './http'
import { mediaDataV2 } from './nativeApi'

/** A picture with each call, however many there is room for. */
const pickInShopApp: HostPicker = async () => {
  const { success, data } = await mediaDataV2({ imgPickerNum: 1 })
  return success ? data?.url : undefined
}

const pickInPartoraApp: HostPicker = (room) => prtSdk().chooseImage(room)

export const pictures: PictureRoads = {
  hostPicker() {
    if (isInApp()) return pickInShopApp
    // Where the app gives the page no SDK, as in its offline container, the page uploads by itself.
    return isPrtHost() && window.prtSdk ? pickInPartoraApp : undefined
  },
  upload(file) {
    const form = new FormData()
    form.append('file', file)
    return http.ask<string>(apis.uploadPubFile, form, silent)
  },
}
