import type { ExplodedPicGroup, ExplodedPicPart } from '../../newDemand'

/** Where a picture stands in its viewer, in px, and how large it is shown. */
export interface Placement {
  left: number
  top: number
  /** Of the shown size to the picture's own. */
  ratio: number
}

const px = (length: number) => `${Number(length.toFixed(2))}px`

/** The numbers to be drawn over a picture, each at its place. */
export const labelsOn = (groups: ExplodedPicGroup[], { left, top, ratio }: Placement) =>
  groups.flatMap(({ detailList }) =>
    detailList.flatMap(({ orderNo, picHotspots = [] }) =>
      picHotspots.map(({ minX, minY, maxX, maxY }) => {
        const style = {
          left: px(minX * ratio + left - 3),
          top: px(minY * ratio + top),
          width: px(Math.abs(maxX - minX) * ratio + 5),
          height: px(Math.abs(maxY - minY) * ratio),
          fontSize: px(Math.max(14 * ratio, 11)),
        }
        return { orderNo, style }
      }),
    ),
  )

/** The position under a tap, which is told in px from the shown picture's corner. */
export const positionAt = (groups: ExplodedPicGroup[], x: number, y: number, ratio: number) =>
  groups
    .flatMap(({ detailList }) => detailList)
    .filter(({ picHotspots = [] }) =>
      picHotspots.some(
        ({ minX, minY, maxX, maxY }) =>
          x >= minX * ratio - 8 &&
          x <= maxX * ratio + 8 &&
          y >= minY * ratio - 8 &&
          y <= maxY * ratio + 8,
      ),
    )
    .at(-1)?.orderNo

/** The parts of a position. Where their OE numbers differ, the user may leave the choice open. */
export function partsAt(groups: ExplodedPicGroup[], position?: string | number): ExplodedPicPart[] {
  const parts = groups.find(({ orderNo }) => String(orderNo) === String(position))?.detailList ?? []
  const [first] = parts
  if (!first || new Set(parts.map(({ oe }) => oe || '')).size < 2) return parts
  const name = `图${first.orderNo}`
  return [...parts, { ...first, partCount: 1, oe: '', partName: name, stdName: name }]
}

export function displayName({ partName, stdName, oe, orderNo }: ExplodedPicPart) {
  if (!oe) return stdName
  return partName || `${oe}&${orderNo}`
}
