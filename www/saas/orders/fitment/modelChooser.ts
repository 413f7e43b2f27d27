import { closesOnBack } from '@shared/closesOnBack'
import { VIN_CARTYPE_SELECTED } from '@saas/customers/car-choice/vinChoice'
import type { CarModel } from '@saas/customers/car/api'
import type { CarModelChoice } from '@saas/frame/host/carPicker'
import { $share } from '@saas/frame/store/mailbox'
import { useVisitState } from '@saas/frame/store/visits'

/**
 * For a page that shows what fits a car model. While `chooser.isOpen`, `<choose-car>` stands in its
 * place. Who comes back from the page that finds models by VIN has chosen one there, or goes on here.
 */
export function useModelChooser({
  isOpen,
  hasCar,
  take,
}: {
  /** From the start. */
  isOpen: boolean
  /** Then back leads to what fits it. */
  hasCar: () => boolean
  take: (model: CarModelChoice & CarModel) => unknown
}) {
  const chooser = useVisitState({ isOpen }, 'chooser')

  function choose(model: CarModelChoice & CarModel) {
    chooser.isOpen = false
    take(model)
  }

  const found = chooser.isOpen && $share.read(VIN_CARTYPE_SELECTED)?.payload.carType
  if (found) choose(found)

  closesOnBack(
    () => chooser.isOpen && hasCar(),
    () => {
      chooser.isOpen = false
    },
  )
  return { chooser, choose }
}
