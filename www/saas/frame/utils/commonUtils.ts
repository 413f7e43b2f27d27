export { useDebounceFn as debounce, useThrottleFn as throttle } from '@vueuse/core'
export { CUserInfo } from './userInfo'

const agentHas = (marker: string) => navigator.userAgent.includes(marker)

export const isInApp = () => agentHas('PRT')
export const isAndroid = () => agentHas('PRT/ANDROID')
export const isIOS = () => isInApp() && !isAndroid()

/** The host's version; empty when it tells none. `hostGate` compares it. */
export function appVersion(): string {
  const marker = isAndroid() ? /PRT\/ANDROID-([\d.]+)/ : /PRT\/IOS-([\d.]+)/
  return marker.exec(navigator.userAgent)?.[1] ?? ''
}

export const delay = (ms = 0) => new Promise<void>((resolve) => setTimeout(resolve, ms))

const isRecord = (value: unknown) =>
  typeof value === 'object' &&
  value !== null &&
  [Object.prototype, null].includes(Object.getPrototypeOf(value))

function copy(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(copy)
  if (!isRecord(value)) return value
  return Object.fromEntries(Object.entries(value as object).map(([key, item]) => [key, copy(item)]))
}

/**
 * Copies lists and plain records all the way down and takes over everything else. Unlike
 * `structuredClone` it accepts reactive state and functions.
 */
export function deepClone<Value extends object>(value: Value): Value {
  if (!value) throw new Error('error arguments')
  return copy(value) as Value
}
