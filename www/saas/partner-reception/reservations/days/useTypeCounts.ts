import { computed } from 'vue'
import { useLateChanges } from '@shared/useChange'
import { useRecord } from '@shared/useRecord'
import { queryReserveType } from '../api'

/** A day's cars by type of reservation, as rows to choose from; the first one stands for all types. */
export function useTypeCounts(day: () => string | null) {
  const [types, loading] = useRecord(day, (reserveDate) => queryReserveType({ reserveDate }))
  useLateChanges(loading.refresh)
  const options = computed(() =>
    (types.value ?? []).map(({ reserveType, reserveTypeDesc, count = 0 }) => ({
      value: reserveType ?? '',
      label: reserveTypeDesc,
      count,
    })),
  )
  return { options, loading }
}
