import { reactive, toRaw, watch } from 'vue'
import { newest } from './newest'
import { onUserBack } from './onUserBack'

export interface Page<Row> {
  rows: Row[]
  /** How many rows the whole query has, where the backend tells. */
  total?: number
  /** Whether more follow, where it tells that instead: `hasNext: rows.length === pageSize`. */
  hasNext?: boolean
}

/** What a list loads, or has loaded last. */
export type ListTask = 'next' | 'refresh'

/**
 * A list that loads page by page. It moves on only when its page has arrived: a failed page is
 * asked for again by the next `next()`, never skipped. It ends with an empty page, with as many rows
 * received as the total, or without `hasNext`. Late answers are dropped.
 *
 * - `next()` loads the next page.
 * - `refresh()` begins again with the first page. When it fails, the rows stay.
 * - `reload()` loads again all that is shown, so that the user keeps the place and sees what has
 *   changed. When it fails, all stays as it is. `next()` doesn't wait for it.
 * - `restart()` begins another query: the rows of the one before go at once.
 * - `retry()` repeats what has failed.
 *
 * Each resolves with the failure, if there was one.
 *
 * Where `lookAt(index)` tells which row the user sees, the reload of a long list begins around that
 * row, and resolves once these rows are there.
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
  const beginLoad = newest()
  const beginReload = newest()
  let running: Promise<unknown> | undefined
  /** Where the rows come from. */
  let pages: Answer[] = []
  let lookedAt: number | undefined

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
    lookAt(index: number) {
      lookedAt = index
    },
  })

  // Whoever empties the list (a sign-out does, too) must not find it filled again.
  let shown: Answer['rows'] = []
  watch(
    () => toRaw(list.rows),
    (rows) => {
      if (rows === shown) return
      beginLoad()
      beginReload()
      pages = []
    },
    { flush: 'sync' },
  )

  const keyOf = (row: unknown) => (rowKey ? (row as Record<string, unknown>)[rowKey] : undefined)

  /** Each row once. */
  function rowsOf(some: Answer[]): Answer['rows'] {
    const known = new Set<unknown>()
    return some
      .flatMap(({ rows }) => rows)
      .filter((row) => {
        const key = keyOf(row)
        return key == null || (!known.has(key) && known.add(key))
      })
  }

  /** Whether nothing follows the last of these pages. */
  function isEnd(some: Answer[]) {
    const { rows, total, hasNext } = some.at(-1)!
    if (!rows.length) return true
    if (hasNext !== undefined) return !hasNext
    if (total !== undefined) return some.flatMap((page) => page.rows).length >= total
    return rowsOf(some).length === rowsOf(some.slice(0, -1)).length
  }

  /** The page after these. A backend that knows no pages would send the same one for ever. */
  async function loadAfter(before: Answer[]): Promise<Answer> {
    const answer = await load(firstPage + before.length, rowsOf(before))
    const isNew = JSON.stringify(answer.rows) !== JSON.stringify(before.at(-1)?.rows)
    return isNew || answer.total !== undefined ? answer : { ...answer, rows: [] }
  }

  function show(some: Answer[]) {
    pages = some
    shown = rowsOf(some)
    const { total } = some.at(-1)!
    const page = firstPage + some.length
    Object.assign(list, { rows: shown, total, page, finished: isEnd(some) })
  }

  /** Gives the failure, unless something newer counts by now. */
  async function attempt(isNewest: () => boolean, work: () => Promise<void>): Promise<unknown> {
    try {
      await work()
      return undefined
    } catch (failure) {
      // Of a failed request the user has been told; a fault of the program goes where all others go.
      if (failure instanceof Error) void Promise.reject(failure)
      return isNewest() ? (failure ?? {}) : undefined
    }
  }

  /** Loads the page after these. */
  async function ask(task: ListTask, before: Answer[]) {
    const isNewest = beginLoad()
    Object.assign(list, { task, loading: true, failed: false })
    const failure = await attempt(isNewest, async () => {
      const answer = await loadAfter(before)
      if (!isNewest()) return
      onPage?.(answer)
      // A reload may have brought those before it up to date.
      show([...pages.slice(0, before.length), answer])
      list.loading = false
    })
    if (!failure) return undefined
    const message = failure instanceof Error ? undefined : (failure as Partial<Error>).message
    Object.assign(list, { loading: false, failed: true, message })
    return failure
  }

  async function next() {
    // Whoever asks during a load waits for it: "done" at once would make a list ask without end.
    if (list.loading) return running
    return list.finished ? undefined : (running = ask('next', pages))
  }

  async function refresh() {
    beginReload()
    return (running = ask('refresh', []))
  }

  async function reload() {
    if (!list.rows.length) return refresh()
    const isNewest = beginReload()
    const isShort = pages.length < 4 || keyOf(list.rows[0]) == null
    if (isShort || lookedAt === undefined) return reloadAll(isNewest)
    const failure = await reloadAround(lookedAt / list.rows.length, isNewest)
    if (!failure && isNewest()) void reloadAll(isNewest)
    return failure
  }

  const reloadAll = (isNewest: () => boolean) =>
    attempt(isNewest, async () => {
      const count = pages.length
      const fresh: Answer[] = []
      do {
        const answer = await loadAfter(fresh)
        if (!isNewest()) return
        fresh.push(answer)
        onPage?.(answer)
      } while (fresh.length < count && !isEnd(fresh))
      show([...fresh, ...pages.slice(count)])
    })

  /** What has moved to another page meanwhile stays in its place until that one is reloaded too. */
  const reloadAround = (share: number, isNewest: () => boolean) =>
    attempt(isNewest, async () => {
      const middle = Math.min(Math.floor(share * pages.length), pages.length - 1)
      const around = [middle - 1, middle, middle + 1].filter((number) => pages[number])
      const answers = await Promise.all(
        around.map((number) => load(firstPage + number, rowsOf(pages.slice(0, number)))),
      )
      if (!isNewest()) return
      for (const answer of answers) onPage?.(answer)
      const fresh = new Map(rowsOf(answers).map((row) => [keyOf(row), row]))
      const isThere = (row: unknown) => fresh.has(keyOf(row))
      show(
        pages.map((page, number) => {
          const rows = number === middle ? page.rows.filter(isThere) : page.rows
          return { ...page, rows: rows.map((row) => fresh.get(keyOf(row)) ?? row) }
        }),
      )
    })

  async function restart() {
    Object.assign(list, { rows: [], total: undefined, page: firstPage, finished: false })
    return refresh()
  }

  async function retry() {
    return list.task === 'next' ? next() : refresh()
  }
  onUserBack(() => list.failed && retry())

  return list
}
