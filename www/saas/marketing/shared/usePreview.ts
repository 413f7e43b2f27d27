import { pageFrame } from '@saas/components/outside/fullFrame'
import { marketingLink } from './customersPages'

/** Lets the customers' pages that this page shows name themselves. */
export const useFramesTitle = () =>
  pageFrame.onFrameMessage<{ event?: string; data?: unknown } | null>((message) => {
    if (message?.event === 'documentTitleChange') document.title = String(message.data)
  })

/** The customers' page of what isn't saved yet, by the key that the backend gives. */
export function usePreview(page: 'seckill' | 'luckyDraw') {
  useFramesTitle()
  return (key: string) => pageFrame.open(marketingLink(`/${page}/preview/${key}`))
}
