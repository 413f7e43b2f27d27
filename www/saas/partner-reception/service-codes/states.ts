import type { VerificationRecord } from './api'

/** States of an order whose work hasn't been recorded as done. */
const notInstalled = [
  '0BigCustomerPending',
  '0EvilOrders',
  '0New',
  '0NewPending',
  '0NewPingTuan',
  '0SpecialPending',
  '0WaitCustomerHandle',
  '1Booked',
  '1Booking',
  '1Purchased',
  '2Shipped',
]

export const waitsForInstall = ({ status = '' }: VerificationRecord) =>
  notInstalled.includes(status)

export const lacksPhotos = ({ orderPhotos }: Pick<VerificationRecord, 'orderPhotos'>) =>
  !!orderPhotos.needPhotoStatus && !orderPhotos.photosStatus
