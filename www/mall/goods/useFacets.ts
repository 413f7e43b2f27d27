import { computed, reactive, shallowRef, watch } from 'vue'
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

/** Where a list's facets come from; each body is the list's query with what is chosen so far. */
export interface FacetRequests {
  categories: (body: GoodsQuery) => Promise<Facet[] | null>
  brands: (body: GoodsQuery) => Promise<Facet[] | null>
  /** Of the category `catalogId`. */
  attributes: (
    body: GoodsQuery & { catalogId: string },
  ) => Promise<{ attrGroups?: AttributeGroup[] | null } | null>
}

/** Tyres: their attributes are offered before a category is chosen. */
const attributedCategories = ['301', '302', '705']

/**
 * Answers follow their body, the newest wins, and a failed request leaves what is there. What the
 * user has chosen stays in sight, also when no goods have it any more.
 */
function useRows<Body extends object, Row extends object>(
  body: () => Body | undefined,
  load: (body: Body) => Promise<Row[]>,
  isChosen: (row: Row) => boolean,
  isSame: (one: Row, other: Row) => boolean,
) {
  const begin = newest()
  const rows = shallowRef<Row[]>([])
  watch(
    () => JSON.stringify(body()),
    async () => {
      const isNewest = begin()
      const wanted = body()
      const answer = wanted ? await load(wanted).catch(() => undefined) : []
      if (!answer || !isNewest()) return
      const missing = rows.value.filter(
        (row) => isChosen(row) && !answer.some((other) => isSame(row, other)),
      )
      rows.value = [...missing.map((row) => ({ ...row, productCount: 0 })), ...answer]
    },
    { immediate: true },
  )
  return rows
}

const isSameFacet = (one: Facet, other: Facet) => one.codeId === other.codeId

/** The facets of a query, and what the user chooses among them before the list takes it over. */
export function useFacets(query: GoodsQuery, requests: FacetRequests) {
  const { category, brand, attr } = query.queryCondition
  const chosen = reactive<ChosenFacets>({
    category: [...category],
    brand: [...brand],
    attr: [...attr],
  })

  /** A facet's counts go by the choices in the others, never by its own. */
  const bodyWith = (changes: Partial<ChosenFacets>): GoodsQuery => ({
    ...query,
    queryCondition: { ...query.queryCondition, ...chosen, ...changes },
  })

  const categories = useRows(
    () => bodyWith({ category: [] }),
    async (body) => (await requests.categories(body)) ?? [],
    ({ codeId }) => chosen.category.includes(codeId),
    isSameFacet,
  )
  const brands = useRows(
    () => bodyWith({ brand: [] }),
    async (body) => (await requests.brands(body)) ?? [],
    ({ codeId }) => chosen.brand.includes(codeId),
    isSameFacet,
  )

  const attributed = computed(
    () =>
      chosen.category[0] ??
      categories.value.find(({ codeId }) => attributedCategories.includes(codeId))?.codeId,
  )
  const isChosenAttribute = (id: string) => chosen.attr.some(({ key }) => key === id)
  const groups = useRows(
    () => (attributed.value ? { catalogId: attributed.value, ...bodyWith({}) } : undefined),
    async (body) => (await requests.attributes(body))?.attrGroups ?? [],
    ({ items }) => items.some(({ attributeId }) => isChosenAttribute(attributeId)),
    (one, other) => one.attrName === other.attrName,
  )

  return {
    chosen,
    categories,
    brands,
    groups,
    isChosenAttribute,
    /** Without a code all categories are wanted. */
    toggleCategory(code?: string) {
      chosen.category = code === undefined || chosen.category.includes(code) ? [] : [code]
      chosen.attr = []
      groups.value = []
    },
    toggleBrand(code: string) {
      chosen.brand = chosen.brand.includes(code)
        ? chosen.brand.filter((other) => other !== code)
        : [...chosen.brand, code]
    },
    /** One of each group. */
    toggleAttribute({ items }: AttributeGroup, { attributeId, attributeValue }: Attribute) {
      const others = chosen.attr.filter(
        ({ key }) => !items.some((item) => item.attributeId === key),
      )
      chosen.attr = isChosenAttribute(attributeId)
        ? others
        : [...others, { key: attributeId, value: attributeValue }]
    },
    reset: () => Object.assign(chosen, { category: [], brand: [], attr: [] }),
  }
}
