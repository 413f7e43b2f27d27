import { shallowReactive } from 'vue'
import { until } from '@vueuse/core'
import { confirmed } from '@shared/confirmed'
import { useIsShown } from '@shared/useIsShown'
import { uploadPictures } from './pickPictures'

/** Uploads pictures while the user goes on, and hands over their addresses. */
export function useUploads(take: (addresses: string[]) => void) {
  const isShown = useIsShown()
  const running = shallowReactive(new Set<Promise<boolean>>())

  async function upload(picked: string[]) {
    const uploading = uploadPictures(picked).then((addresses) => {
      if (addresses.length) take(addresses)
      return addresses.length >= picked.length
    })
    running.add(uploading)
    await uploading
    running.delete(uploading)
  }

  /**
   * What is sent meanwhile waits for its pictures, and doesn't go without them when they are lost. But
   * the host may never answer: then the user can do without.
   */
  async function areThere() {
    if (!running.size) return true
    const all = Promise.all(running).then((results) => results.every(Boolean))
    const question = { message: '图片上传中，请稍候...', confirmButtonText: '不等图片' }
    const goOn = confirmed(question, Promise.race([all, until(isShown).toBe(false)]))
    void goOn.then((isTired) => isTired && running.clear())
    return Promise.race([all, goOn])
  }

  return {
    upload,
    areThere,
    get busy() {
      return running.size > 0
    },
  }
}
