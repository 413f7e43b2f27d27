import { BIZ } from '@saas/frame/apiPrefixes'
import { gatewayRequest } from '@saas/frame/request/gatewayRequest'
import type { BayNumberType } from '../api'

export interface QueueType extends BayNumberType {
  /** False: the platform wants it open. */
  canClose?: boolean
}

export interface QueueConfig {
  bayNumberTypeList: QueueType[]
  /** Customers may queue by themselves, in their mini-program. */
  customerLineUp: boolean
}

const WELCOME = `${BIZ.ZELVO_CUSTOMER}${BIZ.ZELVO_MINI_SHOP}`

export interface SavedQueueConfig extends Pick<QueueConfig, 'customerLineUp'> {
  bayNumberTypeList: Partial<QueueType>[]
}

export const saveQueueConfig = (data: SavedQueueConfig) =>
  gatewayRequest(`${WELCOME}/save-bay-number-type`, { method: 'post', data })

export const isOpen = ({ status }: QueueType) => status === 1

/** With every queue closed, customers can't queue either: the platform is told so. */
export async function getQueueConfig(): Promise<QueueConfig> {
  const answer = await gatewayRequest<Partial<QueueConfig>>(`${WELCOME}/get-bay-number-type`, {
    codes: { status: Number },
  })
  const types = answer?.bayNumberTypeList ?? []
  const config = { bayNumberTypeList: types, customerLineUp: !!answer?.customerLineUp }
  if (!config.customerLineUp || !types.length || types.some(isOpen)) return config
  const closed = { ...config, customerLineUp: false }
  return saveQueueConfig(closed).then(
    () => closed,
    () => config,
  )
}
