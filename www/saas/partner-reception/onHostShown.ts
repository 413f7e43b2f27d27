import { onScopeDispose } from 'vue'
import { Bus } from '@saas/frame/bus'

/** The user comes back to the pages: from a page of the host's own, or in the morning. */
export function onHostShown(act: () => unknown) {
  Bus.on('zlappshow', act)
  onScopeDispose(() => Bus.off('zlappshow', act))
}
