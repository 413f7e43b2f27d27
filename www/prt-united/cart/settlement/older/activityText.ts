import { dateHelper } from '@mall/utils/dates'
import { enums } from '../../../frame/enums'
import type { FreightActivity } from './api'

/** What a freight activity grants, in markup. */
export function activityText(
  activity: FreightActivity | null | undefined,
  timeText: (time: FreightActivity['activityStart']) => string = dateHelper.format,
) {
  if (!activity) return ''
  const { activityId, activityType, ruleDesc, activityStart, activityEnd } = activity
  const period = [activityStart, activityEnd].map((time) => timeText(time)).join(' - ')
  return [
    `活动类型：${activityType ? enums.activityType[activityType] : ''}`,
    `活动规则：${ruleDesc ?? ''}`,
    activityId && `活动时间：${period}`,
  ]
    .filter(Boolean)
    .join('<br/>')
}
