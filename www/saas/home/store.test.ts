import { beforeEach, expect, test } from '@rstest/core'
import { createPinia, setActivePinia } from 'pinia'
import { server } from '@shared/testServer'
import { useHomeStore } from './store'

const [repair, wash, sale, stock] = ['维保开单', '洗车开单', '销售开单', '库存查询'].map(
  (name, id) => ({ id, name, icon: '', url: '' }),
)

const success = { body: { code: 10000 } }
const refusal = { body: { code: 500, message: '服务忙' } }

/** Answers the oldest request that waits, or a later one. */
let answer: (reply: object, place?: number) => Promise<void>
let home: ReturnType<typeof useHomeStore>

const saves = () => server.sent.map(({ data }) => JSON.parse(data).menus)
const shown = () => home.menu.map(({ name }) => name)

beforeEach(() => {
  const waiting: ((reply: object) => void)[] = []
  server.sent = []
  server.answer = () => new Promise((resolve) => waiting.push(resolve))
  answer = async (reply, place = 0) => {
    waiting.splice(place, 1)[0]!(reply)
    await new Promise((resolve) => setTimeout(resolve))
  }
  setActivePinia(createPinia())
  home = useHomeStore()
  home.workBench = [repair!]
})

test('quick changes are saved one after another, and none is lost', async () => {
  for (const entry of [wash!, sale!, stock!]) void home.editWorkbench([...home.menu, entry])
  expect(shown()).toEqual(['维保开单', '洗车开单', '销售开单', '库存查询'])
  await expect.poll(saves).toEqual([[0, 1]])
  await answer(success)
  expect(saves()).toEqual([
    [0, 1],
    [0, 1, 2, 3],
  ])
  await answer(success)
  expect([saves().length, home.workBench?.length, home.editedMenu]).toEqual([2, 4, undefined])
})

test('after a failed save the stored menu is shown again, and can be changed', async () => {
  void home.editWorkbench([repair!, wash!])
  void home.editWorkbench([repair!, wash!, sale!])
  await expect.poll(() => saves().length).toBe(1)
  await answer(refusal)
  expect(shown()).toEqual(['维保开单'])
  void home.editWorkbench([])
  await expect.poll(saves).toEqual([[0, 1], []])
})

test('a menu asked for before a change does not undo it', async () => {
  const loaded = home.getWorkbench()
  await expect.poll(() => server.sent.length).toBe(1)
  const saved = home.editWorkbench([repair!, wash!])
  await expect.poll(() => server.sent.length).toBe(2)
  await answer({ body: { code: 10000, data: [repair] } })
  await answer(success)
  await Promise.all([loaded, saved])
  expect(shown()).toEqual(['维保开单', '洗车开单'])
})

test("a save that ends in another shop leaves that shop's menu alone", async () => {
  const saved = home.editWorkbench([repair!, wash!])
  home.$reset()
  const loaded = home.getWorkbench()
  await expect.poll(() => server.sent.length).toBe(2)
  await answer({ body: { code: 10000, data: [sale] } }, 1)
  await answer(success)
  await Promise.all([saved, loaded])
  expect([shown(), server.sent.length]).toEqual([['销售开单'], 2])
})
