import { scTrack } from '../../frame/scTrack'

export const track = (event: string) => scTrack(`商详页-${event}`, { pageTitle: '商品详情页' })
