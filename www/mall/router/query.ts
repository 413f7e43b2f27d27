import { type LocationQueryRaw, useRoute } from 'vue-router'

/** A query as an address can hold it: records and lists as JSON text. */
export const queryOf = (values: object): LocationQueryRaw =>
  Object.fromEntries(
    Object.entries(values).map(([key, value]) => [
      key,
      value instanceof Object ? JSON.stringify(value) : value,
    ]),
  )

/** The texts in the page's address: `const { enquiryNo = '' } = usePageQuery()`. */
export const usePageQuery = (): Record<string, string | undefined> =>
  Object.fromEntries(
    Object.entries(useRoute().query).map(([key, value]) => [key, [value].flat().pop() ?? '']),
  )

/** The record that a page was handed, as such or as JSON text. */
export function recordIn<Item extends object>(value: unknown): Item | undefined {
  try {
    const record: unknown = typeof value === 'string' ? JSON.parse(value) : value
    return record instanceof Object ? (record as Item) : undefined
  } catch {
    return undefined
  }
}
