import { useImagePreviewStore } from '../dialogs/imagePreview'
import { locate } from '../locate'

/** Shows pictures on the whole screen, beginning with one of them. */
export function previewPictures(imgs: string[], index = 0) {
  useImagePreviewStore().updateImgData({ imgs, index })
  locate({ path: '/ImagePreview' })
}
