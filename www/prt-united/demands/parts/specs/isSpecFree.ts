import { toast } from '@mall/dialogs/toast'
import type { SpecialParameter } from '../../newDemand'
import { useDemandStore } from '../../store'
import { enquiryPartsLimitCheckForTire } from './api'

/** A tyre size is asked for once: not by another part here, nor by an open demand of the car. */
export async function isSpecFree(stdName: string, specs: SpecialParameter[]) {
  const { partsAdded, carInfo } = useDemandStore()
  const value = specs[0]?.propertyValue
  const isTaken = partsAdded.some(
    ({ itemName, tireGroup, specialParameters }) =>
      tireGroup &&
      itemName !== stdName &&
      specialParameters?.some(({ propertyValue }) => propertyValue === value),
  )
  if (isTaken) {
    toast('不可重复添加相同轮胎规格')
    return false
  }
  const check = await enquiryPartsLimitCheckForTire(carInfo, stdName, specs)
  if (check?.checkReslt) return true
  const refusal = '该轮胎规格已存在有效询价单（该车当前仅可发起一次询价）'
  toast(check?.checkResultDesc || refusal, { duration: 3000 })
  return false
}
