import { reactive } from 'vue'
import { afterEach, expect, rs, test } from '@rstest/core'
import { androidHost, setUserAgent } from './fakeHost'
import { nativeTransport } from './nativeTransport'

afterEach(() => {
  rs.restoreAllMocks()
  rs.useRealTimers()
})

test('iOS: calls of the same moment have callbacks of their own, gone after the answer', async () => {
  setUserAgent('PRT/IOS-4.6.0')
  rs.useFakeTimers({ now: 5000, toFake: ['Date'] })
  const posted: Record<string, unknown>[] = []
  const handler = {
    postMessage: (message: object) => posted.push(structuredClone(message) as never),
  }
  window.webkit = { messageHandlers: { uploadImg: handler, trackKeyLoadStepDuration: handler } }

  const upload = nativeTransport('uploadImg', reactive({ urls: ['a.png'] }))
  void nativeTransport('trackKeyLoadStepDuration', { name: 'h5_onload' })
  expect(posted).toEqual([
    { params: { urls: ['a.png'] }, callback: '__cb5000_1' },
    { name: 'h5_onload', callback: '__cb5000_2' },
  ])
  const page = window as unknown as Record<string, (answer: unknown) => void>
  page['__cb5000_1']!({ data: 'done' })
  await expect(upload).resolves.toEqual({ data: 'done' })
  expect(['__cb5000_1' in page, '__cb5000_2' in page]).toEqual([false, true])
})

test.each(['PRT/IOS-4.6.0', 'PRT/ANDROID-4.6.0'])(
  '%s: an answer may be a record or its text, whose long numbers are ids',
  async (host) => {
    setUserAgent(host)
    let answer: unknown
    const page = window as unknown as Record<string, (answer: unknown) => void>
    const scanCode = { postMessage: (call: { callback?: string }) => page[call.callback!]!(answer) }
    window.webkit = { messageHandlers: { scanCode } }
    window.WebViewJavascriptBridge = { native: { scanCode: (_, answered) => answered(answer) } }
    answer = { data: '690' }
    await expect(nativeTransport('scanCode')).resolves.toEqual({ data: '690' })
    answer = '{"data":{"id":1234567890123456789,"code":"7: 1234567890123456789","count":12}}'
    await expect(nativeTransport('scanCode')).resolves.toEqual({
      data: { id: '1234567890123456789', code: '7: 1234567890123456789', count: 12 },
    })
  },
)

test('Android: a call without data passes the empty text and gets the parsed answer', async () => {
  const scanCode = rs.fn(() => ({ data: '690' }))
  androidHost({ scanCode })
  await expect(nativeTransport('scanCode')).resolves.toEqual({ data: '690' })
  expect(scanCode).toHaveBeenCalledWith('')
})

test('a call fails outside a host, without the method and with an unreadable answer', async () => {
  await expect(nativeTransport('scanCode')).rejects.toThrow('APP_ONLY')
  androidHost({ broken: () => undefined })
  await expect(nativeTransport('scanCode')).rejects.toThrow()
  await expect(nativeTransport('broken')).rejects.toThrow()
})
