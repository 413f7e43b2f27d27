import { showFailToast, showToast } from 'vant'
import { beforehand, isUnanswered } from '@shared/useChange'
import type { Actions } from '@saas/components/actions/action'
import { CARD_UNUSABLE } from '@saas/finance/cards/items/orderLines'
import type { Id } from '@saas/frame/types'
import {
  copiedLines,
  mergeOrder,
  type OpenOrder,
  type OrderLines,
  restoreCardLines,
} from './mergeOrder'
import { closedNotice } from './workshopOrder'

interface Source<Saved> {
  load: () => Promise<Saved | null | undefined>
  /** What the order's own page offers: it may be saved as long as that has "编辑". */
  actions: (order: Saved) => Actions
  /** The backend has asked for the change. */
  inAnyState?: boolean
}

const canEdit = ({ buttons, more = [] }: Actions) =>
  [...buttons, ...more].some(({ key }) => key === 'edit')

/**
 * Sends an order from its form. When a card can't pay any more, the lines that cards pay for are again
 * as they were saved; what else was typed stays.
 */
export async function sendOrder(opened: OpenOrder, send: () => Promise<Id>) {
  try {
    return await send()
  } catch (failure) {
    if ((failure as { message?: string }).message === CARD_UNUSABLE) restoreCardLines(opened)
    throw failure
  }
}

/**
 * Sends an order from its form, and gives its id; nothing when the user has been told why it wasn't
 * sent. A saved order is loaded again before, for others work on it too: what they have done joins the
 * form, and the user has a look before anything is sent.
 */
export async function saveOrder<Saved extends OrderLines & { status?: string }>(
  opened: OpenOrder & { saved?: Saved },
  { load, actions, inAnyState }: Source<Saved>,
  send: () => Promise<Id>,
): Promise<{ id: Id } | undefined> {
  if (!opened.saved) return { id: await sendOrder(opened, send) }
  const stored = await beforehand(load())
  if (!stored || !(inAnyState || canEdit(actions(stored)))) {
    return void showFailToast(`${closedNotice(stored)}，不能再编辑`)
  }
  const { draft, news } = mergeOrder(opened, stored)
  Object.assign(opened.draft, draft)
  Object.assign(opened, { saved: stored, sent: undefined })
  if (news.length) {
    const message = ['订单有变动，请核对后再提交', ...news].join('\n')
    return void showToast({ message, duration: 5000 })
  }
  opened.sent = copiedLines(opened.draft)
  try {
    return { id: await sendOrder(opened, send) }
  } catch (failure) {
    if (!isUnanswered(failure)) opened.sent = undefined
    throw failure
  }
}

/**
 * Lets the form know at once what an attempt without an answer has stored: the picker of card items
 * counts with it. What others have done waits for the next attempt.
 */
export async function learnStored(opened: OpenOrder | undefined, load: Source<OrderLines>['load']) {
  if (!opened?.sent) return
  const stored = await load().catch(() => undefined)
  if (!stored) return
  const { draft, sent, news } = mergeOrder(opened, stored)
  if (news.length) return
  Object.assign(opened.draft, draft)
  Object.assign(opened, { saved: stored, sent })
}
