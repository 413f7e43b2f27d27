import type { OrderGoodsLine, OrderServiceLine } from './line'

/**
 * Card items in whose place the shop has put something else come first, each with the item that it
 * stands for. `find` looks these up; the lines stay as they are when it knows nothing.
 */
export async function withReplacedItems<Line extends OrderServiceLine | OrderGoodsLine, Item>(
  lines: Line[],
  find: (replaced: Line[]) => Promise<Item[] | null | undefined>,
  isItemOf: (line: Line, item: Item) => boolean,
): Promise<Line[]> {
  const replaced = lines.filter((line) => line.inputSource === 'CARD' && line.isReplaced)
  if (!replaced.length) return lines
  const items = await find(replaced)
  if (!items) return lines
  const withItem = replaced.map((line) => {
    const item = items.find((one) => isItemOf(line, one))
    // The item's own id would pass for the line's.
    return item ? { ...line, replaceItemInfo: { ...item, id: undefined } } : line
  })
  return [...withItem, ...lines.filter((line) => !replaced.includes(line))]
}
