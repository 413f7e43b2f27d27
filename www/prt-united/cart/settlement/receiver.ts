import type { Receiver } from './settleInfo'

const isBlank = (text?: string) => !text?.trim()

export const isIncomplete = ({ name, phone }: Receiver) => isBlank(name) || isBlank(phone)

/** Why nothing can be sent to the receiver. */
export function receiverError(receiver: Receiver) {
  if (isIncomplete(receiver)) return '请完善收货人信息'
  return /^1[3-9]\d{9}$/.test(receiver.phone!) ? undefined : '收货人信息格式不正确'
}

/** The address as orders carry it. */
export const sentTo = (address: object | null | undefined, { name, phone }: Receiver) => ({
  ...address,
  contacts: name,
  phone,
})

export const technicianOf = ({ name, phone, uid }: Receiver) => ({
  technicianName: name,
  technicianPhone: phone,
  technicianId: uid,
})
