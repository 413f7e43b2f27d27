/** Where the camera's notes begin in a JPEG. */
function notesIn(jpeg: DataView) {
  if (jpeg.getUint16(0) !== 0xffd8) return undefined
  for (let at = 2; jpeg.getUint8(at) === 0xff; at += 2 + jpeg.getUint16(at + 2)) {
    const isExif = jpeg.getUint16(at) === 0xffe1 && jpeg.getUint32(at + 4) === 0x45786966
    if (isExif) return at + 10
  }
  return undefined
}

/**
 * How the camera was held, as EXIF counts it: 1 is upright. The photo itself says 1 from then on, so
 * that no web view turns it a second time.
 */
export function takeOrientation(jpeg: DataView): number {
  try {
    const start = notesIn(jpeg)
    if (start === undefined) return 1
    const isLittle = jpeg.getUint16(start) === 0x4949
    const list = start + jpeg.getUint32(start + 4, isLittle)
    for (let entry = 0; entry < jpeg.getUint16(list, isLittle); entry++) {
      const at = list + 2 + entry * 12
      if (jpeg.getUint16(at, isLittle) !== 0x0112) continue
      const orientation = jpeg.getUint16(at + 8, isLittle)
      jpeg.setUint16(at + 8, 1, isLittle)
      return orientation
    }
  } catch {
    // Notes that lead beyond their own end say nothing.
  }
  return 1
}
