import { showFailToast, showToast } from 'vant'
import { beforehand } from '@shared/useChange'
import { isSameItem } from './lines/addPicked'
import { isCardLine } from './lines/line'
import type { FormLine } from './lines/lineKinds'
import { closedNotice, isUnderWay } from './workshopOrder'

/** Where the kinds of orders have their lines. */
const lists = ['serviceOrderItemResps', 'goodsItemResps', 'goodsInfoList'] as const

type Order = { status?: string } & { [List in (typeof lists)[number]]?: FormLine[] | null }

/** New lines that an earlier attempt has stored take up their ids, and these are unknown no more. */
const withStoredIds = (lines: FormLine[], unknown: FormLine[]) =>
  lines.map((line) => {
    const isIt = (one: FormLine) => isSameItem(one, line) && isCardLine(one) === isCardLine(line)
    const place = line.id ? -1 : unknown.findIndex(isIt)
    return place < 0 ? line : { ...line, id: unknown.splice(place, 1)[0]!.id }
  })

interface OpenOrder {
  draft: Order
  /** As it was saved; a new one wasn't. */
  saved?: Order
  /** It has been sent from this form before: its new lines may be stored. */
  isTried?: boolean
}

/**
 * An order in its form, as it can be sent now; nothing when the user has been told why not. A saved one
 * is loaded again before:
 * - An attempt that got no answer may have stored its new lines. Without their ids they'd be added twice.
 * - Lines that the form doesn't know join it, and the user has a look before anything is sent.
 *
 * `inAnyState`: the backend has asked for the change.
 */
export async function orderToSend<Opened extends OpenOrder>(
  opened: Opened,
  load: () => Promise<Order | null | undefined>,
  { inAnyState = false } = {},
): Promise<Opened | undefined> {
  const { draft, saved, isTried }: OpenOrder = opened
  if (!saved) return opened
  const stored = await beforehand(load())
  if (!stored || !(inAnyState || isUnderWay(stored))) {
    return void showFailToast(closedNotice(stored))
  }

  const sent = { ...draft }
  const added: FormLine[] = []
  for (const list of lists) {
    const [lines, before] = [draft[list] ?? [], saved[list] ?? []]
    const known = new Set([...lines, ...before].map(({ id }) => String(id)))
    const unknown = (stored[list] ?? []).filter(({ id }) => !known.has(String(id)))
    if (!unknown.length) continue
    if (isTried) sent[list] = withStoredIds(lines, unknown)
    draft[list] = [...lines, ...unknown]
    saved[list] = [...before, ...unknown]
    added.push(...unknown)
  }
  if (added.length) {
    const names = added.map(({ name }) => name).join('、')
    return void showToast(`订单里新增了${names}，请核对后再提交`)
  }
  opened.isTried = true
  return { ...opened, draft: sent }
}
