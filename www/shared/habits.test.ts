import { expect, test } from '@rstest/core'
import { nextTick, ref } from 'vue'
import { oneAtATime } from './oneAtATime'
import { usePages } from './usePages'
import { useRecord } from './useRecord'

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

test('a late answer never replaces the record that the address names now', async () => {
  const { waiting, ask } = requests<string>()
  const id = ref<string | undefined>('1')
  const [record, loading] = useRecord(id, ask)
  id.value = '2'
  await nextTick()
  waiting[1]!.resolve('second')
  await settled()
  waiting[0]!.resolve('first')
  await settled()
  expect([record.value, loading.state]).toEqual(['second', 'ready'])
})

test('another id, or a failed load, leaves no record to act on', async () => {
  const { waiting, ask } = requests<string>()
  const id = ref('1')
  const [record, loading] = useRecord(id, ask)
  waiting[0]!.resolve('first')
  await settled()
  id.value = '2'
  expect(record.value).toBeUndefined()
  await nextTick()
  waiting[1]!.reject(new Error('no network'))
  await settled()
  expect([record.value, loading.state]).toEqual([undefined, 'failed'])
  void loading.reload()
  waiting[2]!.resolve('second')
  await settled()
  expect(record.value).toBe('second')
})

test('taps during a running request do nothing; a failure unlocks the button', async () => {
  const { waiting, ask } = requests<string>()
  const save = oneAtATime(ask)
  const first = save()
  await expect(save()).resolves.toBeUndefined()
  expect([waiting.length, save.busy]).toEqual([1, true])
  waiting[0]!.reject(new Error('refused'))
  await expect(first).rejects.toThrow('refused')
  await nextTick()
  expect(save.busy).toBe(false)
})

test('a failed page is asked for again, and the total ends the list', async () => {
  const asked: number[] = []
  let broken = false
  const list = usePages(
    async (page) => {
      asked.push(page)
      if (broken) throw new Error('no network')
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
