import { computed } from 'vue'
import { useVisitState } from '@saas/frame/store/visits'
import type { Id } from '@saas/frame/types'
import { plateOf, type Vehicle } from './api'

/**
 * The chosen one of a customer's cars. Who comes back to the page finds their choice again, unless the
 * address names another plate by then: `wantedPlate` is that of a car that has come in, or that was
 * just added.
 */
export function useCarChoice<Car extends Vehicle>(
  cars: () => Car[],
  wantedPlate: () => string | undefined = () => undefined,
) {
  const choice = useVisitState<{ id?: Id; plate?: string }>({}, 'chosenCar')
  return computed({
    get() {
      const chosen = cars().find(({ id }) => String(id) === String(choice.id))
      const wanted = cars().find((car) => plateOf(car) === wantedPlate())
      const isNewlyWanted = choice.plate !== wantedPlate()
      return (isNewlyWanted ? (wanted ?? chosen) : (chosen ?? wanted)) ?? cars()[0]
    },
    set(car) {
      Object.assign(choice, { id: car?.id, plate: wantedPlate() })
    },
  })
}
