import { useShopStore } from '@saas/frame/session/shops/store'
import type { Id } from '@saas/frame/types'
import {
  END_OF_DAY,
  formatDate,
  parseTime2Date,
  parseTime2Str,
  type Time,
} from '@saas/frame/utils/timeUtils'
import { validateMobile } from '@saas/frame/utils/validators'
import { type ActivityDraft, type ActivityItem, getActivity, getActivityTemplate } from './api'
import type { ActivityItems } from './items'

/** An activity in its form. */
export type ActivityForm = Omit<ActivityDraft, 'items'> & ActivityItems

const FIRST_MOMENT = 'YYYY-MM-DD 00:00:00'

const newActivity = (): ActivityForm => ({
  activityTitle: '',
  activityIntroduce: '',
  picUrl: '',
  startTime: '',
  endTime: '',
  activeType: 0,
  activeDays: '',
  activeDate: '',
  applyNumber: -1,
  hotline: '',
  payType: true,
  type: 0,
  companyId: 0,
  services: [],
  goods: [],
})

/** What the form takes over from a stored activity or a template: the rest isn't sent again. */
function formOf(stored: Omit<ActivityDraft, 'items'>): ActivityForm {
  const form = newActivity()
  const own = Object.entries(stored).filter(([name, value]) => name in form && value != null)
  return Object.assign(form, Object.fromEntries(own))
}

const itemOf = ({ goodsId, goodsCode, goodsName, goodsType, ...item }: ActivityItem) => ({
  goodsId,
  goodsCode,
  goodsName,
  goodsType,
  itemQuantity: item.itemQuantity,
  originalPrice: item.originalPrice,
  actualPrice: item.actualPrice,
})

async function editActivity(id: Id): Promise<ActivityForm | undefined> {
  const stored = await getActivity(id)
  if (!stored) return undefined
  const items = stored.items.map(itemOf)
  return {
    ...formOf(stored),
    id: stored.id,
    services: items.filter(({ goodsType }) => goodsType !== 0),
    goods: items.filter(({ goodsType }) => goodsType === 0),
  }
}

/** The shop's phone, if it is one that an activity can have. */
async function proposedHotline() {
  const shops = useShopStore()
  // Only a proposal: without it the form opens all the same.
  await shops.getDetailById().catch(() => {})
  const phone = shops.currentStore.clientAppointPhone ?? ''
  return validateMobile(phone) ? phone : ''
}

/** Templates are used for years: an activity of last spring would be over when it begins. */
const unlessPast = (day: Time) => (formatDate(day) < formatDate(new Date()) ? '' : String(day))

/** The stored activity of that id, or a new one, which a template may begin. */
export async function beginActivity({ id, templateid }: { id?: Id; templateid?: Id }) {
  if (id) return editActivity(id)
  const hotline = await proposedHotline()
  if (!templateid) return { ...newActivity(), hotline }
  const template = await getActivityTemplate(templateid)
  return (
    template && {
      ...formOf(template),
      hotline: template.hotline || hotline,
      startTime: unlessPast(template.startTime),
      endTime: unlessPast(template.endTime),
      activeDate: unlessPast(template.activeDate),
      activityTemplateId: template.id,
    }
  )
}

/** The last valid day, when a date takes the place of the days after signing up. */
export function lastDayOf({ endTime, activeDays }: Pick<ActivityForm, 'endTime' | 'activeDays'>) {
  const day = endTime && activeDays ? parseTime2Date(endTime) : new Date()
  if (endTime && activeDays) day.setDate(day.getDate() + activeDays)
  return parseTime2Str(day, END_OF_DAY)
}

/** The form as it is saved. */
export function activityOf({ services, goods, ...form }: ActivityForm): ActivityDraft {
  const isUntilDay = form.activeType === 1
  return {
    ...form,
    startTime: parseTime2Str(form.startTime, FIRST_MOMENT),
    endTime: parseTime2Str(form.endTime, END_OF_DAY),
    activeDays: isUntilDay ? null : form.activeDays,
    activeDate: isUntilDay ? parseTime2Str(form.activeDate, END_OF_DAY) : null,
    items: [...goods, ...services],
    ...(form.id && { updateTime: parseTime2Str() }),
  }
}
