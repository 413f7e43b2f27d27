import { computed, ref, watch } from 'vue'
import { toast } from '@mall/dialogs/toast'
import { useGoods } from '@mall/goods/useGoods'
import { newest } from '@shared/newest'
import { useRecord } from '@shared/useRecord'
import type { FitmentCarInfo } from '../fitmentCar'
import {
  type FittedCategory,
  type FittedQuery,
  getFittedCategories,
  searchFittedGoods,
} from './api'
import {
  attributesOf,
  type SpecAttribute,
  type SpecGroup,
  type Specification,
} from './specification'

/** The places of the chosen category and those above it, in their lists. */
type Places = [first: number, second: number, third: number]

/** The maintenance goods that fit a car, one category of their tree at a time. */
export function useFittedGoods(firstCar?: FitmentCarInfo) {
  const car = ref(firstCar)
  const [tree, treeLoading] = useRecord('categories', getFittedCategories)

  const places = ref<Places>([0, 0, 0])
  let placesBefore = places.value
  const path = computed(() => {
    const found: FittedCategory[] = []
    for (const place of places.value) {
      const category = (found.length ? found.at(-1)!.childrenList : tree.value)?.[place]
      if (!category) break
      found.push(category)
    }
    return found
  })

  /** What the user has answered, by category. */
  const answered = new Map<string | null, Specification>()
  /** The questions on the screen. A load that needs the answers waits for them. */
  const questions = ref<Specification & { isRequired: boolean }>()

  const isKnown = ref(false)
  const begin = newest()

  async function search(asked: FittedQuery) {
    const isNewest = begin()
    const found = await searchFittedGoods(asked)
    if (!found?.adaptationCategoryV2?.length) return found && (found.searchProducts ?? {})
    if (isNewest()) ask(found.adaptationCategoryV2)
    // The answers, or another category, begin another search.
    return new Promise<never>(() => {})
  }

  const nothing = {
    tid: '',
    adaptationCategoryId: null as string | null,
    adaptationAttributeReqs: [] as SpecAttribute[],
    filterCondition: { couponId: '', hourReach: false },
  }
  const [query, list] = useGoods(nothing, search, () => isKnown.value)
  const atFirst = query.value

  /** Filters and order begin anew with each category. */
  function show() {
    const id = path.value.at(-1)?.id ?? null
    const specification = answered.get(id)
    query.value = {
      ...atFirst,
      addressId: query.value.addressId,
      tid: car.value?.tid ?? '',
      adaptationCategoryId: id,
      adaptationAttributeReqs: specification ? attributesOf(specification) : [],
    }
    isKnown.value = true
  }
  watch(tree, (found) => found && show())

  function ask(groups: SpecGroup[]) {
    questions.value = { groups, chosen: groups.map(() => 0), isRequired: true }
  }

  return {
    car,
    tree,
    treeLoading,
    path,
    places,
    query,
    list,
    questions,

    /** Chooses a category by its level and place; false while the goods of another are loading. */
    choose(level: number, place: number) {
      if (list.loading) return false
      placesBefore = places.value
      places.value = places.value.map((before, other) => {
        if (other === level) return place
        return other < level ? before : 0
      }) as Places
      show()
      return true
    },

    changeCar(choice: FitmentCarInfo) {
      car.value = choice
      places.value = [0, 0, 0]
      questions.value = undefined
      answered.clear()
      if (tree.value) show()
    },

    /** Asks again, with what was answered before. */
    askAgain() {
      const before = answered.get(query.value.adaptationCategoryId)
      if (before) questions.value = { ...before, isRequired: false }
    },

    answer(chosen: number[]) {
      const specification = { groups: questions.value!.groups, chosen }
      answered.set(query.value.adaptationCategoryId, specification)
      questions.value = undefined
      query.value = { ...query.value, adaptationAttributeReqs: attributesOf(specification) }
    },

    /** Without the answers that a category needs, the user is back at the one before. */
    giveUp() {
      if (questions.value?.isRequired) {
        if (String(placesBefore) === String(places.value)) {
          return toast('该类目下必须选择规格才能搜索商品哦')
        }
        places.value = placesBefore
        show()
      }
      questions.value = undefined
    },
  }
}
