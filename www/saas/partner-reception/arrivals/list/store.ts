import { defineStore } from 'pinia'
import { type PageQuery, usePagedList } from '@saas/frame/store/pagedList'
import {
  type ArriveListItem,
  type ArriveListQuery,
  type ArriveStatusCount,
  getArriveList,
} from '../api'
import { type ArrivalTab, ARRIVE_STATUS } from '../states'

interface ArrivalPage {
  statusInfo: ArriveStatusCount[]
  /** All that the platform has sent. */
  rows: ArriveListItem[]
  list: ArriveListItem[]
  total: number
}

/** One answer has a month's thousands of rows: the list draws them page by page. */
function arrivalList(status: ArrivalTab) {
  const statusKey = ARRIVE_STATUS.find(({ value }) => value === status)?.state
  const pages = usePagedList(
    async (query: ArriveListQuery & PageQuery): Promise<ArrivalPage> => {
      const { pageNum, pageSize, ...filters } = query
      const { statusInfo, rows } = pageNum
        ? (pages.rest.value as ArrivalPage)
        : await getArriveList(filters)
      const start = pageNum * pageSize
      return { statusInfo, rows, list: rows.slice(start, start + pageSize), total: rows.length }
    },
    { search: { statusKey }, rowKey: 'recId' },
  )
  return pages
}

/** The cars in a state: each tab has a list of its own. */
export const useArrivalListStore = (status: ArrivalTab) =>
  defineStore(`zelvo/arriveList/${status}`, () => arrivalList(status))()
