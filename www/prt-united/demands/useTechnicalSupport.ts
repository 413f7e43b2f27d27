import { computed } from 'vue'
import { useMallStore } from '@mall/store'
import { useRecord } from '@shared/useRecord'
import { apis } from '../frame/apis'
import { http, silent } from '../frame/http'

interface TechnicalSupport {
  switchOn?: boolean
  jumpUrl?: string
}

/**
 * The DraVik app's link to people who help to find out which part a car needs; only where there is
 * one. `car` has the model's id, once it is known.
 */
export function useTechnicalSupport(car: () => { tid?: number | string } | null) {
  const { userEnv } = useMallStore()
  const [support] = useRecord(
    () => (userEnv === 'dravik' ? car() : null),
    (body) => http.ask<TechnicalSupport | null>(apis.getTechnicalSupport, body, silent),
  )
  return computed(() => (support.value?.switchOn ? support.value.jumpUrl : undefined))
}
