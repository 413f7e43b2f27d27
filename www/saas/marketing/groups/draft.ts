/*
 * Turns a stored or blank group into a draft for editing and back into the shape that is saved.
 * Services carry code and name in between, and only their codes go back.
 */
import type { Id } from '@saas/frame/types'
import { type CustomerGroupRule, getCustomerGroup, type SavedGroup } from './api'
import { type ConditionField, conditionFields } from './conditions'

/** A group while it is written: its services have names. */
export type GroupDraft = Omit<CustomerGroupRule, 'consumerServeList'> & {
  consumerServeList: { code: string; name: string }[]
}

/**
 * Each condition starts as null, so the draft has all the keys that missingIn looks through.
 */
const emptyGroup = (): SavedGroup => ({
  ...(Object.fromEntries(conditionFields.map((field) => [field, null])) as Record<
    ConditionField,
    null
  >),
  consumerGroupName: '',
  consumerServeList: [],
})

export async function beginGroup({ id }: { id?: Id }): Promise<GroupDraft> {
  const saved = id ? await getCustomerGroup(id) : emptyGroup()
  // A service that has lost its name shows its code instead.
  return {
    ...saved,
    consumerServeList: saved.consumerServeList.map(({ goodsCode, goodsName }) => ({
      code: goodsCode,
      name: goodsName || goodsCode,
    })),
  }
}

export const groupOf = (draft: GroupDraft): CustomerGroupRule => ({
  ...draft,
  consumerServeList: draft.consumerServeList.map(({ code }) => code),
})

/** What no single field tells. */
export function missingIn(draft: GroupDraft) {
  const hasServices = draft.consumerServeList.length > 0
  if (draft.consumerServeDay && !hasServices) return '请选择服务'
  if (hasServices && !draft.consumerServeDay) return '请选择服务天数'
  // A 0 doesn't count here, so a least amount of 0 passes only through its consumerAmountDay.
  return conditionFields.some((field) => draft[field]) ? '' : '请选择特征信息'
}
