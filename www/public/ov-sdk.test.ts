/*
 * Tests the shell's loader, window.ovSdk: how it learns which product to open, which scripts and
 * styles it then adds to the page, and how it calls the host on Android and iOS. The intent comes
 * either as the host's answer to getIntentData or as a message to processPrehot. The tests read
 * the outcome from the script tags in the document and from window.__INTENT_DATA__, both emptied
 * before each test.
 */
import { beforeAll, beforeEach, expect, rs, test } from '@rstest/core'
import './ov-sdk'

const android = 'Linux; Android 13'
const iPhone = 'iPhone; CPU iPhone OS 16_0'

/**
 * Configurable, because the user agent is defined again when a test changes platform.
 */
const useAgent = (userAgent: string) =>
  Object.defineProperty(navigator, 'userAgent', { value: userAgent, configurable: true })

/** An Android host that gives this answer to every call. */
function answerWith(answer: unknown) {
  useAgent(android)
  const callNative = (_method: string, _params: unknown, answered: (answer: unknown) => void) =>
    answered(answer)
  Object.assign(window, { ZLBridge: { native: { callNative } } })
}

/**
 * Messages carry their data as JSON text, as the loader expects it.
 */
const prehot = (message: unknown) => window.ovSdk.processPrehot({ data: JSON.stringify(message) })

const scripts = () =>
  [...document.querySelectorAll('script')].map((script) => script.getAttribute('src'))

beforeAll(() => {
  // A hidden page need not wait for a frame.
  Object.defineProperty(document, 'visibilityState', { value: 'hidden' })
})
beforeEach(() => {
  document.head.innerHTML = ''
  document.body.innerHTML = ''
  delete window.__INTENT_DATA__
})

test.each([
  ['a record', { data: { ext: { url: 'prt-united' } } }],
  ['JSON text', JSON.stringify({ data: { ext: { url: 'prt-united' } } })],
])('the product that the host names in %s is loaded', async (_form, answer) => {
  answerWith(answer)
  await window.ovSdk.getIntentData()
  expect(scripts()).toEqual(['../prt-united/manifest-json.js'])
  expect(window.__INTENT_DATA__).toBeUndefined()
})

// Unusable answers must neither throw nor add a script.
test.each([{}, '', 'no JSON', null])('the answer %j loads nothing', async (answer) => {
  answerWith(answer)
  rs.spyOn(console, 'error').mockImplementation(() => {})
  await window.ovSdk.getIntentData()
  expect(scripts()).toEqual([])
})

// The name becomes part of a script path, as in "../saas/…". So empty names, steps upwards (also
// percent-encoded), absolute paths, other hosts and query marks are all refused.
test.each([
  '',
  'undefined',
  '..',
  '../files',
  'saas/../../files',
  '/saas',
  '//elsewhere.example',
  'https://elsewhere.example/saas',
  'saas?',
  '%2e%2e',
])('an intent may only name a folder beside the shell: not "%s"', (url) => {
  const log = rs.spyOn(console, 'log').mockImplementation(() => {})
  prehot({ step: 'biz', data: { intent: { ext: { url } } } })
  expect(scripts()).toEqual([])
  expect(log).toHaveBeenCalledWith('=biz 业务参数异常=')
})

test('the manifest brings the style sheet and, in their order, the bundles', () => {
  const intent = { ext: { url: 'saas', ovRouter: 'home' } }
  prehot({ step: 'biz', data: { intent } })
  expect(window.__INTENT_DATA__).toEqual(intent)

  window._manifest_ = {
    'app.js': '../saas/app.js',
    'common.js': '../saas/common.js',
    'styles.css': '../saas/styles.css',
    'styles.js': '../saas/styles.js',
    'vendor.js': '../saas/vendor.js',
  }
  // The load event is sent by hand; only after it does the loader read the manifest set above.
  document.querySelector('script')!.dispatchEvent(new Event('load'))
  expect(document.querySelector('link')!.getAttribute('href')).toBe('../saas/styles.css')
  // The first script is the manifest itself. The rest follow the loader's order, not the
  // manifest's, where app.js stands first; common.js is listed there but not loaded.
  expect(scripts().slice(1)).toEqual(['../saas/styles.js', '../saas/vendor.js', '../saas/app.js'])
})

test('only "biz" messages touch the intent; one without an intent empties it', () => {
  rs.spyOn(console, 'error').mockImplementation(() => {})
  const known = { ext: { url: 'saas' } }
  window.__INTENT_DATA__ = known
  prehot({ step: 'init', data: { intent: {} } })
  window.ovSdk.processPrehot({ data: 'no JSON' })
  window.ovSdk.processPrehot({})
  // Compared by identity: another step, broken JSON and a message without data must leave the very
  // same object in place.
  expect(window.__INTENT_DATA__).toBe(known)
  prehot({ step: 'biz', data: {} })
  expect(window.__INTENT_DATA__).toEqual({})
  expect(scripts()).toEqual([])
})

test('on iOS a call goes to the handler of its method and is answered through the page', async () => {
  useAgent(iPhone)
  const postMessage = rs.fn()
  window.webkit = { messageHandlers: { onH5Load: { postMessage } } }
  const answer = window.ovSdk.callNative('onH5Load', { step: 1 })
  // The handler gets the parameters together with the name of a page function. Calling that
  // function, as the next step does, fulfils the promise with its argument.
  expect(postMessage).toHaveBeenCalledWith({ step: 1, callback: '__cb_onH5Load' })
  ;(window as unknown as Record<string, (value: string) => void>)['__cb_onH5Load']!('done')
  expect(await answer).toBe('done')
  // A method without a handler, or without a name, rejects the promise instead of leaving the
  // caller waiting.
  await expect(window.ovSdk.callNative('missing')).rejects.toThrow()
  await expect(window.ovSdk.callNative('')).rejects.toThrow('"fnName" is required')
})
