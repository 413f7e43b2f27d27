import type { MenuEntry } from '@saas/components/outside/menuEntry'
import { BIZ } from '@saas/frame/apiPrefixes'
import { post, request } from '@saas/frame/request/requestFactory'

/** An entry of the workbench. */
export type MenuItem = MenuEntry & Required<Pick<MenuEntry, 'id'>>

/** How many orders wait for the shop. */
export interface WorkRemind {
  waitAssignCount?: number
  editingCount?: number
  waitSettleCount?: number
  notPayOkCount?: number
}

const WORKBENCH = `${BIZ.STORE_CRM}/user/workbench`

export const getOrderData = () =>
  request<WorkRemind | null>(`${BIZ.STORE_ORDER}/order/mini/dashboard/workRemind`)

export const getWorkbench = () => request<MenuItem[] | null>(`${WORKBENCH}/getWorkbench`)

/** Every entry there is, by business area. */
export const getAllMeun = () => request<Record<string, MenuItem[]>>(`${WORKBENCH}/getAllMeun`)

export const editWorkbench = (data: { menus: MenuItem['id'][] }) => post(`${WORKBENCH}/edit`, data)
