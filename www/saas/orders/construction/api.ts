import { BIZ } from '@saas/frame/apiPrefixes'
import { createRequest, request } from '@saas/frame/request/requestFactory'
import { storeHeaders } from '@saas/frame/request/storeHeaders'
import type { Id } from '@saas/frame/session/shops/api'
import { appConfig } from '@saas/frame/settings'
import type { AssignStatus } from '../work/api'

/** The workshop's record of the services of one order. */
export interface ConstructionOrder {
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
const constructionRequest = createRequest(appConfig.zelvoApiServer, () => ({
  ...storeHeaders(),
  channel: 'SAAS-H5',
}))

export async function getById(params: { workOrderCode: string }): Promise<ConstructionOrder> {
  const { data } = await constructionRequest<WorkshopRecord>(
    `${BIZ.WORK_SHOP}/workOrder/getInfoAndWorkers`,
    { method: 'post', data: { ...params, ignoreGoods: 1 } },
  )
  return {
    ...data,
    serviceWorkNo: data.workOrderCode,
    serviceOrderId: data.shopOrderId,
    assignStatus: data.workerAssignStatusCode,
  }
}

export const finishZelvoConstruction = (data: { serviceWorkNo: string }) =>
  request(`${BIZ.STORE_ORDER}/order/service/work/finish`, { method: 'post', data })
