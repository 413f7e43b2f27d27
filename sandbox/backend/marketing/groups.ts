/*
 * Keeps customer groups, each defined by rule fields such as the days since a purchase, and
 * answers the requests about them. The list turns a group's rule into a readable description,
 * while the detail returns the fields themselves with the names of the services looked up. The
 * campaigns module reads groupRecords for names and customer counts.
 */
import { serviceRecords } from '../goods'
import { type Call, type Handlers, pageOf, refuse } from '../http'
import { records } from '../records'
import { day, path } from './common'

/**
 * The rule is spread last so that it can replace the empty consumerServeList.
 */
const group = (id: string, consumerGroupName: string, customerCount: number, rule: object) => ({
  id,
  consumerGroupName,
  customerCount,
  countTime: day(-1, '03:00:00'),
  consumerServeList: null as string[] | null,
  ...rule,
})

export const groupRecords = records([
  group('7101', '老客户', 86, { hasConsumerDay: 30, consumerTimeDay: 365, consumerLeastTime: 3 }),
  group('7102', '好久没来的客户', 41, { noConsumerDay: 100 }),
  // Amounts come as texts too.
  group('7103', '大客户', 12, { consumerAmountDay: 365, consumerLeastAmount: '5000.00' }),
  group('7104', '做过小保养的客户，下次保养日快到了', 23, {
    // The shop has the first no longer.
    consumerServeDay: 180,
    consumerServeList: ['FW3100', 'FW3105'],
    maintenanceDateStart: 1,
    maintenanceDateEnd: 15,
  }),
  group('7105', '七月生日', 0, { brithdayStart: 7, brithdayEnd: 7 }),
  ...Array.from({ length: 20 }, (_, index) =>
    group(`${7200 + index}`, `近${index + 1}天新客`, index + 1, {
      createDateStart: 1,
      createDateEnd: index + 1,
    }),
  ),
])

type Group = (typeof groupRecords.all)[number]

/**
 * Each phrase follows its field's value in a description. Fields that are not listed here, such as
 * consumerTimeDay, are left out of it.
 */
const words: Record<string, string> = {
  noConsumerDay: '天内无消费',
  hasConsumerDay: '天内有消费',
  consumerLeastTime: '次以上消费',
  consumerLeastAmount: '元以上消费',
  consumerServeDay: '天内做过指定服务',
  brithdayStart: '月起生日',
  createDateEnd: '天内新增',
  maintenanceDateEnd: '日前保养',
}

/**
 * For group 7101 this gives 30天内有消费，3次以上消费. The phrases follow the order of the rule's fields, and
 * empty values are skipped.
 */
const rowOf = ({ id, customerCount, countTime, ...rule }: Group) => ({
  id,
  customerCount,
  countTime,
  groupName: rule.consumerGroupName,
  groupDesc: Object.entries(rule)
    .filter(([field, value]) => value && field in words)
    .map(([field, value]) => `${String(value)}${words[field]}`)
    .join('，'),
})

export const groups: Handlers = {
  [`POST ${path}/customer/group/getCustomerGroupList`]: (call: Call) => {
    const { query = '' } = call.body
    const found = groupRecords.all.filter((one) => one.consumerGroupName.includes(query))
    return pageOf(found.map(rowOf), call)
  },
  [`POST ${path}/customer/group/getCustomerGroup`]: ({ body }: Call) => {
    const found = groupRecords.find(body.id)
    if (!found) return refuse(40004, '客群不存在')
    // A service that is no longer found keeps its code but has no name or id. For a group without
    // a service list the result is undefined.
    const consumerServeList = found.consumerServeList?.map((goodsCode) => {
      const service = serviceRecords.all.find(({ serviceCode }) => serviceCode === goodsCode)
      return { goodsCode, goodsName: service?.serviceName, goodsId: service?.id }
    })
    return { ...found, consumerServeList }
  },
  [`POST ${path}/customer/group/saveCustomerGroup`]: ({ body }: Call) =>
    groupRecords.save({ ...body, customerCount: 5, countTime: day(0, 'HH:mm:ss') }).id,
  [`POST ${path}/customer/group/calculateCustomerCountMap`]: ({ body }: Call) => {
    const counts = (body.groupList as string[]).map((id) => [
      id,
      groupRecords.find(id)?.customerCount ?? 0,
    ]) as [string, number][]
    // Groups 7101 and 7103 have 86 + 12 = 98 customers, and one is deducted for each group after
    // the first, so the total is 97. An id without a group counts as 0.
    const sum = counts.reduce((total, [, count]) => total + count, 0)
    // Some customers belong to several groups.
    return { ...Object.fromEntries(counts), total: sum - (counts.length - 1) }
  },
}
