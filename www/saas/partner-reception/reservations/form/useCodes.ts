/*
 * Turns the codes that `ask` answers into picker options, which stay empty until `load` has been
 * awaited.
 */
import { shallowRef } from 'vue'
import type { CodeName } from './api'

/** Codes as an `option-picker-field` offers them. */
export function useCodes(ask: () => Promise<CodeName[]>) {
  const options = shallowRef<{ value: string; label: string }[]>([])
  const load = async () => {
    options.value = (await ask()).map(({ code, name }) => ({ value: code, label: name }))
  }
  return { options, load }
}
