import { oneAtATime } from '@shared/oneAtATime'
import { useIsShown } from '@shared/useIsShown'
import { pageFrame } from '@saas/components/outside/fullFrame'
import { marketingLink } from './customersPages'

/** Lets the customers' pages that this page shows name themselves. */
export const useFramesTitle = () =>
  pageFrame.onFrameMessage<{ event?: string; data?: unknown } | null>((message) => {
    if (message?.event === 'documentTitleChange') document.title = String(message.data)
  })

/** Shows the customers' page of what isn't saved yet, by the key that the backend gives for it. */
export function usePreview(
  page: 'seckill' | 'luckyDraw',
  getKey: () => Promise<string | undefined>,
) {
  useFramesTitle()
  const isShown = useIsShown()
  return oneAtATime(async () => {
    const key = await getKey()
    if (key && isShown.value) pageFrame.open(marketingLink(`/${page}/preview/${key}`))
  })
}
