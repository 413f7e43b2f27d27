import { plate } from '../hosts/shop'
import { type Handlers, pageOf } from './http'
import { records } from './records'

/** Their places are the numbers by which the app asks for them; 0 stands for all. */
const kinds = [
  {},
  { taskType: 'service_work', status: '0', statusDescription: '待派工' },
  { taskType: 'service_work', status: '1', statusDescription: '待完工' },
  { taskType: 'stock_supplement', status: '1', statusDescription: '待补采' },
]

const task = (id: number, kind: number, businessTypeCode: string, more: object) => ({
  id,
  kind,
  ...kinds[kind],
  businessTypeCode,
  businessId: `71${id}`,
  businessNo: `SG2027010100${id}`,
  customerPhoneNumber: '13900001234',
  createTime: Date.now() - id * 1_800_000,
  ...more,
})

const toDo = records([
  task(1, 1, 'GD', { licensePlateNo: plate }),
  task(2, 2, 'XMD', { licensePlateNo: '沪B5T901' }),
  task(3, 3, 'XSD', { customerName: '李女士' }),
  task(4, 2, 'GD', { licensePlateNo: '苏E90P17' }),
  task(5, 1, 'XMD', { licensePlateNo: '沪AD12345' }),
  task(6, 3, 'GD', { licensePlateNo: '沪C3M688' }),
  task(7, 2, 'XMD', { licensePlateNo: '浙F77K20' }),
])

const tasksOf = (wanted: number) => toDo.all.filter(({ kind }) => !wanted || kind === wanted)

export const tasks: Handlers = {
  'POST /api/store-saas-order/order/task/queryTask': (call) =>
    pageOf(tasksOf(call.body.status), call, { firstPage: 1 }),
  'POST /api/store-saas-order/order/task/queryTaskCount': () => ({
    total: tasksOf(0).length,
    dpg: tasksOf(1).length,
    sgz: tasksOf(2).length,
    dbc: tasksOf(3).length,
  }),
  'POST /api/store-saas-order/order/mini/carWash/queryDetail': ({ body }) => ({
    id: body.id,
    assignStatus: 'ASSIGN_OK',
    serviceOrderItemResps: [{ id: '7201', goodsId: '7301', name: '精洗', productTypeCode: 'FW' }],
  }),
  'POST /api/store-saas-order/order/mini/workOrder/qcAuto': ({ body }) =>
    toDo.remove(toDo.all.find(({ businessId }) => businessId === body.serviceOrderId)?.id),
}
