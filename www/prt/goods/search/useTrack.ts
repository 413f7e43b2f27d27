import { usePageQuery } from '@mall/router/query'
import { scTrack } from '../../frame/scTrack'

/** The search page's events have names of their own while it is a trader's page. */
export function useTrack() {
  const [start, pageTitle] = usePageQuery().traderId
    ? ['店详页', '店铺详情页']
    : ['搜索列表', '搜索页面']
  return (event: string, desc = '') => scTrack(`${start}-${event}`, { pageTitle, desc })
}
