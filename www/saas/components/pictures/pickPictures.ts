import { showFailToast } from 'vant'
import { chooseImage } from '@saas/frame/host/nativeBridge'
import { request } from '@saas/frame/request/requestFactory'

export interface PictureLimits {
  /** Of all pictures in the field; without it there may be any number. */
  maxCount?: number
  /** Of each picture, in megabytes. */
  maxSize?: number
}

/**
 * Lets the host pick pictures, for `uploadPictures`. Neither of the two fails: the user has been told
 * why there are none. `held` is how many pictures the field has already.
 */
export async function pickPictures({ maxCount, maxSize = 5 }: PictureLimits, held = 0) {
  const room = maxCount === undefined ? Infinity : maxCount - held
  try {
    const picked = await chooseImage(maxCount === undefined ? undefined : { maxCount: room })
    if (!picked?.length) return []
    if (picked.length > room) return refuse('图片上传数量超过限制')
    if (picked.some(({ sizeLength }) => sizeLength > maxSize * 1024 * 1024)) {
      return refuse(`图片大小超过限制${maxSize}M`)
    }
    return picked.map(({ url }) => url)
  } catch {
    // The request layer has told the user.
    return []
  }
}

/** Gives the addresses that the picked pictures get. */
export async function uploadPictures(urls: string[]) {
  if (!urls.length) return []
  try {
    const options = { method: 'app', data: { urls } } as const
    // Quietly: the request layer's own toast would take the place of this one.
    const addresses = await request<string[] | null>('uploadImg', options, false)
    if (addresses?.length) return addresses
  } catch {
    // The same as an answer without addresses.
  }
  return refuse('上传图片失败')
}

function refuse(reason: string): string[] {
  showFailToast(reason)
  return []
}
