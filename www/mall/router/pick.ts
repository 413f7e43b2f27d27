import { useIsShown } from '@shared/useIsShown'
import { core } from '../core'
import type { PagePath } from './pages'
import { queryOf } from './query'

/** What a page waits for while the user chooses on another one. */
interface Question {
  /** How many pages lie from the first to the one that asks. */
  depth: number
  answer?: unknown
  settle: (answer: unknown) => void
}

let depth = 0
let open: Question[] = []

function end(question: Question) {
  open = open.filter((other) => other !== question)
  question.settle(question.answer)
}

/** The router tells each time how many pages lie there: a page that is shown again has its answer. */
export function endQuestions(pages: number) {
  depth = pages
  open.filter((question) => question.depth >= pages).forEach(end)
}

/**
 * Lets the user choose on another page, which hands the choice over by `useChoice`:
 *
 *     const reason = await pick<Reason>({ path: '/ApplyReason', query: { orderNo } })
 *
 * The page that asks stays as it is. It goes on when it is shown again, without a choice when the
 * user just went back.
 */
export const pick = <Choice>({ path, query = {} }: { path: PagePath; query?: object }) =>
  new Promise<Choice | undefined>((resolve) => {
    const question: Question = { depth, settle: (answer) => resolve(answer as Choice | undefined) }
    open.push(question)
    void core.open('push', { path, query: queryOf(query) }).then((refusal) => {
      if (refusal) end(question)
    })
  })

/**
 * In the page that `pick` opened: the function that hands the choice over and goes back to the page
 * that asked, also past pages in between.
 */
export function useChoice<Choice>() {
  const isShown = useIsShown()
  return (choice: Choice) => {
    const question = open.at(-1)
    if (!isShown.value || (question && 'answer' in question)) return
    if (question) question.answer = choice
    // Opened by a link or loaded anew, the page has nobody to answer.
    core.back(question ? question.depth - depth : -1)
  }
}
