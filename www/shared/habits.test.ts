import { effectScope, nextTick, ref } from 'vue'
import { expect, test } from '@rstest/core'
import { oneAtATime } from './oneAtATime'
import { tellUserBack } from './onUserBack'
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
  waiting[1]!.reject({ status: 600 })
  await settled()
  expect([record.value, loading.state]).toEqual([undefined, 'failed'])
  void loading.reload()
  waiting[2]!.resolve('second')
  await settled()
  expect(record.value).toBe('second')
})

test('what a lost session has stopped loads by itself once the user is back', async () => {
  const { waiting, ask } = requests<string>()
  const [record, loading] = effectScope().run(() => useRecord('1', ask))!
  waiting[0]!.reject({ code: 4013, message: '登录已过期' })
  await settled()
  tellUserBack()
  expect(loading.state).toBe('loading')
  waiting[1]!.resolve('first')
  await settled()
  tellUserBack()
  expect([record.value, waiting.length]).toEqual(['first', 2])
})

test.each([
  [{ code: 500, message: '需求单不存在' }, '需求单不存在'],
  [{ status: 200, code: '20001', msg: '没有权限' }, '没有权限'],
  [{ status: 504, message: '网络请求错误' }, undefined],
  [undefined, undefined],
])('a load that ends with %j was refused because of %j', async (failure, refusal) => {
  const { waiting, ask } = requests<string>()
  const [, loading] = useRecord('1', ask)
  waiting[0]!.reject(failure)
  await settled()
  expect([loading.state, loading.refusal]).toEqual(['failed', refusal])
})

test('a quiet reload that fails leaves the record on the screen', async () => {
  const { waiting, ask } = requests<string>()
  const [record, loading] = useRecord('1', ask)
  waiting[0]!.resolve('first')
  await settled()
  void loading.refresh()
  waiting[1]!.reject({ status: 600 })
  await settled()
  expect([record.value, loading.state]).toEqual(['first', 'ready'])
})

test('a key that nobody gave is a failure, one that is yet to come is not', async () => {
  const { waiting, ask } = requests<string>()
  const id = ref<string | null>()
  const [, loading] = useRecord(id, ask)
  expect(loading.state).toBe('failed')
  id.value = null
  await nextTick()
  expect([loading.state, waiting.length]).toEqual(['loading', 0])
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
