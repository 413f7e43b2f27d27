import { picture } from '../../pictures'
import { type Call, type Handlers, pageOf } from '../http'
import { records } from '../records'
import { day, path } from './common'

const text = (id: string, type: string, title: string, content: string) => ({
  id,
  type,
  title,
  content,
  createTime: day(-Number(id.slice(-1)), '10:24:00'),
})

const rules =
  '<p>1. 每位客户限购一份。</p><p>2. 到店前请先电话预约。</p><p>3. 不与其他优惠同时使用。</p>'

const all = records([
  text('6401', 'SECKILLACTIVITYRULESINFO', '默认', rules),
  text('6402', 'SECKILLACTIVITYRULESINFO', '', '<div>购买后 30 天内有效，过期自动退款。</div>'),
  text('6403', 'LUCKYACTIVITYRULESINFO', '默认', '<p>每人每天可抽一次，分享后可再抽一次。</p>'),
  text(
    '6404',
    'SECKILLACTIVITYSTOREINFO',
    '门店环境',
    `<div>十年老店，三个举升工位。</div><div><img src="${picture('shop')}" style="width: 100%"></div>`,
  ),
])

export const texts: Handlers = {
  [`POST ${path}/attachedInfo/getListByQuery`]: (call: Call) => {
    const { type, query = '' } = call.body
    const found = all.all.filter(
      (one) => one.type === type && `${one.title} ${one.content}`.includes(query),
    )
    return pageOf(found, call, { firstPage: 1 })
  },
  [`POST ${path}/attachedInfo/add`]: ({ body }: Call) =>
    all.add({ ...body, createTime: day(0, '09:00:00') }),
  [`GET ${path}/attachedInfo/del`]: ({ query }: Call) => void all.remove(query['id']),
}
