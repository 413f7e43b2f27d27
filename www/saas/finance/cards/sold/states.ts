import type { Actions } from '@saas/components/actions/action'
import type { MemberCard } from '../api'

/** What can be done with a sold card. */
export function soldCardActions({
  paymentStatus,
  cardStatusCode: state,
}: MemberCard): Actions<'collect' | 'writeOff'> {
  if (state === 'EXPIRED') return { buttons: [] }
  if (paymentStatus === 'PAYMENT_NOT') return { buttons: [{ key: 'collect', text: '收银' }] }
  return { buttons: state === 'FINISHED' ? [] : [{ key: 'writeOff', text: '快速核销' }] }
}
