import { beforeEach, expect, test } from '@rstest/core'
import { core } from '@saas/frame/core'
import { setUserAgent } from '@saas/frame/host/fakeHost'
import { openPages } from '@saas/frame/router/testApp'
import { openScanner } from './scanFeatures'

/** The host's open scanners: each is answered with what it has scanned. */
let scanners: ((code: string) => void)[]

beforeEach(async () => {
  scanners = []
  setUserAgent('PRT/ANDROID-4.6.0')
  const scanCode = (_data: unknown, answer: (text: string) => void) =>
    void scanners.push((data) => answer(JSON.stringify({ data })))
  window.WebViewJavascriptBridge = { native: { scanCode } }
  Object.assign(core, { router: (await openPages()).router })
})

const scan = async () => (await openScanner(() => {}))?.answer

test('a double tap opens one scanner, and the next scan has a code of its own', async () => {
  const [first, second] = [scan(), scan()]
  expect(await second).toBeUndefined()
  await expect.poll(() => scanners.length).toBe(1)
  scanners[0]!('A1')
  expect(await first).toBe('A1')
  const next = scan()
  await expect.poll(() => scanners.length).toBe(2)
  scanners[1]!('B2')
  expect(await next).toBe('B2')
})

test('a scanner that was left without an answer locks nothing', async () => {
  void scan()
  await expect.poll(() => scanners.length).toBe(1)
  await expect.poll(() => openScanner.busy, { timeout: 3000 }).toBe(false)
  void scan()
  await expect.poll(() => scanners.length).toBe(2)
})
