/*
 * Puts an activity's type, rule and period into labelled lines, joined for display as markup.
 */
import { dateHelper } from '@mall/utils/dates'
import { enums } from '../../../frame/enums'
import type { FreightActivity } from './api'

/** What a freight activity grants, and when, in markup. */
export function activityText(
  activity: FreightActivity | null | undefined,
  timeText: (time: FreightActivity['activityStart']) => string = dateHelper.format,
  tellsPeriod = true,
) {
  if (!activity) return ''
  const { activityType, ruleDesc, activityStart, activityEnd } = activity
  const lines = [
    `活动类型：${activityType ? enums.activityType[activityType] : ''}`,
    `活动规则：${ruleDesc ?? ''}`,
    `活动时间：${[activityStart, activityEnd].map((time) => timeText(time)).join(' - ')}`,
  ]
  // The period stands last, so cutting to two lines drops just that; unknown values leave their
  // label with nothing after it.
  return lines.slice(0, tellsPeriod ? 3 : 2).join('<br/>')
}
