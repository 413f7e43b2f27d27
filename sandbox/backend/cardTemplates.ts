import dayjs from 'dayjs'
import { goodsRecords, serviceRecords } from './goods'
import { type Handlers, pageOf, refuse } from './http'
import { timeAgo } from './orders/order'
import { records } from './records'

/** So many of a service or goods, each at that price on the card. */
function line(goodsId: string, cardPrice: number, measuredQuantity: number) {
  const service = serviceRecords.find(goodsId)
  const goods = goodsRecords.find(goodsId)
  const name = service?.serviceName ?? goods?.goodsName
  const price = (service?.hourPrice ?? goods!.sellPrice) / 100
  return {
    goodsId,
    type: service ? 1 : 2,
    serviceItemCode: service?.serviceCode ?? goods?.goodsCode,
    serviceItemName: name,
    serviceShowName: name,
    measuredQuantity,
    cardPrice,
    price,
    originalPrice: service && (price * service.costHour) / 100,
    faceAmount: price,
    laborHour: service?.costHour ?? 0,
  }
}

const template = (
  id: string,
  cardName: string,
  validity: { expiryType: number; expiryPeriod?: number; expiryDay?: number; expiryDate?: string },
  lines: ReturnType<typeof line>[],
  more: { type?: number; status?: string; rechargeAmount?: number; presentAmount?: number } = {},
) => {
  const { rechargeAmount = 0, presentAmount = 0 } = more
  const sum = (priceOf: (one: (typeof lines)[number]) => number) =>
    lines.reduce((total, one) => total + priceOf(one) * one.measuredQuantity, rechargeAmount)
  return {
    id,
    cardName,
    cardTypeCode: 'COUNTING_CARD',
    type: 1,
    status: 'ENABLE',
    isShow: 1,
    ...validity,
    forever: validity.expiryType === 1,
    rechargeAmount,
    presentAmount,
    ...more,
    faceAmount: sum(({ originalPrice, price }) => originalPrice ?? price) + presentAmount,
    actualAmount: sum(({ cardPrice }) => cardPrice),
    updateTime: timeAgo(Number(id) % 500),
    cardTemplateItemModelList: lines,
  }
}

export const templates = records([
  template('6101', '洗车十次卡', { expiryType: 0, expiryPeriod: 12 }, [line('3101', 28, 10)]),
  template(
    '6102',
    '安心养护年卡',
    { expiryType: 1, expiryPeriod: 0 },
    [line('3105', 60, 4), line('3101', 30, 2), line('4101', 260, 4)],
    { rechargeAmount: 500, presentAmount: 50 },
  ),
  template('6103', '夏季空调卡', { expiryType: 2, expiryDay: 90 }, [line('3110', 60, 2)]),
  template('6104', '旧版保养卡', { expiryType: 0, expiryPeriod: 0 }, [line('3106', 150, 2)], {
    status: 'DISABLE',
  }),
  template(
    '6105',
    '开业大礼包',
    { expiryType: 3, expiryDate: dayjs().add(60, 'day').format('YYYY-MM-DD 23:59:59') },
    [line('3102', 50, 3), line('4106', 10, 2)],
    { type: 2 },
  ),
])

/** Until when a card that is sold today is valid. */
function endOf({
  expiryType,
  expiryPeriod,
  expiryDay,
  expiryDate,
}: (typeof templates.all)[number]) {
  if (expiryType === 3) return expiryDate
  const end = dayjs()
    .add(expiryPeriod || 0, 'month')
    .add(expiryDay || 0, 'day')
  return expiryType === 1 ? undefined : end.format('YYYY-MM-DD 23:59:59')
}

const api = '/api/store-saas-marketing/card'

/** What the shop sells as count cards. */
export const cardTemplates: Handlers = {
  [`POST ${api}/getCardTemplateList`]: (call) => {
    const { query, status, type } = call.body
    const found = templates.all.filter(
      (one) => one.status === status && one.type === type && one.cardName.includes(query),
    )
    return pageOf(
      found.map((one) => ({ ...one, cardTemplateItemModelList: undefined })),
      call,
    )
  },
  [`GET ${api}/getCardTemplateInfoById`]: ({ query: { id } }) => {
    const one = templates.find(id)
    return one ? { ...one, expiryDate: endOf(one) } : refuse(20404, '卡模板不存在')
  },
  [`POST ${api}/saveCardTemplate`]: ({ body }) =>
    void templates.save({ ...body, updateTime: timeAgo() }),
}
