import type { MaybeRefOrGetter } from 'vue'
import type { RecordName } from '@shared/recordName'
import { useSubmit } from '@shared/useChange'
import type { Loading } from '@shared/useRecord'

/**
 * Sends what a form holds, once: after that, a tap only shows what became of it. The user may have
 * looked at a photo when the answer came.
 */
export function useApplying<Answer>(
  record: MaybeRefOrGetter<RecordName>,
  /** These as for `useSubmit`. */
  { adds, loading }: { adds: string; loading?: Loading },
  /** Gives nothing when the user has something to do first. */
  send: () => Promise<Answer | undefined>,
  show: (answer: Answer) => unknown,
) {
  let answer: Answer | undefined
  return useSubmit(
    record,
    async () => {
      const known = (answer ??= await send())
      return known === undefined ? undefined : () => show(known)
    },
    { adds: () => !answer && adds, loading },
  )
}
