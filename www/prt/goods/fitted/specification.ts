/** What goods of some categories must match besides the car, as the backend names it. */
export interface SpecAttribute {
  partType?: unknown
  propertyName?: string
  propertyValue?: string
  relationId?: unknown
}

/** A question with its answers, of which the user chooses one. */
export interface SpecGroup {
  propertyName: string
  propertyValues: {
    propertyValue: string
    imageUrl?: string | null
    selectPropertyValues?: SpecAttribute[] | null
  }[]
}

/** The questions of a category, and the place of the chosen answer of each. */
export interface Specification {
  groups: SpecGroup[]
  chosen: number[]
}

/** What the chosen answers put into a search. */
export const attributesOf = ({ groups, chosen }: Specification): SpecAttribute[] =>
  groups
    .flatMap(
      ({ propertyValues }, place) => propertyValues[chosen[place]!]?.selectPropertyValues ?? [],
    )
    .map(({ partType, propertyName, propertyValue, relationId }) => ({
      partType,
      propertyName,
      propertyValue,
      relationId,
    }))
