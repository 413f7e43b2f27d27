import type { StaffMember } from '@saas/frame/session/user/api'

/** A member of the staff as an entry of a picker: `value` is the id, `label` the name. */
export interface StaffOption extends Partial<StaffMember> {
  value: string | number
  label: string
}
