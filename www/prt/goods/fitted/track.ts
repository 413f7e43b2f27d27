import { scTrack } from '../../frame/scTrack'

export const track = (event: string, facts?: { desc?: string; index?: number }) =>
  scTrack(`商品适配-${event}`, { pageTitle: '商品适配页面', ...facts })
