import { user } from '../hosts/shop'
import { type Handlers, pageOf, refuse } from './http'
import { findOrder } from './orders/records'
import { orderDetail } from './orders/views'
import { records } from './records'

/** Whose goods lie in the shop: the parts mall's own supplier. */
const supplier = {
  id: '8301',
  supplierName: '华东汽配',
  enterpriseName: '上海华东汽车配件有限公司',
  contactName: '陈经理',
  contactCall: '',
  contactCellphone: '13900008301',
}

interface Goods {
  name: string
  quantity: number
}

const sheet = (number: number, cargoCreateType: number, status: number, goods: Goods[]) => ({
  id: String(9400 + number),
  code: `HQ2027010100${number}`,
  cargoCreateType,
  status,
  goods,
  orderNo: cargoCreateType === 1 ? null : `WB202701010${number}`,
  orderId: cargoCreateType === 0 ? '716' : null,
  serviceOrderTypeCode: cargoCreateType === 0 ? 'GD' : null,
  createTime: Date.now() - number * 7_200_000,
  createUserName: user.name,
})

const oil = { name: '全合成机油 5W-30', quantity: 4 }
const tyres = { name: '225/55R17 静音轮胎', quantity: 2 }

const sheets = records([
  sheet(11, 1, 0, [oil, tyres]),
  sheet(12, 0, 0, [tyres]),
  sheet(13, 2, 0, [oil]),
  sheet(14, 1, 1, [oil, tyres]),
  // Its goods have been taken out of stock.
  sheet(15, 0, 0, [oil]),
  ...Array.from({ length: 30 }, (_, index) => sheet(20 + index, 1, 1, [oil])),
])

const statusText = { 0: '已创建', 1: '已确认', 2: '已作废' }

const view = ({ goods, status, ...rest }: ReturnType<typeof sheet>) => ({
  ...rest,
  status,
  statusString: statusText[status as 0 | 1 | 2],
  supplierName: supplier.supplierName,
  supplierId: supplier.id,
  enterpriseName: supplier.enterpriseName,
  stockStatusStr: status === 1 ? '已出库' : '待出库',
  itemKind: goods.length,
  itemCount: goods.reduce((sum, { quantity }) => sum + quantity, 0),
  cargoItems: goods.map(({ name, quantity }) => ({ goodsName: name, goodsCount: quantity })),
  zelvoMdCargoRightsItemList: goods,
})

const setStatus = (id: string, status: number) => void Object.assign(sheets.find(id)!, { status })

const api = '/api/store-saas-order/cargoRights'

/** Goods that suppliers have placed in the shop, and that it takes over. */
export const cargoRights: Handlers = {
  [`POST ${api}/list`]: (call) => {
    const { status, serviceOrderId } = call.body
    const found = sheets.all.filter(
      (one) =>
        (status === '' || one.status === status) &&
        (!serviceOrderId || one.orderId === String(serviceOrderId)),
    )
    return pageOf(found.map(view), call, { firstPage: 1 })
  },
  [`GET ${api}/getDetailById`]: ({ query }) => {
    const found = sheets.find(query['id'])
    return found && view(found)
  },
  [`GET ${api}/checkHasPicked`]: ({ query }) =>
    query['id'] === '9415' ? refuse(20001, '商品已领料，不能作废') : null,
  [`POST ${api}/judgeObsoleteCargoOrDeleteOrder`]: ({ body }) => {
    setStatus(body.id, 2)
    return { operate: 1 }
  },
  [`POST ${api}/obsoleteCargoRightsOrder`]: ({ body }) => setStatus(body.id, 2),
  [`POST ${api}/getObsoleteCargoDetialById`]: ({ body }) => ({
    orderDetail: orderDetail(findOrder(sheets.find(body.id)!.orderId)),
  }),
  [`POST ${api}/confirm`]: ({ body }) => setStatus(body.id, 1),
  [`POST ${api}/createDirectly`]: ({ body }) => {
    const taken = body.goodsList as { goodsName: string; quantity: number }[]
    const goods = taken.map(({ goodsName, quantity }) => ({ name: goodsName, quantity }))
    return sheets.add(sheet(sheets.all.length + 20, 1, 0, goods)).id
  },
  'GET /api/store-saas-product/purchase/mini/supplier/defaultPrtSupplier': () => supplier,
}
