import { picture } from '../pictures'
import { type Handlers, refuse } from './http'

const icons = ['camera', 'car', 'brake-pads', 'box', 'gas', 'speed']
let stored = 0

/** Stores nothing: each upload gets the next of a few drawn pictures. */
export const uploads: Handlers = {
  'POST /prt-base-service/upload/uploadPubFile': ({ body }) =>
    String(body).includes('name="file"')
      ? picture(icons[stored++ % icons.length]!)
      : refuse(20010, '没有收到图片'),
}
