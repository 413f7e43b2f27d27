/*
 * Holds what the form of a campaign knows beside its content, and turns both into the request. The
 * form offers hours from `earliestHour` on; as time passes while it is open, `isTooSoon` has to be
 * asked again before `campaignOf` builds what is sent.
 */
import dayjs from 'dayjs'
import type { CustomerListItem } from '@saas/customers/customer/api'
import type { CustomerGroupChoice } from '../groups/api'
import type { MarketingCustomerRequest, MarketingMethod } from './api'
import type { Content } from './contentKinds'

/** Groups or single customers, never both. */
type Recipients =
  | (CustomerGroupChoice & { kind: 'group' })
  | { kind: 'person'; count: number; list: CustomerListItem[] }

/** To whom a message goes, and when. */
export interface SendSettings {
  recipients: Recipients
  /** "YYYY-MM-DD HH:mm:ss", a whole hour. */
  sendTime: string
}

/**
 * A group without a name is dropped, while a person without name and number stays as "-".
 */
export const namesOf = ({ kind, list }: Recipients) =>
  (kind === 'group'
    ? list.map(({ groupName }) => groupName)
    : list.map(({ name, phoneNumber }) => name || phoneNumber || '-')
  )
    .filter(Boolean)
    .join()

/**
 * Both functions below count with it: were they to differ, an hour just offered could be refused.
 */
const leadHours = 2

/** The first whole hour for which there is time enough. */
export function earliestHour() {
  const earliest = dayjs().add(leadHours, 'hour')
  // At 10:00:00 sharp this is 12:00, which stays. At 10:00:30 it is 12:00 against 12:00:30, so
  // 13:00 is taken.
  const hour = earliest.startOf('hour')
  return (hour.isBefore(earliest) ? hour.add(1, 'hour') : hour).toDate()
}

/**
 * Exactly two hours ahead is still in time.
 */
export const isTooSoon = (sendTime: string) =>
  dayjs(sendTime).isBefore(dayjs().add(leadHours, 'hour'))

export function campaignOf(
  { recipients, sendTime }: SendSettings,
  marketingMethod: MarketingMethod,
  { id: couponOrActiveId }: Content,
): MarketingCustomerRequest {
  // An empty list gives an empty string: nothing here checks that there are recipients.
  const ids = recipients.list.map(({ id }) => id).join()
  return {
    couponOrActiveId,
    marketingMethod,
    messageFlag: true,
    sendTime,
    ...(recipients.kind === 'group' ? { customerGroupIds: ids } : { customerIds: ids }),
  }
}
