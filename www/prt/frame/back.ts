import { core } from '@mall/core'
import { closeWebView } from './nativeApi'

/** Goes back in the mall, and from its first page out of it. */
export function back(step: number) {
  if (core.pages().length <= Math.abs(step)) {
    void closeWebView()
    return
  }
  const { href } = location
  core.router.go(step)
  setTimeout(() => {
    // The history held no page to go back to.
    if (location.href === href) void closeWebView()
  }, 50)
}
