import type { Id } from '@saas/frame/types'
import { getLuckyActivity, type LuckyContent, type LuckyDraft, type LuckyPrize } from './api'
import { type PrizeForm, storedPrize } from './prizes'

/** A prize wheel in its form. */
export interface LuckyForm extends LuckyContent {
  actId?: Id
  /** The slots as they are stored. */
  itemVoList: LuckyPrize[]
  /** The coupons as they are to be. */
  prizes: PrizeForm[]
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
  itemVoList: [],
  prizes: [],
  thinkNumber: '',
})

const isCoupon = ({ type }: LuckyPrize) => type === 2
const blankOf = (slots: LuckyPrize[]) => slots.find(({ type }) => type === 1)

export async function beginLuckyActivity({
  actCode,
}: {
  actCode?: string
}): Promise<LuckyForm | undefined> {
  if (!actCode) return newLuckyActivity()
  const stored = await getLuckyActivity(actCode)
  return (
    stored && {
      ...stored,
      prizes: stored.itemVoList.filter(isCoupon).map(storedPrize),
      thinkNumber: blankOf(stored.itemVoList)?.itemNum ?? '',
    }
  )
}

/** The draw as customers would see it. */
export const luckyActivityOf = ({
  itemVoList: stored,
  prizes,
  thinkNumber,
  ...draw
}: LuckyForm): LuckyDraft => ({
  ...draw,
  id: draw.actId,
  type: 1,
  itemVoList: [
    ...prizes,
    { id: blankOf(stored)?.id ?? null, name: '谢谢参与', itemNum: thinkNumber || 0, type: 1 },
  ],
})

/** The same as it is saved: the backend also has to be told what was deleted. */
export function savedLuckyActivityOf(form: LuckyForm): LuckyDraft {
  const draw = luckyActivityOf(form)
  const kept = new Set(form.prizes.map(({ id }) => String(id)))
  const deleted = form.itemVoList.filter((slot) => isCoupon(slot) && !kept.has(String(slot.id)))
  return {
    ...draw,
    itemVoList: [
      ...draw.itemVoList,
      ...deleted.map(({ id }) => ({ id: id!, isDelete: true as const })),
    ],
  }
}
