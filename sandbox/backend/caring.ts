import dayjs from 'dayjs'
import { customerRecords } from './customers'
import { type Handlers, pageOf } from './http'

const kinds = [
  { templateCode: 'BIRTHDAY', templateName: '客户生日' },
  { templateCode: 'MAINTENANCE', templateName: '保养到期' },
  { templateCode: 'CARD', templateName: '次卡即将到期' },
]

const states = ['', '未联系', '已沟通', '待跟进']

interface Reminder {
  day: string
  templateCode: string
  customerId: string
  contactStatus: number
  remark: string
}

/** Until a week from now, every third day: customers of all kinds. */
const reminders: Reminder[] = Array.from({ length: 14 }, (_, index) => (index - 11) * 3)
  .concat(1)
  .flatMap((ahead) =>
    customerRecords.all.slice(0, 3 + Math.abs(ahead % 5) * 5).map(({ id }, index) => ({
      day: dayjs().add(ahead, 'day').format('YYYY-MM-DD'),
      templateCode: kinds[index % 3]!.templateCode,
      customerId: id,
      contactStatus: index === 1 ? 2 : 1,
      remark: index === 1 ? '已预约' : '',
    })),
  )

const ofDay = ({ queryDate, templateCode }: { queryDate: string; templateCode?: string | null }) =>
  reminders.filter(
    (reminder) =>
      reminder.day === queryDate && (!templateCode || reminder.templateCode === templateCode),
  )

function row(reminder: Reminder) {
  const { name, phoneNumber, vehicleVos } = customerRecords.find(reminder.customerId)!
  const cars = vehicleVos.map(({ licensePlateNumberFlag, vehicleModel }) => ({
    licensePlateNumberFlag,
    brandName: vehicleModel,
  }))
  const card = { cardFlag: true, cardId: '89001', cardName: '洗车十次卡' }
  const { templateName } = kinds.find(({ templateCode }) => templateCode === reminder.templateCode)!
  return {
    ...reminder,
    customerName: name,
    telephone: phoneNumber,
    statusDesc: states[reminder.contactStatus],
    remindMap: reminder.templateCode === 'BIRTHDAY' ? null : { [templateName]: [card, ...cars] },
  }
}

const PUSH = '/api/store-saas-marketing/push'

/** Whom the shop is to remind, day by day. */
export const caring: Handlers = {
  [`POST ${PUSH}/message/queryPushRemark`]: ({ body: { queryMonths } }) => {
    const days = new Set(reminders.map(({ day }) => day))
    const wanted = [...days].filter((day) => queryMonths.includes(day.slice(0, 7)))
    return { remindDateList: wanted.map((remindDate) => ({ remindDate })) }
  },
  [`POST ${PUSH}/message/listRemind`]: ({ body: { queryDate } }) => {
    const found = ofDay({ queryDate })
    if (!found.length) return null
    return {
      queryDate,
      remindSum: found.length,
      contactSum: found.filter(({ contactStatus }) => contactStatus === 2).length,
      remindTemplateList: kinds.map((kind) => ({
        ...kind,
        remindNum: ofDay({ queryDate, ...kind }).length,
      })),
    }
  },
  [`POST ${PUSH}/customer/list`]: (call) => {
    const found = ofDay(call.body).filter(
      ({ contactStatus }) => contactStatus === call.body.contactStatus,
    )
    return pageOf(found.map(row), call, { firstPage: 1 })
  },
  [`POST ${PUSH}/customer/updateContact`]: ({ body }) => {
    const reminder = ofDay(body).find(({ customerId }) => customerId === body.customerId)!
    Object.assign(reminder, { contactStatus: body.contactStatus, remark: body.remark })
  },
}
