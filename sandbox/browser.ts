import { randomUUID } from 'node:crypto'
import { readFile } from 'node:fs/promises'
import { resolve } from 'node:path'
import { pathToFileURL } from 'node:url'
import { afterAll, beforeEach, onTestFailed } from '@rstest/core'
import { chromium, type Locator, type Page, type Route } from 'playwright-core'
import { packageTree } from '../build/products'
import type { HostName, ProductId } from './hosts/names'

/** A phone's screen: the width that the designs are drawn for. */
const viewport = { width: 375, height: 812 }

/** A step that takes longer fails by its name, well before the whole test does. */
const stepTimeout = 15_000

/** One for all tests of a file: one for all files would be busy when many run at once. */
let browser: ReturnType<typeof chromium.launch> | undefined
afterAll(async () => (await browser)?.close())

const errors = new WeakMap<Page, string[]>()

let opened: Page[] = []
beforeEach(() => {
  opened = []
  onTestFailed(async () => {
    for (const page of opened.filter((one) => !one.isClosed())) {
      const shown = await page.locator('body').innerText()
      console.log([`What ${page.url()} showed:`, shown, ...pageErrors(page)].join('\n'))
    }
  })
})

/** What the page's scripts threw and nobody caught. */
export const pageErrors = (page: Page) => errors.get(page)!

/** An empty tab with a shop of its own, for what has to be in place before a product opens in it. */
export async function newPage(): Promise<Page> {
  browser ??= chromium.launch({ executablePath: process.env.CHROMIUM })
  const context = await (
    await browser
  ).newContext({
    viewport,
    hasTouch: true,
    isMobile: true,
    locale: 'zh-CN',
  })
  context.setDefaultTimeout(stepTimeout)
  await context.addCookies([{ name: 'shop', value: randomUUID(), url: process.env.SANDBOX }])
  await context.addInitScript(noteMessages)
  const page = await context.newPage()
  opened.push(page)
  errors.set(page, [])
  page.on('pageerror', (error) => pageErrors(page).push(error.stack ?? error.message))
  return page
}

export interface OpenOptions {
  /** A tab that has been made ready for it; a new one by default. */
  page?: Page
  product: ProductId
  host: HostName
  /** Inside the offline container, yet over HTTP. */
  container?: boolean
  /** From the device's files, as the offline container does it. */
  fromFile?: boolean
  /** A page of the product, with its query. */
  route?: string
  /** Further parameters of the address: `isMock`, `token`, the host's `version`. */
  params?: Record<string, string>
}

/** Opens a product as a host would. */
export async function openProduct(options: OpenOptions): Promise<Page> {
  const { page = await newPage(), product, host, container, fromFile, route, params } = options
  const query = new URLSearchParams({ product, host, ...params })
  if (container) query.set('container', '1')
  if (route) query.set('route', route)
  if (fromFile) await serveFiles(page)
  const shell = pathToFileURL(resolve(packageTree, 'public/index.html'))
  const address = `${fromFile ? shell : `${process.env.SANDBOX}/open`}?${query}`
  // The page's load waits for bundles, which a test may hold back.
  await page.goto(address, { waitUntil: 'domcontentloaded' })
  return page
}

/** What lies at an address of the packages. */
export const packageFile = (url: string) => readFile(packageTree + new URL(url).pathname)

/** Gives pages that come from files their host, and the sandbox's servers. */
async function serveFiles(page: Page) {
  const host = await readFile(`${packageTree}/sandbox/host.js`, 'utf8')
  await page.addInitScript(`if (self === top) {${host}}`)
  const forward = async (route: Route) => {
    const url = route.request().url().replace('file://', process.env.SANDBOX!)
    const response = await route.fetch({ url })
    await route.fulfill({ response, headers: { 'access-control-allow-origin': '*' } })
  }
  await page.context().route('file:///sandbox/**', (route) =>
    forward(route)
      .catch(() => route.abort())
      // The page has been closed meanwhile.
      .catch(() => {}),
  )
}

/** Taps a button by its name. */
export const tap = (within: Page | Locator, name: string | RegExp) =>
  tapOn(within.getByRole('button', { name, exact: true }))

/**
 * Taps as soon as the tap counts: a button that still rests from the last one stops the click on its
 * way up, and what has just come under the finger doesn't get it.
 */
export async function tapOn(target: Locator) {
  const isStopped = () => {
    const stopped = new Promise<boolean>((resolve) => {
      let isHeard = false
      addEventListener('click', () => (isHeard = true), { once: true })
      const judge = (click: Event) => setTimeout(() => resolve(click.defaultPrevented && !isHeard))
      addEventListener('click', judge, { once: true, capture: true })
      // A touch that was taken makes no click.
      const notice = (touch: Event) => setTimeout(() => touch.defaultPrevented && resolve(false))
      addEventListener('touchstart', notice, { once: true, capture: true })
    })
    return { stopped }
  }
  const inTime = ({ stopped }: { stopped: Promise<boolean> }) =>
    Promise.race([stopped, new Promise((resolve) => setTimeout(resolve, 1000, false))])
  const isGone = (parts: string) =>
    target.page().locator(parts).first().waitFor({ state: 'detached' })
  // A question that is closing has buttons of the same name as the page.
  await isGone('[class*="-leave-active"]')
  await target.waitFor()
  // A wheel gives nothing before it has its values.
  await isGone('.van-picker__loading')
  for (;;) {
    const click = await target.evaluateHandle(isStopped)
    await target.tap()
    // A click may also open another document.
    if (!(await click.evaluate(inTime).catch(() => false))) return
    await new Promise((resolve) => setTimeout(resolve, 50))
  }
}

/** Types a car's plate into its form. */
export async function typePlate(page: Page, [province, ...number]: string) {
  await page.locator('.province').tap()
  for (const key of [province!, ...number]) await tap(page, key)
  await tap(page, '完成')
}

/** Uncovers what lies behind the right end of a row. */
export const swipeLeft = (row: Locator) => swipe(row, -25, 0)

/** Sets a wheel rolling to its end. */
export const flickUp = (wheel: Locator) => swipe(wheel, 0, -25)

/** In five steps of so many px. */
async function swipe(element: Locator, right: number, down: number) {
  // What still moves into its place can't be hit.
  await element.tap({ trial: true })
  const { x, y, width } = (await element.boundingBox())!
  const session = await element.page().context().newCDPSession(element.page())
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', step?: number) => {
    const at = (steps: number) => ({ x: x + width - 20 + steps * right, y: y + 20 + steps * down })
    return session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: step === undefined ? [] : [at(step)],
    })
  }
  await touch('touchStart', 0)
  for (let step = 1; step <= 5; step++) await touch('touchMove', step)
  await touch('touchEnd')
}

function noteMessages() {
  const messages: string[] = (window.messages = [])
  let last: string | undefined
  new MutationObserver(() => {
    const toast = document.querySelector<HTMLElement>(
      '.van-toast:not([style*="none"]), [role="status"]',
    )
    const text = toast?.innerText
    if (text && text !== last) messages.push(text)
    last = text
  }).observe(document, { attributes: true, characterData: true, childList: true, subtree: true })
}

declare global {
  interface Window {
    messages: string[]
  }
}

/** Waits for a message that passes by itself: on a busy machine before anybody looks. */
export const told = (page: Page, text: string) =>
  page.waitForFunction((wanted) => {
    const place = window.messages.findIndex((message) => message.includes(wanted))
    return place >= 0 && window.messages.splice(0, place + 1)
  }, text)

/** The parameters of every call of a host method so far. */
export const hostCalls = (page: Page, method: string) =>
  page.evaluate(
    (name) => window.hostCalls.filter((call) => call.method === name).map(({ params }) => params),
    method,
  )

/**
 * Makes the host answer otherwise than usual, from now on and after reloads. Answers are whole
 * records: `{ data }` or `{ error }` in the Partora app, `{ success, data, msg }` in the shop apps.
 */
export async function answerHostCalls(page: Page, answers: Record<string, unknown>) {
  const set = (given: Record<string, unknown>) => {
    window.hostAnswers = { ...window.hostAnswers, ...given }
  }
  await page.addInitScript(set, answers)
  await page.evaluate(set, answers)
}

/** Lets the next calls of a host method hang until the returned function gives their answer. */
export async function holdHostCalls(page: Page, method: string) {
  const calls = await page.evaluateHandle((name) => {
    let give = (_answer: unknown) => {}
    window.hostAnswers[name] = new Promise((resolve) => (give = resolve))
    return { give }
  }, method)
  return (answer: unknown) => calls.evaluate(({ give }, given) => give(given), answer)
}

type Address = Parameters<Page['route']>[0]

/** Answers requests with an HTTP status, or, without one, cuts them off. */
export const failRequests = (page: Page, url: Address, status?: number) =>
  page.route(url, (route) => (status ? route.fulfill({ status }) : route.abort()))

/** Lets the backend do what is asked, but nobody hear of it. */
export const loseAnswers = (page: Page, url: Address) =>
  page.route(url, async (route) => {
    await route.fetch()
    await route.abort()
  })

/** Lets requests hang until the returned function is called. */
export async function holdRequests(page: Page, url: Address): Promise<() => void> {
  let release = () => {}
  const released = new Promise<void>((resolve) => {
    release = resolve
  })
  await page.route(url, async (route) => {
    await released
    await route.fallback()
  })
  return release
}
