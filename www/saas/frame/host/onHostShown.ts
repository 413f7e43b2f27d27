import { onScopeDispose } from 'vue'
import { Bus } from '../bus'

/** The user comes back to the pages: from a page of the host's own, in the morning, or signed in again. */
export function onHostShown(act: () => unknown) {
  Bus.on('zlappshow', act)
  onScopeDispose(() => Bus.off('zlappshow', act))
}
