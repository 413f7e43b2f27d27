import { reactive, toRaw } from 'vue'
import { newest } from './newest'

export interface Page<Row> {
  rows: Row[]
  /** How many rows the whole query has, where the backend tells. */
  total?: number
  /** Whether more follow, where it tells that instead: `hasNext: rows.length === pageSize`. */
  hasNext?: boolean
}

/** What a list loads, or has loaded last. */
export type ListTask = 'next' | 'refresh' | 'reload'

/**
 * A list that loads page by page. It moves on only when its page has arrived: a failed page is
 * asked for again by the next `next()`, never skipped. It ends with an empty page, with as many rows
 * received as the total, or without `hasNext`. Late answers are dropped.
 *
 * - `next()` loads the next page.
 * - `refresh()` begins again with the first page. When it fails, the rows stay.
 * - `reload()` loads again all that is shown, so that the user keeps the place and sees what has
 *   changed. When it fails, all stays as it is.
 * - `restart()` begins another query: the rows of the one before go at once.
 * - `retry()` repeats what has failed.
 *
 * Each resolves with the failure, if there was one.
 *
 * `load` gets the page's number and the rows so far, for backends that page by the last row.
 * `rowKey` tells rows apart: new ones at the top push others from one page to the next.
 * `onPage` sees the answers that count.
 */
export function usePages<Answer extends Page<unknown>>(
  load: (page: number, rows: Answer['rows']) => Promise<Answer>,
  {
    firstPage = 1,
    rowKey,
    onPage,
  }: { firstPage?: number; rowKey?: string; onPage?: (answer: Answer) => void } = {},
) {
  const begin = newest()
  let running: Promise<unknown> | undefined
  /** Rows that came more than once included: the total counts by pages. */
  let received = 0
  /** What tells the list's rows apart. */
  let keys = new Set<unknown>()
  const list = reactive({
    rows: [] as Answer['rows'],
    total: undefined as number | undefined,
    /** The page to ask for next. */
    page: firstPage,
    loading: false,
    failed: false,
    /** The backend's own words for the failure. */
    message: undefined as string | undefined,
    finished: false,
    task: 'next' as ListTask,
    next,
    refresh,
    reload,
    restart,
    retry,
  })

  const keyOf = (row: unknown) => (rowKey ? (row as Record<string, unknown>)[rowKey] : undefined)

  function newIn(rows: Answer['rows'], known: Set<unknown>) {
    const fresh = rows.filter((row) => !known.has(keyOf(row)))
    for (const key of fresh.map(keyOf)) if (key != null) known.add(key)
    return fresh
  }

  const ask = (task: ListTask, from: number, to = from) => (running = run(task, from, to))

  async function run(task: ListTask, from: number, to: number): Promise<unknown> {
    const isNewest = begin()
    const shown = list.rows as Answer['rows']
    // Whoever has emptied the list meanwhile (a sign-out does) must not find it filled again.
    const counts = () => isNewest() && list.rows === shown
    Object.assign(list, { task, loading: true, failed: false })
    let rows = from === firstPage ? [] : toRaw(shown)
    let count = from === firstPage ? 0 : received
    const known = from === firstPage ? new Set<unknown>() : keys
    let page = from - 1
    let answer: Answer
    let finished: boolean
    try {
      do {
        answer = await load(++page, rows)
        if (!counts()) return undefined
        const fresh = newIn(answer.rows, known)
        rows = [...rows, ...fresh]
        count += answer.rows.length
        const { total, hasNext } = answer
        // Without a total, a backend that knows no pages would send the same rows for ever.
        const isLast = total === undefined ? !fresh.length : count >= total
        finished = !answer.rows.length || (hasNext === undefined ? isLast : !hasNext)
        onPage?.(answer)
      } while (page < to && !finished)
      received = count
      keys = known
      Object.assign(list, { rows, total: answer.total, page: page + 1, finished })
      return undefined
    } catch (failure) {
      // Of a failed request the user has been told; a fault of the program goes where all others go.
      if (failure instanceof Error) void Promise.reject(failure)
      if (!counts()) return undefined
      list.failed = task !== 'reload'
      list.message = failure instanceof Error ? undefined : (failure as Partial<Error>)?.message
      return failure
    } finally {
      if (isNewest()) list.loading = false
    }
  }

  async function next() {
    // Whoever asks during a load waits for it: "done" at once would make a list ask without end.
    if (list.loading) return running
    return list.finished ? undefined : ask('next', list.page)
  }

  async function refresh() {
    return ask('refresh', firstPage)
  }

  async function reload() {
    return list.rows.length ? ask('reload', firstPage, list.page - 1) : refresh()
  }

  async function restart() {
    Object.assign(list, { rows: [], total: undefined, page: firstPage, finished: false })
    return refresh()
  }

  async function retry() {
    return list.task === 'next' ? next() : refresh()
  }

  return list
}
