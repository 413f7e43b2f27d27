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
 * rows as the total. `restart()` begins afresh; answers to what was asked before it are dropped.
 *
 * `load` gets the page's number and the rows so far, for backends that page by the last row.
 */
export function usePages<Row>(
  load: (page: number, rows: Row[]) => Promise<Page<Row>>,
  { firstPage = 1 } = {},
) {
  const begin = newest()
  const list = reactive({
    rows: [] as Row[],
    total: undefined as number | undefined,
    loading: false,
    failed: false,
    finished: false,
    next,
    restart,
  })
  let page = firstPage

  async function ask(wanted: number) {
    const isNewest = begin()
    list.loading = true
    list.failed = false
    const before = wanted === firstPage ? [] : (list.rows as Row[])
    try {
      const { rows, total } = await load(wanted, before)
      if (!isNewest()) return
      const all = [...before, ...rows]
      Object.assign(list, { rows: all, total })
      list.finished = rows.length === 0 || (total !== undefined && all.length >= total)
      page = wanted + 1
    } catch {
      if (!isNewest()) return
      // Rows of the query before it would pass for the answer to this one.
      Object.assign(list, { rows: before, failed: true })
    } finally {
      if (isNewest()) list.loading = false
    }
  }

  async function next() {
    if (!list.loading && !list.finished) await ask(page)
  }

  async function restart() {
    page = firstPage
    list.finished = false
    await ask(firstPage)
  }

  return list
}
