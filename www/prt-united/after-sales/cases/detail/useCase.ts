/*
 * Loads a case together with the numbers of its order's other cases and lets the user page through
 * them. The list is fetched once for the case opened first; changing `afterSalesNo` then switches
 * the case shown.
 */
import { computed, ref } from 'vue'
import { bus } from '@mall/bus'
import { onReturn } from '@mall/router/pageHooks'
import { useRecord } from '@shared/useRecord'
import { getCase, getCaseNumbers } from '../api'

/** Some cases are missing from the list of their order's. */
async function numbersWith(afterSalesNo: string) {
  // An empty list stays empty; otherwise a missing case goes to the front, so that the pager can
  // find it.
  const numbers = await getCaseNumbers(afterSalesNo)
  return !numbers.length || numbers.includes(afterSalesNo) ? numbers : [afterSalesNo, ...numbers]
}

/** A case, and the way to the others of its order. */
export function useCase(openedWith: string) {
  const afterSalesNo = ref(openedWith)
  const [numbers, listing] = useRecord(openedWith, numbersWith)
  // The key stays null until the list has a number, even though `afterSalesNo` is set from the
  // start.
  const [shown, loading] = useRecord(
    () => (numbers.value?.length ? afterSalesNo.value : null),
    getCase,
  )

  onReturn(() => Promise.all([listing.refresh(), loading.refresh()]))
  // Goes back to the case that the page was opened with, wherever the user had turned to.
  bus.refreshDetail.on(() => {
    afterSalesNo.value = openedWith
  })

  // Places count from 1; 0 means that the number isn't in the list.
  const pager = computed(() => {
    const all = numbers.value ?? []
    return { place: all.indexOf(afterSalesNo.value) + 1, of: all.length }
  })

  // `place - 1` is the current index. At place 3 of 3, turning by 1 reads index 3, finds nothing
  // and stays put.
  function turn(by: 1 | -1) {
    const next = numbers.value?.[pager.value.place - 1 + by]
    if (next) afterSalesNo.value = next
  }

  return { shown, loading, numbers, listing, pager, turn }
}
