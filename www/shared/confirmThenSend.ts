import { confirmed } from './confirmed'
import { toastThen } from './toastThen'

/**
 * The usual course of a change that the user is asked about first, for `useChange` and `useActions`,
 * which lock it:
 *
 *     cancel: ({ id }) =>
 *       confirmThenSend({
 *         question: '确认取消预约？',
 *         send: () => cancelReservation(id),
 *         toast: '取消成功',
 *         goOn: goBack,
 *       })
 */
export async function confirmThenSend<Answer>({
  ask = confirmed,
  question,
  message,
  send,
  accepted = () => true,
  toast,
  goOn,
}: {
  /** After a load: what `useConfirmed` gives. */
  ask?: typeof confirmed
  question: string
  /** Below the question. */
  message?: string
  send: () => Promise<Answer>
  /** Some backends refuse in a good answer: then nothing follows. */
  accepted?: (answer: Answer) => boolean
  toast: string | ((answer: Answer) => string)
  goOn?: () => unknown
}): Promise<(() => unknown) | undefined> {
  if (!(await ask({ title: question, message }))) return undefined
  const answer = await send()
  if (!accepted(answer)) return undefined
  return toastThen(typeof toast === 'string' ? toast : toast(answer), goOn)
}
