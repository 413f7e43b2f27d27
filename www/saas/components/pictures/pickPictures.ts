import { showFailToast } from 'vant'
import { chooseImage } from '@saas/frame/host/nativeBridge'
import { request } from '@saas/frame/request/requestFactory'

export interface PictureLimits {
  /** Of all pictures in the field; without it there may be any number. */
  maxCount?: number
  /** Of each picture, in megabytes. */
  maxSize?: number
}

type UploadAnswer = string | (string | null)[] | null

/**
 * Lets the host pick pictures, for `uploadPictures`. Neither of the two fails: the user has been told
 * why there are none. `held` is how many pictures the field has already.
 */
export async function pickPictures({ maxCount, maxSize = 5 }: PictureLimits, held = 0) {
  const room = maxCount === undefined ? Infinity : maxCount - held
  try {
    const answer = await chooseImage(maxCount === undefined ? undefined : { maxCount: room })
    const picked = [answer ?? []].flat().filter((picture) => picture?.url)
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

/** Gives the addresses that the picked pictures get: fewer, when some are lost. */
export async function uploadPictures(urls: string[]) {
  if (!urls.length) return []
  const options = { method: 'app', data: { urls } } as const
  // Quietly: the request layer's own toast would take the place of this one. Hosts leave a gap for a
  // picture that is lost, or leave it out; of one they may give the bare address.
  const answer = await request<UploadAnswer>('uploadImg', options, false).catch(() => null)
  const addresses = [answer].flat().flatMap((address) => address || [])
  const lost = urls.length - addresses.length
  if (lost > 0) showFailToast(addresses.length ? `${lost}张图片上传失败` : '上传图片失败')
  return addresses
}

function refuse(reason: string): string[] {
  showFailToast(reason)
  return []
}
