import { BIZ } from '@saas/frame/apiPrefixes'
import { createRequest, dataOf, request } from '@saas/frame/request/requestFactory'
import { storeHeaders } from '@saas/frame/request/storeHeaders'
import { appConfig } from '@saas/frame/settings'
import type { Id } from '@saas/frame/types'
import { type ArriveBinding, associateByOrderId } from '@saas/partner-reception/arrivals/bindingApi'
import type { AssignStatus } from '../order'

/** The workshop's record of the services of one order. */
export interface ConstructionOrder extends Partial<ArriveBinding> {
  /** The construction's number. */
  serviceWorkNo: string
  /** The order that it was made for. */
  serviceOrderId: Id
  assignStatus: AssignStatus
}

/** The same record as the workshop service names its fields. */
interface WorkshopRecord {
  workOrderCode: string
  shopOrderId: Id
  workerAssignStatusCode: AssignStatus
}

/** The workshop service is on the platform's server, but knows the store's own token. */
const constructionRequest = dataOf(
  createRequest(appConfig.zelvoApiServer, () => ({ ...storeHeaders(), channel: 'SAAS-H5' })),
)

/** The construction with the arrival record that its order is bound to. */
export async function getConstruction(workOrderCode: string): Promise<ConstructionOrder> {
  const record = await constructionRequest<WorkshopRecord>(
    `${BIZ.WORK_SHOP}/workOrder/getInfoAndWorkers`,
    { method: 'post', data: { workOrderCode, ignoreGoods: 1 } },
  )
  return {
    ...record,
    serviceWorkNo: record.workOrderCode,
    serviceOrderId: record.shopOrderId,
    assignStatus: record.workerAssignStatusCode,
    ...(await associateByOrderId({ orderId: record.shopOrderId })),
  }
}

/** For orders of the platform: the shop's own are finished by their quality check. */
export const finishConstruction = (data: { serviceWorkNo: string }) =>
  request(`${BIZ.STORE_ORDER}/order/service/work/finish`, { method: 'post', data })
