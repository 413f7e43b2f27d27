import { maxBytes } from '../upload/h5Upload'

const type = 'image/jpeg'

/** As good as the platform's storage takes it. */
async function toJpeg(picture: HTMLCanvasElement, quality = 1): Promise<File> {
  const content = await new Promise<Blob | null>((resolve) =>
    picture.toBlob(resolve, type, quality),
  )
  if (!content) throw new Error('the photo is too large for a canvas')
  if (content.size > maxBytes && quality > 0.2) return toJpeg(picture, quality - 0.1)
  return new File([content], 'image.jpg', { type })
}

/** The picture that the user sees: the photo, and its mark where they have put it. */
export function stampPhoto(
  photo: HTMLCanvasElement,
  mark: HTMLCanvasElement | undefined,
  place: { left: number; top: number; scale: number },
) {
  const picture = document.createElement('canvas')
  picture.width = photo.width
  picture.height = photo.height
  const context = picture.getContext('2d')!
  context.drawImage(photo, 0, 0)
  context.translate(place.left * devicePixelRatio, place.top * devicePixelRatio)
  context.scale(place.scale, place.scale)
  if (mark) context.drawImage(mark, 0, 0)
  return toJpeg(picture)
}
