import { toRaw } from 'vue'

const keys = new WeakMap<object, number>()
let last = 0

/** Tells a form's rows apart: new ones have no id yet, and the same goods may stand there twice. */
export function keyOf(row: object) {
  const record = toRaw(row)
  if (!keys.has(record)) keys.set(record, ++last)
  return keys.get(record)!
}
