/*
 * Checks the bridge from the host's side: what message a call becomes, how callbacks are reached,
 * and how the bridge announces itself. Each test loads the script afresh through loadBridge, which
 * records the parsed messages.
 */
import { afterEach, beforeEach, expect, rs, test } from '@rstest/core'
import type { BridgeMessage } from './bridge'

/** Loads the bridge script as the page does, with an Android host that keeps what it gets. */
async function loadBridge() {
  const sent: BridgeMessage[] = []
  window.CommonJsInterface = {
    commonJsInterfaceMethod(text) {
      sent.push(JSON.parse(text) as BridgeMessage)
      return 'taken'
    },
  }
  // Without the reset a second import would give the cached module, and the script would neither
  // publish nor announce a bridge again.
  rs.resetModules()
  await import('./bridge')
  return { sent, native: window.ZLBridge!.native }
}

beforeEach(() => {
  // The id is floor(random × 1024), so this value makes it 42 and the parameter names predictable.
  rs.spyOn(Math, 'random').mockReturnValue(42 / 1024)
})
afterEach(() => {
  rs.restoreAllMocks()
  delete window.onZLBridgeReady
})

test('a call reaches the host as one message, each argument with its type', async () => {
  const { sent, native } = await loadBridge()
  // The host's return value comes back to the caller. In the message undefined leaves only type
  // and name, as JSON drops such a value.
  expect(native.callNative('scan', 'text', 1, true, [], {}, null, undefined)).toBe('taken')
  expect(sent).toEqual([
    {
      id: 42,
      module: 'native',
      method: 'scan',
      parameters: [
        { type: 1, name: '42_a0', value: 'text' },
        { type: 2, name: '42_a1', value: 1 },
        { type: 3, name: '42_a2', value: true },
        { type: 6, name: '42_a3', value: [] },
        { type: 5, name: '42_a4', value: {} },
        { type: 5, name: '42_a5', value: null },
        { type: 0, name: '42_a6' },
      ],
    },
  ])
})

test('the host answers through functions, however deep they lie in the arguments', async () => {
  const { sent, native } = await loadBridge()
  const answers: unknown[] = []
  const keep = (name: string) => (answer: unknown) => void answers.push([name, answer])
  const options = { a: { b: keep('nested') }, items: [0, keep('listed')] }
  native.callNative('share', keep('direct'), options)

  // JSON cannot carry functions: a direct one shows only by its type 4, a nested one by a text
  // with its name.
  const [direct, record] = sent[0]!.parameters
  expect(direct).toEqual({ type: 4, name: '42_a0' })
  expect(record!.value).toEqual({
    a: { b: '[Function]::42_a1_a_b' },
    items: [0, '[Function]::42_a1_items_1'],
  })
  // The host finds the callbacks in a table named after the method, under the names from the
  // message.
  const table = native.shareCallback!
  table['42_a0']!(1)
  table['42_a1_a_b']!(2)
  table['42_a1_items_1']!(3)
  expect(answers).toEqual([
    ['direct', 1],
    ['nested', 2],
    ['listed', 3],
  ])
})

test('without a host a call gives nothing and does not throw', async () => {
  const { native } = await loadBridge()
  // The call now throws inside the bridge, which logs it once and returns undefined.
  delete window.CommonJsInterface
  const failed = rs.spyOn(console, 'error').mockImplementation(() => {})
  expect(native.callNative('scan', () => {})).toBeUndefined()
  expect(failed).toHaveBeenCalledOnce()
})

test('the bridge announces itself once: to the page function, else by an event', async () => {
  const event = rs.fn()
  document.addEventListener('onZLBridgeReady', event)
  await loadBridge()
  expect(event).toHaveBeenCalledOnce()

  window.onZLBridgeReady = rs.fn()
  await loadBridge()
  expect(window.onZLBridgeReady).toHaveBeenCalledOnce()
  // Still one event, from the first load: the page function replaces the event.
  expect(event).toHaveBeenCalledOnce()
  document.removeEventListener('onZLBridgeReady', event)
})
