import type { Id } from '@saas/frame/types'
import {
  type DeletedPrize,
  getLuckyActivity,
  type LuckyContent,
  type LuckyDraft,
  type LuckyPrize,
} from './api'
import { type PrizeForm, storedPrize } from './prizes'

/** A prize wheel in its form. */
export interface LuckyForm extends LuckyContent {
  actId?: Id
  prizes: PrizeForm[]
  /** What was on the wheel before. Others may have added prizes meanwhile: these aren't the form's. */
  earlier: PrizeForm[]
  /** How often "谢谢参与" comes up. */
  thinkNumber: number | ''
}

const newLuckyActivity = (): LuckyForm => ({
  activityTitle: '',
  headImage: '',
  startTime: '',
  endTime: '',
  rulesInfo: '',
  defaultNum: '',
  maxShareNum: '',
  prizes: [],
  earlier: [],
  thinkNumber: '',
})

const isCoupon = ({ type }: LuckyPrize) => type === 2

export async function beginLuckyActivity({
  actCode,
}: {
  actCode?: string
}): Promise<LuckyForm | undefined> {
  if (!actCode) return newLuckyActivity()
  const stored = await getLuckyActivity(actCode)
  if (!stored) return undefined
  const { itemVoList: slots, ...draw } = stored
  return {
    ...draw,
    prizes: slots.filter(isCoupon).map(storedPrize),
    earlier: [],
    thinkNumber: slots.find((slot) => !isCoupon(slot))?.itemNum ?? '',
  }
}

/** The draw as customers would see it. */
export const luckyActivityOf = ({
  prizes,
  earlier: _earlier,
  thinkNumber,
  ...draw
}: LuckyForm): LuckyDraft => ({
  ...draw,
  id: draw.actId,
  type: 1,
  itemVoList: [...prizes, { id: null, name: '谢谢参与', itemNum: thinkNumber || 0, type: 1 }],
})

const isSameSlot = (one: LuckyPrize, other: LuckyPrize) =>
  one.type === other.type && (!isCoupon(one) || String(one.couponId) === String(other.couponId))

/**
 * The same as it is saved in place of the stored slots: the backend also has to be told what was
 * deleted. A new prize may be stored already, by an attempt that got no answer: it is the same one.
 */
export function savedLuckyActivityOf(
  form: LuckyForm,
  stored: LuckyPrize[] = [],
): LuckyDraft<LuckyPrize | DeletedPrize> {
  const draw = luckyActivityOf(form)
  const known = new Set(form.prizes.map(({ id }) => String(id)))
  const others = stored.filter(({ id }) => !known.has(String(id)))
  const slots = draw.itemVoList.map((slot) => ({
    ...slot,
    id: slot.id ?? others.find((other) => isSameSlot(other, slot))?.id ?? null,
  }))
  const deleted = others.filter(
    (other) =>
      form.earlier.some((prize) => isSameSlot(prize, other)) &&
      !slots.some(({ id }) => id === other.id),
  )
  return {
    ...draw,
    itemVoList: [...slots, ...deleted.map(({ id }) => ({ id: id!, isDelete: true as const }))],
  }
}
