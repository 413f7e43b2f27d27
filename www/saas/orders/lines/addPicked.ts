import type { Ref } from 'vue'
import { chosenWay } from '@shared/chosenWay'
import { delay } from '@saas/frame/utils/commonUtils'
import type { OrderServiceLine } from './line'

/** A line as far as it tells which service or goods it is. */
type Item = Pick<OrderServiceLine, 'serviceCode' | 'goodsCode' | 'goodsId'>

/** Services go by their code, which saved ones hold in another field; goods by their id. */
export const isSameItem = (line: Item, picked: Item) =>
  picked.serviceCode
    ? (line.serviceCode || line.goodsCode) === picked.serviceCode
    : String(line.goodsId) === String(picked.goodsId)

/** A page that is left takes its questions with it: the picker's has to be gone before. */
const pickerLeaves = 500

/**
 * All that was picked, or, if the user wants no line twice, only what isn't on the order yet. Nothing
 * when they would rather not add any of it.
 */
export async function withoutDoubles<Line>(
  picked: Line[],
  isThere: (line: Line) => boolean,
  question: string,
  wait = pickerLeaves,
): Promise<Line[] | undefined> {
  if (!picked.some(isThere)) return picked
  if (wait) await delay(wait)
  const way = await chosenWay({
    title: question,
    confirmButtonText: '确认',
    cancelButtonText: '去重添加',
  })
  if (!way) return undefined
  return way === 'confirm' ? picked : picked.filter((line) => !isThere(line))
}

/**
 * What a picker hands back joins the lines of an order form:
 *
 *     useBusAnswer(SALE_GOODS_SELECTED, (picked) =>
 *       addPicked(lines, picked, '存在重复商品，是否重复添加该商品'),
 *     )
 *
 * What was tapped on the form itself doesn't `wait` for a picker to leave.
 */
export async function addPicked<Line extends Item>(
  lines: Ref<Line[]>,
  picked: Line[],
  question: string,
  wait?: number,
) {
  const isThere = (one: Line) => lines.value.some((line) => isSameItem(line, one))
  const added = await withoutDoubles(picked, isThere, question, wait)
  if (added) lines.value = [...lines.value, ...added]
}
