import type { InjectionKey } from 'vue'

/** Leads from a page to the one before it, or out, for parts that the products share. Each provides its own. */
export const wayBackKey: InjectionKey<() => unknown> = Symbol('wayBack')
