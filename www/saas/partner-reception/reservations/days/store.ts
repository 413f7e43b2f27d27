import { ref } from 'vue'
import { defineStore } from 'pinia'
import { usePagedList } from '@saas/frame/store/pagedList'
import { parseTime2Str } from '@saas/frame/utils/timeUtils'
import { type Family, queryReserveList, type ReserveListQuery } from '../api'

export type DayFilters = Partial<Pick<ReserveListQuery, 'reserveDate' | 'reserveType' | 'mobile'>>

/** A day's reservations of a family; without `reserveDate` today's, also when that has just begun. */
export const useDayListStore = (source: Family) =>
  defineStore(`zelvo/reservation/reserve/${source}`, () => {
    /** "YYYY-MM-DD". Its further pages are of the same day, after midnight too. */
    const day = ref('')
    const pages = usePagedList(
      ({ reserveDate, ...query }: Omit<ReserveListQuery, 'reserveDate'> & DayFilters) => {
        if (query.currentIndex === 1) {
          day.value = reserveDate ?? parseTime2Str(undefined, 'YYYY-MM-DD')
        }
        return queryReserveList({ ...query, reserveDate: day.value })
      },
      { search: { source }, firstPage: 1, pageKey: 'currentIndex', rowKey: 'bizId' },
    )
    return { ...pages, day }
  })()
