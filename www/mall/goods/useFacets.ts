import { computed, reactive, type Ref, type ShallowRef, shallowRef, watch } from 'vue'
import { newest } from '@shared/newest'
import type { ChosenFacets, GoodsQuery } from './goods'

/** A category or a brand. */
export interface Facet {
  codeId: string
  codeName: string
  /** How many goods it has under the other choices. */
  productCount?: number | null
}

export interface Attribute {
  attributeId: string
  attributeValue: string
}

export interface AttributeGroup {
  attrName: string
  items: Attribute[]
}

/** The sizes of a tyre width, from aspect ratio to rim. */
export interface TyreWidth {
  width: string
  aspectRatioList?: { aspectRatio: string; rimList?: { rim: string }[] | null }[] | null
}

export interface Attributes {
  attrGroups?: AttributeGroup[] | null
  tireSizes?: TyreWidth[] | null
}

/** Where a list's facets come from; each body is the list's query with what is chosen so far. */
export interface FacetRequests {
  categories: (body: GoodsQuery) => Promise<Facet[] | null>
  brands: (body: GoodsQuery) => Promise<Facet[] | null>
  /** Of the category `catalogId`. */
  attributes: (body: GoodsQuery & { catalogId: string }) => Promise<Attributes | null>
}

/** Tyres: their attributes are offered before a category is chosen. */
const attributedCategories = ['301', '302', '705']

/** Values of one attribute may share its id. */
export const isChosenIn = ({ attr }: ChosenFacets, { attributeId, attributeValue }: Attribute) =>
  attr.some(({ key, value }) => key === attributeId && value === attributeValue)

/** The choices with another one of a group, or with none of it. */
export const withAttribute = ({ attr }: ChosenFacets, group: AttributeGroup, one?: Attribute) => [
  ...attr.filter(({ key }) => !group.items.some(({ attributeId }) => attributeId === key)),
  ...(one ? [{ key: one.attributeId, value: one.attributeValue }] : []),
]

/**
 * The answer to a body that changes: the newest wins, and a failed request leaves what is there.
 * Without a body there is `none`.
 */
export function useAnswer<Body extends object, Answer>(
  body: () => Body | undefined,
  load: (body: Body) => Promise<Answer>,
  none: Answer,
) {
  const begin = newest()
  const answer = shallowRef(none)
  watch(
    // The order changes no facet.
    () => JSON.stringify({ ...body(), sortType: undefined }),
    async () => {
      const isNewest = begin()
      const wanted = body()
      const found = wanted ? await load(wanted).catch(() => undefined) : none
      if (found !== undefined && isNewest()) answer.value = found
    },
    { immediate: true },
  )
  return answer
}

/** What the user has chosen stays in sight, also when no goods have it any more. */
function keepingChosen<Row extends object>(
  found: Row[] | null | undefined,
  before: Row[],
  isChosen: (row: Row) => boolean,
  nameOf: (row: Row) => string,
) {
  const names = new Set(found?.map(nameOf))
  const missing = before.filter((row) => isChosen(row) && !names.has(nameOf(row)))
  return [...missing.map((row) => ({ ...row, productCount: 0 })), ...(found ?? [])]
}

/**
 * The categories and brands of a query, and what the user chooses among them. The query's attributes
 * belong to its category: with another one they don't count.
 */
export function useCategories(query: GoodsQuery, requests: FacetRequests) {
  const { category, brand, attr } = query.queryCondition
  const chosen = reactive<ChosenFacets>({
    category: [...category],
    brand: [...brand],
    attr: [...attr],
  })

  function chooseCategory(codes: string[]) {
    chosen.category = codes
    chosen.attr = codes[0] === category[0] ? [...attr] : []
  }

  /** A facet's counts go by the choices in the others, never by its own. */
  const bodyWith = (changes: Partial<ChosenFacets>): GoodsQuery => ({
    ...query,
    queryCondition: { ...query.queryCondition, ...chosen, ...changes },
  })

  /** Those that haven't been answered once. */
  const awaited = reactive(new Set(['category', 'brand']))

  const useFacet = (kind: 'category' | 'brand', load: FacetRequests['brands']) => {
    const ask = (body: GoodsQuery) => load(body).finally(() => awaited.delete(kind))
    const isChosen = ({ codeId }: Facet) => chosen[kind].includes(codeId)
    const rows: ShallowRef<Facet[]> = useAnswer(
      () => bodyWith({ [kind]: [] }),
      async (body) => keepingChosen(await ask(body), rows.value, isChosen, (row) => row.codeId),
      [],
    )
    return rows
  }

  return {
    chosen,
    bodyWith,
    awaited,
    categories: useFacet('category', requests.categories),
    brands: useFacet('brand', requests.brands),
    /** Without a code all categories are wanted. */
    toggleCategory(code?: string) {
      chooseCategory(code === undefined || chosen.category.includes(code) ? [] : [code])
    },
    toggleBrand(code: string) {
      chosen.brand = chosen.brand.includes(code)
        ? chosen.brand.filter((other) => other !== code)
        : [...chosen.brand, code]
    },
    reset() {
      chooseCategory([])
      chosen.brand = []
    },
  }
}

/** The attributes of a query's category; without one, of the tyres that are listed. */
export function useAttributes(
  query: () => GoodsQuery,
  listed: Readonly<Ref<Facet[]>>,
  requests: FacetRequests,
) {
  const catalogId = computed(
    () =>
      query().queryCondition.category[0] ??
      listed.value.find(({ codeId }) => attributedCategories.includes(codeId))?.codeId,
  )
  const attributes: ShallowRef<Attributes> = useAnswer(
    () => (catalogId.value ? { catalogId: catalogId.value, ...query() } : undefined),
    async (body) => {
      const found = await requests.attributes(body)
      // No goods match what is chosen: it stays in sight.
      if (!found && body.queryCondition.attr.length) return attributes.value
      const attrGroups = keepingChosen(
        found?.attrGroups?.filter(({ items }) => items?.length),
        attributes.value.attrGroups ?? [],
        ({ items }) => items.some((item) => isChosenIn(query().queryCondition, item)),
        (group) => group.attrName,
      )
      return { ...found, attrGroups }
    },
    {},
  )
  // Those of another category mustn't be chosen while the new ones are on their way.
  watch(catalogId, () => (attributes.value = {}), { flush: 'sync' })
  return attributes
}

/** Categories, brands and attributes, all of which follow each choice. */
export function useFacets(query: GoodsQuery, requests: FacetRequests) {
  const choice = useCategories(query, requests)
  const { chosen } = choice
  return {
    ...choice,
    toggleCategory(code?: string) {
      choice.toggleCategory(code)
      chosen.attr = []
    },
    reset() {
      choice.reset()
      chosen.attr = []
    },
    attributes: useAttributes(() => choice.bodyWith({}), choice.categories, requests),
    toggleAttribute(group: AttributeGroup, one: Attribute) {
      chosen.attr = withAttribute(chosen, group, isChosenIn(chosen, one) ? undefined : one)
    },
  }
}
