import { core } from '@saas/frame/core'
import type { CustomerAndCar } from '../customerAndCar'
import { kinds } from '../kinds'

/**
 * For the forms of work and wash orders: nobody would find an order for no customer and no car again.
 * Whoever opens one without either, from the home page's menu, is asked for the plate first. Gives
 * whether that is so.
 */
export function usePlateFirst(
  kind: 'GD' | 'XMD',
  { customerId, vehicleId, plateNumber }: CustomerAndCar,
) {
  const isForNobody = !customerId && !vehicleId && !plateNumber
  if (isForNobody) {
    void core.router.replace({ name: 'scanAdd', params: { type: kinds[kind].workshop } })
  }
  return isForNobody
}
