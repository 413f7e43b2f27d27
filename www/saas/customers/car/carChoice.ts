import { type Ref, shallowRef, watch } from 'vue'

/** The chosen one of some cars: whenever these change, the wanted one, else the first. */
export function useCarChoice<Car>(
  cars: () => Car[],
  isWanted: (car: Car) => boolean = () => false,
  chosen: Ref<Car | undefined> = shallowRef(),
) {
  watch(
    cars,
    (list) => {
      chosen.value = list.find(isWanted) ?? list[0]
    },
    { immediate: true },
  )
  return chosen
}
