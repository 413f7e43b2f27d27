import type { InjectionKey, Ref } from 'vue'
import type { PickedGoods, PickedService } from '../picked'
import type { Picks } from '../usePickList'

/** What the picker's page holds for its two tabs. */
export const choiceKey: InjectionKey<{
  services: Picks<PickedService>
  goods: Picks<PickedGoods>
  keywords: Readonly<Ref<string>>
}> = Symbol('chosen services and goods')
