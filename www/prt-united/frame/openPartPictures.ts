import { type ExplodedPicInfo, useImagePreviewStore } from '@mall/dialogs/imagePreview'
import { locate } from '@mall/locate'

/**
 * Shows where a part is on the pictures of the parts catalogue, with its facts. Photos open with
 * `previewPictures`.
 */
export function openPartPictures(
  [first, ...others]: ExplodedPicInfo[],
  part: Pick<ExplodedPicInfo, 'name' | 'oe' | 'count'>,
) {
  if (!first) return
  useImagePreviewStore().updateImgData({ imgs: [{ ...first, ...part }, ...others] })
  locate({ path: '/ImagePreview' })
}
