import { pageFrame } from '@saas/components/outside/fullFrame'
import { marketingLink } from './customersPages'

/** The customers' page of what isn't saved yet, by the key that the backend gives. It names itself. */
export function usePreview(page: 'seckill' | 'luckyDraw') {
  pageFrame.onFrameMessage<{ event?: string; data?: unknown } | null>((message) => {
    if (message?.event === 'documentTitleChange') document.title = String(message.data)
  })
  return (key: string) => pageFrame.open(marketingLink(`/${page}/preview/${key}`))
}
