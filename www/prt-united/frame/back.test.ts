/*
 * Opens a stack of addresses in a test mall that runs on the real `leave`, `onBackButton` and
 * `skips`, taps back once, and compares the page then on top and the calls that reached the host.
 * The pages are replaced by empty components or the bare header, so only addresses and rules
 * decide the outcome. Every case enters the host first and opens a mall of its own.
 */
import { expect, rs, test } from '@rstest/core'
import LayoutHeader from '@mall/components/LayoutHeader.vue'
import { core } from '@mall/core'
import { enterHost } from '@mall/host/testHost'
import { openMall, settled } from '@mall/router/testMall'
import { afterSalesPages } from '../after-sales/routes'
import { cartPages } from '../cart/routes'
import { demandPages } from '../demands/routes'
import { rebatePages } from '../rebates/routes'
import { leave, onBackButton, skips } from './back'
import { framePages } from './routes'

rs.spyOn(console, 'log').mockImplementation(() => {})

/** All addresses; what the pages show, and ask of the host, is their own affair. */
const pages = Object.fromEntries(
  Object.entries({
    ...framePages,
    ...demandPages,
    ...cartPages,
    ...afterSalesPages,
    ...rebatePages,
  }).map(([path, page]) => [
    path,
    { ...page, page: async () => ({ default: page.commonHeader ? {} : LayoutHeader }) },
  ]),
)

/** Opens the pages one above the other. */
async function open([first = '', ...others]: string[]) {
  const mall = await openMall({ pages, leave, onBackButton, skips }, first)
  for (const address of others) {
    // The base only makes the address parseable. '/InquiryDetail?no=1' becomes the path
    // '/InquiryDetail' and the query { no: '1' }, with values decoded on the way.
    const { pathname: path, searchParams } = new URL(address, 'http://mall')
    void core.open('push', { path, query: Object.fromEntries(searchParams) })
    // Each push must have settled before the next one, so that the pages lie in the order of the
    // list.
    await settled()
  }
  return mall
}

const closesPage = [['closePage', undefined]]
/**
 * The page's query holds the decoded type 'a&b'; `reportPage` encodes it again, so the '&' stays
 * within the value and doesn't start a parameter.
 */
const report = 'reportForm/newOutsourcingReportForm?source=INQUIRY&type=a%26b'
const opensReport = [['goNative', expect.stringContaining(report)]]

test.each([
  [['/InquiryList', '/InquiryDetail?no=1', '/SearchBrand'], '/InquiryDetail?no=1', []],
  // A demand leads past all pages on which it was built, and past itself.
  [
    ['/InquiryList', '/CarPicAdd', '/partadd', '/PartSearch', '/ExplodePic', '/inquiryDetail'],
    '/InquiryList',
    [],
  ],
  [['/InquiryList', '/InquiryDetail', '/PartAdd', '/InquiryDetail?ishot=true'], '/InquiryList', []],
  [['/PartAdd', '/InquiryDetail'], '/InquiryDetail', closesPage],
  [['/InquiryList', '/InquiryList?val=LSV', '/InquiryList?val=LSV'], '/InquiryList', []],
  // In a host the first page only lies under those that its links open.
  [['/', '/ShopCart'], '/ShopCart', closesPage],
  [['/activity-apply-list', '/activity-detail?source=apply'], '/activity-list', []],
  [
    ['/ShopCart', '/InquiryList?source=REPORT&type=a%26b'],
    '/InquiryList?source=REPORT&type=a%26b',
    opensReport,
  ],
] as const)('back from %j shows %s', async (opened, shown, calls) => {
  enterHost('dravik-ios')
  const mall = await open([...opened])
  await mall.tap('返回')
  await settled()
  expect(mall.pages().at(-1)).toBe(shown)
  // This host gets the link one level deeper, under `params`. `closePage` carries no url, hence
  // the undefined in `closesPage`.
  const links = window.hostCalls.map(({ method, params }) => [
    method,
    (params as { params?: { url: string } }).params?.url,
  ])
  expect(links).toEqual(calls)
})
