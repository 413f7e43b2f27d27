/*
 * Tests the readers of typed text, the faults of single conditions and the checks on a whole
 * group, without a browser. Text becomes a number or null in the readers; faultOf then judges a
 * field beside its range, and missingIn the draft as a whole.
 */
import { expect, test } from '@rstest/core'
import { conditions, faultOf, readAmount, readCount, readMonth } from './conditions'
import { beginGroup, type GroupDraft, groupOf, missingIn } from './draft'

const reads = { readCount, readAmount, readMonth }

// Amounts are cut, not rounded: 12.3456 gives 12.34. Leading points are dropped, so .5 reads as 5.
// A month over 12 is capped, while one with a leading zero is refused.
test.each<[keyof typeof reads, string, number | null]>([
  ['readCount', '30', 30],
  ['readCount', '030', 30],
  ['readCount', '0', null],
  ['readCount', '', null],
  ['readAmount', '0', 0],
  ['readAmount', '12.3456', 12.34],
  ['readAmount', '.5', 5],
  ['readAmount', '9999999', 999999.99],
  ['readAmount', '-5', null],
  ['readAmount', '', null],
  ['readMonth', '7', 7],
  ['readMonth', '15', 12],
  ['readMonth', '05', null],
  ['readMonth', '0', null],
])('%s reads %j as %j', (name, text, number) => {
  expect(reads[name](text)).toBe(number)
})

/**
 * The fields left out are undefined, which faultOf treats like null.
 */
const group = (filled: Partial<GroupDraft>) => filled as GroupDraft

// An empty record means no fault. Days without a range mark both ends, and a range out of order
// does too. A least amount of 0 counts as filled in, so it asks for its days.
test.each<[string, Partial<GroupDraft>, Record<string, string>]>([
  ['消费次数', {}, {}],
  ['消费次数', { consumerTimeDay: 30, consumerLeastTime: 10 }, {}],
  ['消费次数', { consumerLeastTime: 10 }, { consumerTimeDay: '请输入' }],
  ['消费次数', { consumerTimeDay: 30 }, { consumerLeastTime: '请输入', consumerMaxTime: '请输入' }],
  ['消费金额', { consumerAmountDay: 30, consumerLeastAmount: 0 }, {}],
  ['消费金额', { consumerLeastAmount: 0 }, { consumerAmountDay: '请输入' }],
  [
    '消费金额',
    { consumerAmountDay: 30, consumerLeastAmount: 5, consumerMaxAmount: 3 },
    { consumerLeastAmount: '最小值须小于等于最大值', consumerMaxAmount: '最小值须小于等于最大值' },
  ],
  ['创建时间', { createDateEnd: 7 }, {}],
  ['无消费行为', { noConsumerDay: 7 }, {}],
  [
    '生日',
    { brithdayStart: 10, brithdayEnd: 3 },
    { brithdayStart: '起始日须小于截止日', brithdayEnd: '起始日须小于截止日' },
  ],
])('%s with %j has the faults %j', (title, filled, faults) => {
  const condition = conditions.find((one) => one.title === title)!
  const { days, range } = condition
  // A condition may lack days or a range; those undefined fields are skipped, and only real faults
  // enter the record.
  const found = [days, range?.min, range?.max].flatMap((field) => {
    const fault = field && faultOf(condition, field, group(filled))
    return fault ? [[field, fault]] : []
  })
  expect(Object.fromEntries(found)).toEqual(faults)
})

test('a group needs a condition, and services with their days', async () => {
  // Without an id beginGroup makes no request, so this needs no backend.
  const empty = await beginGroup({})
  const services = [{ code: 'FW1', name: '小保养' }]
  const missing = (filled: Partial<GroupDraft>) => missingIn({ ...empty, ...filled })
  // A name alone is no condition.
  expect(missing({ consumerGroupName: '老客户' })).toBe('请选择特征信息')
  expect(missing({ consumerServeDay: 30 })).toBe('请选择服务')
  expect(missing({ consumerServeList: services })).toBe('请选择服务天数')
  expect(missing({ consumerServeDay: 30, consumerServeList: services })).toBe('')
  expect(groupOf({ ...empty, consumerServeList: services }).consumerServeList).toEqual(['FW1'])
})
