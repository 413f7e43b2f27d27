/** The kind that a code's field has on our side, by its name. */
export type Codes = Record<string, NumberConstructor | StringConstructor>

const isCode = (value: unknown) =>
  typeof value === 'number' || (typeof value === 'string' && value.trim() !== '')

/**
 * Backends send the same code as a number here and as a text there. Gives the fields with these
 * names the kind that pages compare with, however deep they lie; what is no code stays as it is.
 */
export function readCodes(answer: unknown, codes: Codes) {
  if (!(answer instanceof Object)) return
  const record = answer as Record<string, unknown>
  for (const [name, value] of Object.entries(record)) {
    const read = Object.hasOwn(codes, name) && isCode(value) ? codes[name]!(value) : undefined
    if (read !== undefined && !Number.isNaN(read)) record[name] = read
    else readCodes(value, codes)
  }
}
