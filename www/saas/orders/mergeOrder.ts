import { techniciansIn } from './dispatch/technicians'
import { isSameItem } from './lines/addPicked'
import { cardIdOf, copied, isCardLine, type OrderGoodsLine } from './lines/line'
import type { FormLine } from './lines/lineKinds'

/** Where the kinds of orders have their lines, and what the shop does with these beside the form. */
const lists = [
  ['serviceOrderItemResps', '派工'],
  ['goodsItemResps', '领料'],
  ['goodsInfoList', '领料'],
] as const

export type OrderLines = { [List in (typeof lists)[number][0]]?: FormLine[] | null }

/** An order in its form. */
export interface OpenOrder {
  draft: OrderLines
  /** As it was saved; a new one wasn't. */
  saved?: OrderLines
  /** The lines of the last attempt, unless it was refused: its new ones may be stored. */
  sent?: OrderLines
}

/** They stay as they are while the form is written into. */
export const copiedLines = (order: OrderLines): OrderLines =>
  Object.fromEntries(lists.map(([list]) => [list, order[list] && copied<FormLine>(order[list])]))

const find = (lines: FormLine[], { id }: FormLine) =>
  lines.find((line) => String(line.id) === String(id))

/** The first new line that can have become the stored one takes its id, and where its goods come from. */
function recognise(lines: FormLine[], stored: FormLine) {
  const place = lines.findIndex(
    (line) => !line.id && isSameItem(stored, line) && cardIdOf(stored) === cardIdOf(line),
  )
  const { id, cargoSource } = stored as OrderGoodsLine
  if (place >= 0) lines[place] = { ...lines[place]!, id, cargoSource }
  return place >= 0
}

/** How far the shop has come with a line. */
function progressOf(line: FormLine) {
  const { requisitionedQuantity } = line as OrderGoodsLine
  return { requisitionedQuantity, ...techniciansIn(line) }
}

function isAsFar(...lines: [FormLine, FormLine]) {
  const [one, other] = lines.map(progressOf).map((progress) => {
    const { requisitionedQuantity, assignees, assigneeId } = progress
    // A new line of a wash order names only the one in charge.
    const inCharge = assigneeId ? [{ assigneeId, orderNumber: 1 }] : []
    // They come in any order.
    const technicians = (assignees?.length ? assignees : inCharge)
      .map((by) => `${by.assigneeId}/${by.orderNumber}`)
      .sort()
    return [requisitionedQuantity || 0, ...technicians].join()
  })
  return one === other
}

function withProgress(line: FormLine, stored: FormLine): FormLine {
  const progress = progressOf(stored)
  const quantity = Math.max(line.quantity, progress.requisitionedQuantity ?? 0)
  return { ...line, ...progress, quantity }
}

/** `draft` and `sent` are brought up to date; the result is what others have done. */
function mergeLines(
  { draft, saved, sent }: Record<keyof OpenOrder, FormLine[]>,
  stored: FormLine[],
) {
  const [added, advanced]: [FormLine[], FormLine[]] = [[], []]
  for (const now of stored) {
    if (!find(saved, now) && recognise(sent, now)) recognise(draft, now)
    const known = [saved, sent, draft].flatMap((lines) => find(lines, now) ?? [])
    if (known.some((line) => isAsFar(line, now))) continue
    const news = known.length ? advanced : added
    news.push(now)
    const inForm = find(draft, now)
    if (inForm) draft[draft.indexOf(inForm)] = withProgress(inForm, now)
    // Also when the user has taken it off.
    else draft.push({ ...now })
  }
  const removed = draft.filter((line) => line.id && !find(stored, line))
  for (const line of removed) draft.splice(draft.indexOf(line), 1)
  return { added, removed, advanced }
}

/**
 * The lines of an order's form, brought up to date with the order as it is `stored` now: what others
 * have done joins what the user has typed. `news` tells of it.
 */
export function mergeOrder(opened: OpenOrder, stored: OrderLines) {
  const merged = { draft: {} as OrderLines, sent: {} as OrderLines, news: [] as string[] }
  for (const [list, work] of lists) {
    if (!opened.draft[list]) continue
    const draft = (merged.draft[list] = [...opened.draft[list]])
    const sent = (merged.sent[list] = [...(opened.sent?.[list] ?? [])])
    const versions = { draft, sent, saved: opened.saved?.[list] ?? [] }
    const { added, removed, advanced } = mergeLines(versions, stored[list] ?? [])
    for (const [what, lines] of Object.entries({ 新增: added, 删除: removed, [work]: advanced })) {
      if (lines.length) merged.news.push(`${what}：${lines.map(({ name }) => name).join('、')}`)
    }
  }
  return merged
}

/** What cards pay for is as it was saved. */
export function restoreCardLines({ draft, saved }: OpenOrder) {
  for (const [list] of lists) {
    const lines = draft[list]
    if (!lines) continue
    const paid = (saved?.[list] ?? []).filter(isCardLine)
    draft[list] = [
      ...lines.filter((line) => !isCardLine(line)),
      ...paid.map((line) => find(lines, line) ?? { ...line }),
    ]
  }
}
