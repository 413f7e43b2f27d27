import dayjs from 'dayjs'
import { picture } from '../../pictures'

export const path = '/api/store-saas-marketing'

/** The time of day on the day so many days from now. */
export const day = (fromNow: number, time = '00:00:00') =>
  dayjs().add(fromNow, 'day').format(`YYYY-MM-DD ${time}`)

/** The picture of a mini-program code. */
export const codePicture = picture('two-dimensional-code')
