import { toast } from '@mall/dialogs/toast'
import { isSuccess } from '@mall/request/createHttp'
import { oneAtATime } from '@shared/oneAtATime'
import { useIsShown } from '@shared/useIsShown'
import type { AddedPart } from '../../newDemand'
import { useDemandStore } from '../../store'
import { useQuestion } from '../../useQuestion'
import type { SpecChoice, SpecQuestion } from '../specs/api'
import {
  demandExistPart,
  type PartMatchRequest,
  type PartRelationRecord,
  sparePartsAttribute,
  sparePartsRelationship,
} from './api'
import { isChosen } from './chosen'
import { type Decided, newPart } from './newPart'
import { isMust, relatedRequest, relationFields } from './relations'

const nameOf = ({ stdPartName, partName, keywords }: PartMatchRequest) =>
  stdPartName || partName || keywords

async function isNewTo(enquiryNo: string, { itemName, itemOe }: Omit<AddedPart, 'key'>) {
  const part = { enquiryNo, oeCode: itemOe || '', partName: itemName }
  const answer = await demandExistPart(part)
  if (answer.data?.isExistPart) toast('添加失败，需求单上已存在', { type: 'error' })
  return isSuccess(answer) && !answer.data?.isExistPart
}

/** A part that is to be added, and the name under which the catalogue knows what belongs with it. */
interface Wanted {
  request: PartMatchRequest
  stdName: string
}

/**
 * How a part gets into the demand: the user settles whether it is the assembly or a component, and
 * its specs; then it is added, and with it what the repair needs besides. `<add-part-sheets>` asks.
 */
export function useAddPart({
  enquiryNo,
  withRelations = true,
}: {
  /** The open demand that gets the parts: one that it has already isn't added. */
  enquiryNo?: string
  withRelations?: boolean
} = {}) {
  const store = useDemandStore()
  const { id } = store
  const isShown = useIsShown()
  const relation = useQuestion<PartRelationRecord[], PartRelationRecord[]>()
  const spec = useQuestion<SpecQuestion, SpecChoice>()

  /** What belongs with a part and isn't chosen yet. */
  async function relatedTo(wanted: Wanted, kind: PartRelationRecord['partRelation']) {
    const { request, stdName: main } = wanted
    const records = await sparePartsRelationship(kind, main, request, store.carInfo)
    return records.filter(({ stdName }) => !isChosen(stdName))
  }

  /** The part itself, or its assembly or component that the user wants. */
  async function settleExtent(
    wanted: Wanted,
  ): Promise<(Wanted & { relations?: Decided }) | undefined> {
    const records = withRelations ? await relatedTo(wanted, 'COMPONENTS') : []
    if (!records.length) return wanted
    const [component] = (await relation.ask(records)) ?? []
    if (!component) return undefined
    // It takes the place of the part that is being edited, but isn't on that part's picture.
    const { sparePartsSelectedInfo } = wanted.request.epcPartsParams ?? {}
    return {
      request: relatedRequest(component),
      stdName: component.stdName,
      relations: {
        ...relationFields(component, wanted.stdName),
        ...(sparePartsSelectedInfo?.isEdit && { epcPartsParams: { sparePartsSelectedInfo } }),
      },
    }
  }

  /** Nothing when the user gives up. */
  async function settleSpecs({ request, stdName }: Wanted): Promise<Decided | undefined> {
    if (!withRelations && !request.epcPartSearchEx?.epcChannelEnum) return {}
    const properties = await sparePartsAttribute(stdName, request, store.carInfo)
    return properties.length ? spec.ask({ stdName, properties }) : {}
  }

  async function put(request: PartMatchRequest, decided: Decided, instead?: AddedPart) {
    const part = await newPart(request, decided)
    if (enquiryNo && !(await isNewTo(enquiryNo, part))) return undefined
    const { mainPartKey } = decided
    const hasMain = !mainPartKey || store.partsAdded.some(({ key }) => key === mainPartKey)
    // The user may be at another demand by now, or have removed the part that this one goes with.
    if (store.id !== id || !hasMain) return undefined
    const { partIndex } = request
    return store.addPart({ ...part, assemblyQuantity: part.itemAmount, partIndex }, instead)
  }

  /** What must be bought with the part comes at once; of the rest the user chooses. */
  async function addCompanions(main: AddedPart, wanted: Wanted) {
    const records = await relatedTo(wanted, 'REPAIR')
    if (!records.length) return
    const add = async (companions: PartRelationRecord[]) => {
      for (const one of companions) {
        const relations = { ...relationFields(one, wanted.stdName), mainPartKey: main.key }
        await put(relatedRequest(one), relations)
      }
    }
    const choice = relation.ask(records)
    await add(records.filter(isMust))
    await add((await choice) ?? [])
  }

  /** For taps that may add a part: one at a time, and the demand isn't sent before they have ended. */
  const byTap = <Args extends unknown[], Result>(action: (...args: Args) => Promise<Result>) =>
    oneAtATime((...args: Args) => {
      const done = action(...args)
      store.adding.push(done)
      return done
    })

  /** Gives the part as it stands in the demand; nothing when it was refused or given up. */
  const add = byTap(
    async (
      request: PartMatchRequest,
      { instead, stdName = nameOf(request) }: { instead?: AddedPart; stdName?: string } = {},
    ) => {
      const extent = await settleExtent({ request, stdName })
      const specs = extent && (await settleSpecs(extent))
      if (!specs) {
        // Who has left couldn't be asked.
        if (!isShown.value && store.id === id) toast(`“${stdName}”还需选择，请重新添加`)
        return undefined
      }
      const added = await put(extent.request, { ...specs, ...extent.relations }, instead)
      if (added && withRelations) await addCompanions(added, extent)
      return added
    },
  )

  return { add, byTap, relation, spec }
}

export type Adding = ReturnType<typeof useAddPart>
