import { onScopeDispose, reactive, shallowRef } from 'vue'
import { useIsShown } from '@shared/useIsShown'

/**
 * Something that the user is asked in a sheet. `ask` waits for the answer; there is none when the
 * sheet is closed, or when the user has left the page before it could open.
 *
 *     const spec = useQuestion<SpecProperty[], SpecChoice>()
 *     const choice = await spec.ask(properties)
 */
export function useQuestion<About, Answer>() {
  const isShown = useIsShown()
  let settle: (answer?: Answer) => void = () => {}

  const question = reactive({
    isOpen: false,
    /** Stays while the sheet closes. */
    about: shallowRef<About>(),
    ask(about: About) {
      question.answer()
      if (!isShown.value) return Promise.resolve(undefined)
      Object.assign(question, { isOpen: true, about })
      return new Promise<Answer | undefined>((resolve) => {
        settle = resolve
      })
    },
    /** For an answer that takes a request: gives what tells whether this is still being asked. */
    staying() {
      const { about } = question
      return () => question.isOpen && question.about === about
    },
    answer(answer?: Answer) {
      question.isOpen = false
      settle(answer)
    },
  })
  onScopeDispose(() => question.answer())
  return question
}
