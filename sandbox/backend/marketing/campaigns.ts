/*
 * Keeps the shop's marketing tasks and the number of messages it has left. Adding a task turns the
 * chosen groups or customers into a text and a head count, takes that count off the messages left
 * and stores the task for the list.
 */
import dayjs from 'dayjs'
import { shop } from '../../hosts/shop'
import { customerRecords } from '../customers'
import { type Call, type Handlers, pageOf, refuse } from '../http'
import { records } from '../records'
import { day, path } from './common'
import { groupRecords } from './groups'

/**
 * The send time is spread over the past days by id: 7302 leaves 12 when divided by 30, so it was
 * sent 12 days ago.
 */
const task = (id: string, marketingMethod: number, sendObject: string, customerNum: number) => ({
  id,
  marketingMethod,
  sendObject,
  customerNum,
  taskType: 1 as number | string,
  sendTime: day(-Number(id) % 30, '10:00:00'),
})

const tasks = records([
  { ...task('7301', 0, '老客户,大客户', 97), taskType: 0, sendTime: day(1, '10:00:00') },
  task('7302', 2, '好久没来的客户,做过小保养的客户，下次保养日快到了', 63),
  { ...task('7303', 1, '张先生', 1), taskType: '3' },
  { ...task('7304', 3, '七月生日', 8), taskType: 2 },
])

let left = 326

/** The recipients in words, and how many they are. */
function recipientsOf({ customerGroupIds, customerIds }: Record<string, string>) {
  // Groups take precedence: customerIds are read only if no group ids came.
  if (!customerGroupIds) {
    const people = (customerIds ?? '').split(',').map((id) => customerRecords.find(id)?.name)
    return { sendObject: people.join(), customerNum: people.length }
  }
  // Ids without a group drop out through the empty array. Groups 7101 and 7103 give 86 + 12 = 98
  // recipients, as nothing is deducted for customers in both.
  const groups = customerGroupIds.split(',').flatMap((id) => groupRecords.find(id) ?? [])
  return {
    sendObject: groups.map(({ consumerGroupName }) => consumerGroupName).join(),
    customerNum: groups.reduce((sum, { customerCount }) => sum + customerCount, 0),
  }
}

export const campaigns: Handlers = {
  [`POST ${path}/marketing/customerMarketingList`]: (call: Call) => pageOf(tasks.all, call),
  [`POST ${path}/marketing/getSmsPreview`]: ({ body: { couponOrActiveId, originUrl } }: Call) =>
    originUrl
      ? `【${shop.shopName}】您好，本店为您准备了专属优惠，<br>点击查看 <a href="javascript:void 0">s.example/${couponOrActiveId}</a> 退订回T`
      : refuse(40006, '缺少链接'),
  [`GET ${path}/marketing/getLastMessageCount`]: () => String(left),
  [`POST ${path}/marketing/addMarketingCustomer`]: ({ body }: Call) => {
    // The difference is cut to whole minutes, so a time picked exactly two hours ahead already
    // counts as 119 a moment later and must still pass. Refusing first also keeps the messages
    // left unchanged.
    if (dayjs(body.sendTime).diff(dayjs(), 'minute') < 119) return refuse(40007, '发送时间太近')
    const { marketingMethod, sendTime } = body
    const recipients = recipientsOf(body)
    left -= recipients.customerNum
    tasks.add({ ...recipients, marketingMethod, sendTime, taskType: 0 })
    return null
  },
}
