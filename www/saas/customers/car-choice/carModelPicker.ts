import { createApp, h, shallowReactive, shallowRef, Teleport } from 'vue'
import VkPopup from '@saas/components/sheets/VkPopup.vue'
import type { CarSelectOptions, CarSelectStep } from '@saas/frame/host/carPicker'
import CarModelLevels from './CarModelLevels.vue'
import { type CatalogueRow, onSelect as loadStep } from './carModelSteps'

type Following = CarSelectStep | undefined

/** The picker while it is open, at the level that the picks have led to. */
interface Opening {
  container?: HTMLElement
  picks: CatalogueRow[]
  /** None while they load. */
  lists?: CatalogueRow[][]
  failed: boolean
  /** The user's answer to this level, which may come before its lists: a way back, or closing. */
  answer: Promise<Following>
  reply: (following?: CarSelectStep) => void
}

const opening = shallowRef<Opening>()

/** Shows the level after these picks, empty at first. */
function enter(mine: Partial<Opening>, picks: CatalogueRow[]): CarSelectStep {
  const answer = new Promise<Following>((reply) => {
    Object.assign(mine, { picks, lists: undefined, failed: false, reply })
  })
  mine.answer = answer
  return {
    level: (picks.length < 5 ? picks.length : 'end') as CarSelectStep['level'],
    value: picks,
    next(lists) {
      if (mine.answer === answer) mine.lists = lists as CatalogueRow[][]
      return answer
    },
  }
}

export async function open({ getContainer }: CarSelectOptions = {}): Promise<CarSelectStep> {
  close()
  mount()
  const mine = shallowReactive<Partial<Opening>>({ container: getContainer?.() })
  const first = enter(mine, [])
  opening.value = mine as Opening
  return first
}

export function close() {
  const closed = opening.value
  opening.value = undefined
  closed?.reply()
}

/**
 * Whoever changes their mind waits for no list, and a list that can't be loaded is asked for again
 * from the picker itself.
 */
export async function onSelect(step: CarSelectStep): Promise<Following> {
  const mine = opening.value
  if (!mine) return undefined
  const { answer } = mine
  const loaded = loadStep(step).catch(() => {
    if (mine.answer === answer) mine.failed = true
    return answer
  })
  return Promise.race([answer, loaded])
}

function choose(picks: CatalogueRow[]) {
  const { reply } = opening.value!
  reply(enter(opening.value!, picks))
  if (picks.length === 5) close()
}

function render() {
  const { container, picks = [], lists, failed = false } = opening.value ?? {}
  const levels = () =>
    h(CarModelLevels, {
      picks,
      lists,
      failed,
      onPick: (row) => choose([...picks, row]),
      onBack: (level) => choose(picks.slice(0, level)),
    })
  return container
    ? h(Teleport, { to: container }, [levels()])
    : h(
        VkPopup,
        { value: !!opening.value, title: '选择车型', height: '85%', onInput: close },
        levels,
      )
}

let mounted = false

function mount() {
  if (mounted) return
  mounted = true
  createApp({ render }).mount(document.createElement('div'))
}
