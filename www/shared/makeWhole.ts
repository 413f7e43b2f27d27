/**
 * What an answer has at least. The entry of a list stands for each of its entries:
 *
 *     { records: [{ ext: {} }], total: 0 }
 */
export type Whole = { readonly [field: string]: unknown } | readonly object[]

/**
 * Backends leave out what is empty, or send null for it. Gives an answer the lists and the nested
 * records that pages count on, however deep they lie; what is there stays as it is.
 */
export function makeWhole(answer: unknown, whole: unknown): unknown {
  if (Array.isArray(whole)) {
    const rows: unknown[] = Array.isArray(answer) ? answer.filter((row) => row != null) : []
    return whole.length ? rows.map((row) => makeWhole(row, whole[0])) : rows
  }
  if (!(whole instanceof Object)) return answer ?? whole
  const record = (answer instanceof Object ? answer : {}) as Record<string, unknown>
  for (const [name, part] of Object.entries(whole)) record[name] = makeWhole(record[name], part)
  return record
}
