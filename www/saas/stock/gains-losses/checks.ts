import type { StockCheck } from '../ProductLine.vue'
import type { GainLossLine } from './api'

export const checkOf = (line: GainLossLine): StockCheck => ({
  skuName: line.skuName,
  unit: line.unit,
  stkQty: line.stkQty,
  actualQty: line.countQty,
  locCode: line.code,
  updateBy: line.checkWho,
  result: line.ext.checkResultLabel,
  reason: line.reasonDescr,
})

export const isUndecided = ({ checkResult }: GainLossLine) => !checkResult
