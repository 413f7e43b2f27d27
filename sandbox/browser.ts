import { chromium, type Page } from 'playwright-core'
import type { HostName, ProductId } from './hosts/names'

/** A phone's screen: the width that the designs are drawn for. */
const viewport = { width: 375, height: 812 }

export const launchBrowser = () => chromium.launch({ executablePath: process.env.CHROMIUM })

export type Browser = Awaited<ReturnType<typeof launchBrowser>>

export async function newPage(browser: Browser): Promise<Page> {
  const context = await browser.newContext({
    viewport,
    hasTouch: true,
    isMobile: true,
    locale: 'zh-CN',
  })
  return context.newPage()
}

export interface OpenOptions {
  product: ProductId
  host: HostName
  container?: boolean
  /** A page of the product. */
  route?: string
}

export const productAddress = ({ product, host, container, route }: OpenOptions) => {
  const query = new URLSearchParams({ product, host })
  if (container) query.set('container', '1')
  if (route) query.set('route', route)
  return `${process.env.SANDBOX}/open?${query}`
}

/** Opens a product as a host would, in a browser tab of its own. */
export async function openProduct(browser: Browser, options: OpenOptions): Promise<Page> {
  const page = await newPage(browser)
  await page.goto(productAddress(options))
  return page
}
