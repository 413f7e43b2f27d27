import { recordName } from '@shared/recordName'
import { getCustomerInfo } from '@saas/customers/customer/api'
import { useUserStore } from '@saas/frame/session/user/store'
import type { Id } from '@saas/frame/types'
import type { Yuan } from '@saas/frame/utils/money'
import { RECHARGE, type REFUND, type ValueCardRules, type ValueCardSettlement } from './api'
import { bonusFor, lowestOf } from './rules'

interface Customer {
  id: Id
  name?: string
  phoneNumber?: string
}

/** A recharge or a refund that is being filled in. Its amounts are positive in both. */
export interface ChangeDraft {
  customer?: Customer
  type: typeof RECHARGE | typeof REFUND
  /** Absent until they are typed: the shop's rules fill them in. */
  principal?: Yuan | ''
  present?: Yuan | ''
  /** The signed-in user, until somebody is chosen. */
  salesman?: { id: Id; name: string }
  remark: string
}

/** Two at a time for the same customer would give a bonus twice: see `useChange`. */
export const changeName = (customerId?: Id) => recordName('order', `value/${customerId}`)

/** For the customer that the address names, if it does. */
export async function beginChange({
  customerId,
}: {
  customerId?: Id
}): Promise<ChangeDraft | null> {
  const customer = customerId ? await getCustomerInfo(customerId) : undefined
  return customerId && !customer ? null : { customer, type: RECHARGE, remark: '' }
}

/** Who has advised the customer. */
export function adviserOf({ salesman }: ChangeDraft) {
  const { id = '', name = '无' } = useUserStore().profile
  return salesman ?? { id, name }
}

/** What stands in the fields. Of a refund the rules say nothing. */
export function amountsOf({ type, ...typed }: ChangeDraft, rules?: ValueCardRules) {
  const known = type === RECHARGE ? rules : undefined
  const principal = typed.principal ?? (known ? lowestOf(known) : '')
  return { principal, present: typed.present ?? (known ? bonusFor(principal, known) : '') }
}

export type Amounts = ReturnType<typeof amountsOf>

export function settlementOf(
  change: ChangeDraft,
  { principal, present }: Amounts,
): ValueCardSettlement {
  const { customer, type, remark } = change
  const adviser = adviserOf(change)
  const sign = type === RECHARGE ? 1 : -1
  return {
    customerId: customer!.id,
    customerName: customer!.name || '-',
    customerPhoneNumber: customer!.phoneNumber ?? '',
    type,
    changePrincipal: sign * Number(principal),
    changePresent: sign * Number(present),
    salesmanId: adviser.id,
    salesmanName: adviser.name,
    remark,
  }
}
