import { shallowRef } from 'vue'
import type { StackedPage } from './pageStack'

/**
 * The page that the user is on; none while they change to another. Loading toasts, questions and
 * requests belong to the page they began on.
 */
export const shownPage = shallowRef<StackedPage>()

/** Gives what tells, later, whether the user is still on the page that is shown now. */
export function staying() {
  const page = shownPage.value
  return () => shownPage.value === page
}
