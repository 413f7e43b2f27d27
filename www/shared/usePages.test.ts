import { expect, test } from '@rstest/core'
import { usePages } from './usePages'

/** Requests that the test answers by hand, in any order. */
function requests<Answer>() {
  const waiting: { resolve: (answer: Answer) => void; reject: (reason: unknown) => void }[] = []
  const ask = () =>
    new Promise<Answer>((resolve, reject) => {
      waiting.push({ resolve, reject })
    })
  return { waiting, ask }
}

const settled = () => new Promise((resolve) => setTimeout(resolve))

test('a failed page is asked for again, and the total ends the list', async () => {
  const asked: number[] = []
  let broken = false
  const list = usePages(
    async (page) => {
      asked.push(page)
      if (broken) throw { status: 600 }
      return { rows: [page * 10, page * 10 + 1], total: 4 }
    },
    { firstPage: 0 },
  )
  await list.next()
  broken = true
  await list.next()
  expect([list.failed, list.rows]).toEqual([true, [0, 1]])
  broken = false
  await list.next()
  await list.next()
  expect([asked, list.rows, list.finished]).toEqual([[0, 1, 1], [0, 1, 10, 11], true])
})

test('a restart drops the answer to the page asked for before it', async () => {
  const { waiting, ask } = requests<{ rows: string[] }>()
  const list = usePages(ask)
  void list.next()
  void list.restart()
  waiting[1]!.resolve({ rows: ['new'] })
  await settled()
  waiting[0]!.resolve({ rows: ['old'] })
  await settled()
  expect(list.rows).toEqual(['new'])
  void list.next()
  waiting[2]!.resolve({ rows: [] })
  await settled()
  expect(list.finished).toBe(true)
})

test('whoever asks for more during a load waits for it', async () => {
  const { waiting, ask } = requests<{ rows: string[] }>()
  const list = usePages(ask)
  void list.restart()
  let isDone = false
  void list.next().then(() => (isDone = true))
  await settled()
  expect([waiting.length, isDone]).toEqual([1, false])
  waiting[0]!.resolve({ rows: ['first'] })
  await settled()
  expect(isDone).toBe(true)
})

test('rows that are known already count for the total, but are shown once', async () => {
  const pages = [[1, 2], [1, 2], [3]]
  const list = usePages(
    async (page) => ({ rows: pages[page - 1]!.map((id) => ({ id })), total: 5 }),
    { rowKey: 'id' },
  )
  await list.next()
  await list.next()
  expect(list.finished).toBe(false)
  await list.next()
  expect([list.rows, list.finished]).toEqual([[{ id: 1 }, { id: 2 }, { id: 3 }], true])
})

test.each(['id', undefined])(
  'without a total a list ends with what came before',
  async (rowKey) => {
    const list = usePages(async (page) => ({ rows: [{ id: Math.min(page, 2) }] }), { rowKey })
    await list.next()
    await list.next()
    expect(list.finished).toBe(false)
    await list.next()
    expect([list.rows.length, list.finished]).toEqual([2, true])
  },
)

test('a reload brings all shown pages up to date at once, or leaves them as they are', async () => {
  const { waiting, ask } = requests<{ rows: string[] }>()
  const list = usePages(ask)
  for (const rows of [['a'], ['b']]) {
    void list.next()
    waiting.pop()!.resolve({ rows })
    await settled()
  }
  void list.reload()
  waiting.pop()!.resolve({ rows: ['A'] })
  await settled()
  expect(list.rows).toEqual(['a', 'b'])
  waiting.pop()!.resolve({ rows: ['B'] })
  await settled()
  expect([list.rows, list.page]).toEqual([['A', 'B'], 3])

  void list.reload()
  waiting.pop()!.reject({ status: 600 })
  await settled()
  expect([list.rows, list.failed, list.loading]).toEqual([['A', 'B'], false, false])
})

test('the next page does not wait for a reload, which leaves it where it is', async () => {
  const { waiting, ask } = requests<{ rows: string[] }>()
  const list = usePages(ask)
  const answer = (index: number, row: string) => {
    waiting[index]!.resolve({ rows: [row] })
    return settled()
  }
  void list.next()
  await answer(0, 'a')
  const reloaded = list.reload()
  void list.next()
  await answer(2, 'b')
  expect(list.rows).toEqual(['a', 'b'])
  await answer(1, 'A')
  await reloaded
  expect([list.rows, list.page]).toEqual([['A', 'b'], 3])
})

test('a long list is brought up to date first where the user looks at it', async () => {
  const gone = new Set<number>()
  let state = 'old'
  let isSlow = false
  const list = usePages(
    async (page) => {
      if (isSlow && page < 5) await new Promise(() => {})
      const left = Array.from({ length: 20 }, (_, id) => id).filter((id) => !gone.has(id))
      return { rows: left.slice(page * 2 - 2, page * 2).map((id) => ({ id, state })), total: 20 }
    },
    { rowKey: 'id' },
  )
  for (let page = 1; page < 10; page++) await list.next()
  list.lookAt(11)
  gone.add(11)
  state = 'new'
  isSlow = true
  await list.reload()
  const near = list.rows.slice(7, 13).map((row) => `${row.id} ${row.state}`)
  expect(near).toEqual(['7 old', '8 new', '9 new', '10 new', '12 new', '13 new'])
})
