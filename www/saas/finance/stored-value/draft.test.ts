import { beforeEach, expect, test } from '@rstest/core'
import { createPinia, setActivePinia } from 'pinia'
import { useUserStore } from '@saas/frame/session/user/store'
import { NO_LIMIT, RECHARGE, REFUND, type ValueCardRules } from './api'
import { amountsOf, type ChangeDraft, settlementOf } from './draft'

const rules: ValueCardRules = {
  conditionLimit: 100,
  ruleList: [
    { amount: 500, presentAmount: 50 },
    { amount: 1000, presentAmount: 150 },
    { amount: 50, presentAmount: 2 },
  ],
}
const none: ValueCardRules = { conditionLimit: NO_LIMIT, ruleList: [] }

test.each([
  ['the lowest recharge stands there first', {}, rules, [100, 2]],
  ['without one nothing does', {}, none, ['', '']],
  ['rules that are yet to come say nothing', {}, undefined, ['', '']],
  ['the highest rule that is reached counts', { principal: 1000 }, rules, [1000, 150]],
  ['below the lowest recharge too', { principal: 49.99 }, rules, [49.99, 0]],
  ['no principal gives no bonus', { principal: '' }, rules, ['', '']],
  ['a typed bonus stays', { principal: 600, present: 80 }, rules, [600, 80]],
  ['rules are for recharges', { type: REFUND }, rules, ['', '']],
] as const)('%s', (_, typed, known, [principal, present]) => {
  const draft: ChangeDraft = { type: RECHARGE, remark: '', ...typed }
  expect(amountsOf(draft, known)).toEqual({ principal, present })
})

beforeEach(() => {
  setActivePinia(createPinia())
  Object.assign(useUserStore().profile, { id: 8, name: '王师傅' })
})

test.each([
  [{ type: RECHARGE }, { changePrincipal: 10, changePresent: 5 }],
  [{ type: REFUND }, { changePrincipal: -10, changePresent: -5 }],
  [{ salesman: { id: '', name: '无' } }, { salesmanId: '', salesmanName: '无' }],
  [{}, { salesmanId: 8, salesmanName: '王师傅', customerName: '-', customerPhoneNumber: '' }],
] as const)('%j is sent as %j', (more, sent) => {
  const draft: ChangeDraft = { customer: { id: 501 }, type: RECHARGE, remark: '', ...more }
  expect(settlementOf(draft, { principal: 10, present: 5 })).toMatchObject(sent)
})
