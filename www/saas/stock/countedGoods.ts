import type { PlanLine, SubmittedLine } from './count-tasks/api'

/** Goods as pages show them, wherever their count comes from. */
export interface CountedGoods {
  name: string
  stock?: number | null
  /** Nothing while they haven't been counted. */
  counted?: number | null
  difference?: number | null
  /** Where the backend says it; else the difference does. */
  isLoss?: boolean
}

export const ofPlan = (line: PlanLine): CountedGoods => ({
  name: line.proName,
  stock: line.stockNum,
  counted: line.inventoryStockMum,
  difference: line.diffNum,
})

/** Of a task that is still being counted: what nobody has saved yet is no count. */
export const ofOpenTask = (line: PlanLine): CountedGoods => ({
  ...ofPlan(line),
  counted: line.alreadySave ? line.inventoryStockMum : null,
})

export const ofSubmitted = (line: SubmittedLine): CountedGoods => ({
  name: line.name,
  stock: line.systemNum,
  counted: line.countNum,
  difference: line.diffNum,
})

export const isLoss = ({ diffNum }: PlanLine) => (diffNum ?? 0) < 0
