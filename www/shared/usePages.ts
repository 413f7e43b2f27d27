import { reactive } from 'vue'
import { newest } from './newest'

export interface Page<Row> {
  rows: Row[]
  /** How many rows the whole query has, where the backend tells. */
  total?: number
}

/**
 * A list that loads page by page. It moves on only when its page has arrived: a failed page is
 * asked for again by the next `next()`, never skipped. It ends with an empty page, or with as many
 * rows as the total. Late answers are dropped.
 *
 * `restart()` begins another query, `refresh()` the same one again: when it fails, the rows stay.
 * Each of the three resolves with the failure, if there was one.
 *
 * `load` gets the page's number and the rows so far, for backends that page by the last row.
 * `onPage` sees the answers that count.
 */
export function usePages<Answer extends Page<unknown>>(
  load: (page: number, rows: Answer['rows']) => Promise<Answer>,
  { firstPage = 1, onPage }: { firstPage?: number; onPage?: (answer: Answer) => void } = {},
) {
  const begin = newest()
  let running: Promise<unknown> | undefined
  const list = reactive({
    rows: [] as Answer['rows'],
    total: undefined as number | undefined,
    /** The page to ask for next. */
    page: firstPage,
    loading: false,
    failed: false,
    finished: false,
    next,
    refresh,
    restart,
  })

  const ask = (wanted: number) => (running = run(wanted))

  async function run(wanted: number): Promise<unknown> {
    const isNewest = begin()
    const known = list.rows as Answer['rows']
    // Whoever has emptied the list meanwhile (a sign-out does) must not find it filled again.
    const counts = () => isNewest() && list.rows === known
    const before = wanted === firstPage ? [] : known
    Object.assign(list, { loading: true, failed: false })
    try {
      const answer = await load(wanted, before)
      if (!counts()) return undefined
      const { rows, total } = answer
      const all = [...before, ...rows]
      const finished = rows.length === 0 || (total !== undefined && all.length >= total)
      Object.assign(list, { rows: all, total, page: wanted + 1, finished })
      onPage?.(answer)
      return undefined
    } catch (failure) {
      if (!counts()) return undefined
      list.failed = true
      return failure
    } finally {
      if (isNewest()) list.loading = false
    }
  }

  async function next() {
    // Whoever asks during a load waits for it: "done" at once would make a list ask without end.
    if (list.loading) return running
    return list.finished ? undefined : ask(list.page)
  }

  async function refresh() {
    return ask(firstPage)
  }

  async function restart() {
    Object.assign(list, { page: firstPage, finished: false })
    const failure = await ask(firstPage)
    // Rows of the query before it would pass for the answer to this one.
    if (failure) Object.assign(list, { rows: [], total: undefined })
    return failure
  }

  return list
}
