import { decodePicture } from '../decodePicture'
import { readBytes } from '../readBytes'
import { takeOrientation } from './orientation'

export interface Size {
  width: number
  height: number
}

/** Maps a picture of size 1 by 1, as the camera held it, to the upright one; see `takeOrientation`. */
const turns: Record<number, [number, number, number, number, number, number]> = {
  2: [-1, 0, 0, 1, 1, 0],
  3: [-1, 0, 0, -1, 1, 1],
  4: [1, 0, 0, -1, 0, 1],
  5: [0, 1, 1, 0, 0, 0],
  6: [0, 1, -1, 0, 1, 0],
  7: [0, -1, -1, 0, 1, 1],
  8: [0, -1, 1, 0, 0, 1],
}

/** The largest size in which a picture fits into the space; it is never enlarged. */
export function fitInto(space: Size, { width, height }: Size): Size {
  const scale = Math.min(1, space.width / width, space.height / height)
  return { width: width * scale, height: height * scale }
}

/** A canvas with a place for every pixel of the screen. */
export function createCanvas({ width, height }: Size) {
  const canvas = document.createElement('canvas')
  canvas.width = Math.round(width * devicePixelRatio)
  canvas.height = Math.round(height * devicePixelRatio)
  Object.assign(canvas.style, { display: 'block', width: `${width}px`, height: `${height}px` })
  return canvas
}

/** The camera's notes are at most so long. */
const head = 128 * 1024

/**
 * A photo in the size in which it is shown. Old web views turn it upright on the screen, but not on a
 * canvas, or never; here it is turned for all of them.
 */
export async function drawPhoto(file: Blob, space: Size) {
  const start = await readBytes(file.slice(0, head))
  const orientation = takeOrientation(new DataView(start))
  const photo = await decodePicture(new Blob([start, file.slice(head)], { type: file.type }))
  const { naturalWidth: width, naturalHeight: height } = photo
  const size = fitInto(
    space,
    orientation > 4 ? { width: height, height: width } : { width, height },
  )

  const canvas = createCanvas(size)
  const context = canvas.getContext('2d')!
  context.imageSmoothingQuality = 'high'
  context.scale(canvas.width, canvas.height)
  context.transform(...(turns[orientation] ?? [1, 0, 0, 1, 0, 0]))
  context.drawImage(photo, 0, 0, 1, 1)
  return { canvas, ...size }
}
