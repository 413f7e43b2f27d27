import { ref } from 'vue'
import { afterEach, expect, rs, test } from '@rstest/core'
import { flushPromises, mount } from '@vue/test-utils'
import { showSuccessToast } from 'vant'
import { confirmed } from './confirmed'
import { confirmThenSend } from './confirmThenSend'
import { recordName } from './recordName'
import { useActions } from './useActions'

rs.mock('vant', () => ({ showSuccessToast: rs.fn(), showToast: rs.fn() }))
rs.mock('./confirmed', () => ({ confirmed: rs.fn() }))

afterEach(() => void rs.clearAllMocks())

test('actions share a lock, and each gets the record of its moment', async () => {
  const order = ref<{ state: string }>()
  const done: string[] = []
  let answer = () => {}
  const loading = { reload: async () => {} }
  let act!: (key: 'finish' | 'edit') => Promise<void>
  mount({
    setup() {
      act = useActions(recordName('order', 1), [order, loading], {
        async finish({ state }) {
          done.push(`finish ${state}`)
          await new Promise<void>((resolve) => (answer = resolve))
          return () => done.push('told')
        },
        // As a way to another page does, it gives back what is no function.
        edit: async ({ state }) => done.push(`edit ${state}`),
      })
      return () => null
    },
  })
  await act('edit')
  order.value = { state: 'INIT' }
  void act('finish')
  order.value = { state: 'EDITING' }
  await act('edit')
  answer()
  await flushPromises()
  await act('edit')
  expect(done).toEqual(['finish INIT', 'told', 'edit EDITING'])
})

test.for([
  ['"取消" sends nothing', false, true, 0, []],
  ['a refusal in a good answer is no success', true, false, 1, []],
  ['success is told, then the page goes on', true, true, 1, ['已离店', 'gone on']],
] as const)('%s', async ([, isConfirmed, data, requests, happened]) => {
  rs.mocked(confirmed).mockResolvedValue(isConfirmed)
  const send = rs.fn(async () => ({ data, message: '已离店' }))
  const seen: unknown[] = []
  rs.mocked(showSuccessToast).mockImplementation((text) => void seen.push(text) as never)
  const goOn = await confirmThenSend({
    question: '确认是否取车离店？',
    send,
    accepted: (answer) => answer.data,
    toast: ({ message }) => message,
    goOn: () => seen.push('gone on'),
  })
  expect(seen).toEqual([])
  goOn?.()
  expect(send).toHaveBeenCalledTimes(requests)
  expect(seen).toEqual(happened)
})
