import { inBound } from './inBound'
import { outBound } from './outBound'

/** The pages' addresses say which of them is meant. */
export const sides = { inBound, outBound }

export type SideName = keyof typeof sides
