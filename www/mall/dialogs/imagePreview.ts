import { defineStore } from 'pinia'

/** A picture of the parts catalogue in which a part is shown. */
export interface ExplodedPicInfo {
  picUrl: string
  picNo?: string
  /** The part's number in this picture. */
  orderNo?: string | number
  /** Where the part is, in the picture's own pixels. */
  picHotspots?: { minX: number; minY: number; maxX: number; maxY: number }[]
  /** Of the part; read from the first picture. */
  name?: string
  oe?: string
  count?: string | number
}

interface Pictures {
  /** Addresses, or pictures of the parts catalogue in which the part's places get framed. */
  imgs: string[] | ExplodedPicInfo[]
  /** The picture to show first, and then the one last seen. */
  imgIndex: number
}

export const isExploded = (imgs: Pictures['imgs']): imgs is ExplodedPicInfo[] =>
  typeof imgs[0] === 'object'

/** What the page `/ImagePreview` shows: hand the pictures over, then open the page. */
export const useImagePreviewStore = defineStore('imagePreview', {
  state: (): Pictures => ({ imgs: [], imgIndex: 0 }),
  actions: {
    updateImgData({ imgs, index = 0 }: { imgs: Pictures['imgs']; index?: number }) {
      this.imgs = imgs
      this.imgIndex = index
    },
  },
})

/** The picture with red frames around the part; as it is when that cannot be done. */
export async function framed({ picUrl, picHotspots = [] }: ExplodedPicInfo): Promise<string> {
  const canvas = document.createElement('canvas')
  const surface = picHotspots.length ? canvas.getContext('2d') : null
  if (!surface) return picUrl
  try {
    const image = await load(picUrl)
    canvas.width = image.naturalWidth
    canvas.height = image.naturalHeight
    surface.drawImage(image, 0, 0)
    surface.strokeStyle = '#FF0000'
    // Big drawings are shown small; a frame of one pixel would vanish.
    surface.lineWidth = Math.max(1, image.naturalWidth / 250)
    for (const { minX, minY, maxX, maxY } of picHotspots) {
      surface.strokeRect(minX, minY, maxX - minX, maxY - minY)
    }
    return canvas.toDataURL('image/png')
  } catch {
    return picUrl
  }
}

/** The rest of the pictures does not wait for a slow one for ever. */
const load = (url: string) =>
  new Promise<HTMLImageElement>((resolve, reject) => {
    const image = new Image()
    image.crossOrigin = 'anonymous'
    image.onload = () => resolve(image)
    image.onerror = reject
    image.src = url
    setTimeout(reject, 10_000)
  })
