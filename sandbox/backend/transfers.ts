/*
 * Follows goods sent to the shop from arrival through receipt to the reporting of differences.
 * Each transfer holds its lines, and receiving or reporting changes those lines in place. What is
 * still waiting and whether a line is open are computed by view whenever a line is shown. A report
 * is checked against the amount waiting at that moment, so goods have to be received before the
 * remainder is reported.
 */
import { shop, user } from '../hosts/shop'
import { picture } from '../pictures'
import { type Handlers, insist, pageOf } from './http'
import { records } from './records'

/** What the host's scanner reads stands on every parcel. */
const barcode = '6901234567892'

const goods = (pid: string, productName: string, transferNum: number, receiptNum = 0) => ({
  pid,
  productName,
  transferNum,
  receiptNum,
  differStatus: 0,
  report: {},
})

type Goods = ReturnType<typeof goods>

/** Anything but goods that are still awaited has been settled: received in full, or reported. */
const view = (line: Goods) => {
  // With 16 of 20 received, 4 are waiting and the line is open. With 4 of 6 received and
  // differStatus 3, 2 still count as waiting but the line is closed. The report's fields are
  // lifted onto the line itself.
  const waitingNum = line.transferNum - line.receiptNum
  return { ...line, ...line.report, waitingNum, status: waitingNum > 0 && line.differStatus !== 3 }
}

/**
 * Times follow from the status: arrival is set from status 2 on, receipt and receiver from 3 on.
 */
const order = (number: number, status: number, supplierName: string, items: Goods[]) => ({
  id: `DB2027010100${number}`,
  distributionId: `DB2027010100${number}`,
  status,
  supplierName,
  storeName: shop.shopName,
  deliveryCodes: `YD88001${number}`,
  createTime: `2026-12-3${number % 2} 09:1${number}:00`,
  creatorName: '周经理',
  arriveTime: status > 1 ? `2027-01-01 08:2${number}:00` : null,
  receiveTime: status > 2 ? `2027-01-01 09:0${number}:00` : null,
  receiverName: status > 2 ? user.name : null,
  items,
})

const transfers = records([
  order(1, 1, '华东汽配旗舰仓', [goods('11', '全合成机油 5W-30 4L', 12)]),
  order(2, 2, '华东汽配旗舰仓', [
    goods('21', '全合成机油 5W-30 4L', 6),
    goods('22', '静音雨刮器 24寸/18寸', 10),
    goods('23', '前刹车片 陶瓷 北辰 S5', 4),
  ]),
  order(3, 2, '恒达轮胎', [goods('31', '225/55R17 静音轮胎', 4)]),
  order(4, 3, '联峰滤清器', [
    { ...goods('41', '机油滤清器', 20, 16), differStatus: 1 },
    goods('42', '空气滤清器', 10, 10),
    goods('43', '空调滤清器 活性炭', 8),
  ]),
  order(5, 4, '华东汽配旗舰仓', [
    {
      ...goods('51', '长效防冻液 4L', 6, 4),
      differStatus: 3,
      report: {
        shortNum: 1,
        damagingNum: 1,
        damagingUrls: ['oil-industry', 'caution', 'inbox'].map(picture),
      },
    },
    goods('52', '玻璃水 2L', 24, 24),
  ]),
])

/**
 * The head status is 1 while a line is open, then 3 if some line was reported, and 2 if everything
 * came in full. queryType picks the lines: 1 all, 2 those with goods missing even if reported, 3
 * only the open ones. Transfer 5 thus lists one line for 2 and none for 3.
 */
function detailOf(id: string, queryType: number) {
  const { items, ...summary } = transfers.find(id)!
  const lines = items.map(view)
  const open = lines.filter(({ status }) => status)
  const hasReport = lines.some(({ differStatus }) => differStatus === 3)
  return {
    ...summary,
    headDifferStatus: open.length ? 1 : hasReport ? 3 : 2,
    skuNum: lines.filter(({ receiptNum }) => receiptNum > 0).length,
    skuTotalNum: lines.length,
    totalNum: lines.reduce((sum, { receiptNum }) => sum + receiptNum, 0),
    distributionItems: { 1: lines, 2: lines.filter((line) => line.waitingNum), 3: open }[queryType],
  }
}

const lineOf = ({ distributionId, pid }: { distributionId: string; pid: string }) =>
  transfers.find(distributionId)!.items.find((line) => line.pid === pid)!

/** The next goods of which nothing has come yet; after the last, the first once more. */
function scannedLine(distributionId: string, qrcode: string) {
  if (qrcode !== barcode) return undefined
  const { items } = transfers.find(distributionId)!
  return items.find(({ receiptNum }) => receiptNum === 0) ?? items[0]
}

function receive(distributionId: string, isWhole: boolean, received: Goods[]) {
  const known = transfers.find(distributionId)!
  for (const { pid, receiptNum } of received) {
    const line = lineOf({ distributionId, pid })
    // Receipts add up over several deliveries: after 4 of 10, at most 6 more are accepted. The
    // check stands before the addition so that a line cannot exceed what was sent.
    insist(receiptNum <= line.transferNum - line.receiptNum, '收货数量超过待收数量')
    line.receiptNum += receiptNum
    // The mark stays at 1 when a later receipt fills the line; view still closes it, because
    // nothing is waiting any more.
    if (line.receiptNum < line.transferNum) line.differStatus = 1
  }
  // Without isWhole, a transfer is done once each line has received something, even if some are
  // short: 6 of 6, 10 of 10 and 2 of 4 give status 4, with the last line left open for a report.
  const isDone = isWhole || known.items.every((line) => line.receiptNum > 0)
  const receiveTime = '2027-01-01 10:00:00'
  Object.assign(known, { status: isDone ? 4 : 3, receiveTime, receiverName: user.name })
}

const api = '/api/saas-mid-order/distribution'

/** Goods that suppliers send to the shop. */
export const transferOrders: Handlers = {
  [`POST ${api}/orderList`]: (call) => {
    const { status, search } = call.body
    // A search text takes the place of the status filter, so it finds transfers in any status.
    const rows = transfers.all.filter((one) =>
      search ? one.distributionId.includes(search) : one.status === status,
    )
    return pageOf(rows, call, { firstPage: 1 })
  },
  [`POST ${api}/detail`]: ({ body }) => detailOf(body.distributionId, body.queryType),
  [`POST ${api}/detailItem`]: ({ body }) => {
    // Goods chosen by pid are looked up directly; only without a pid does the scanned code decide,
    // and it may find nothing.
    const line = body.pid ? lineOf(body) : scannedLine(body.distributionId, body.qrcode)
    return line && view(line)
  },
  [`POST ${api}/confirm`]: ({ body }) =>
    receive(body.distributionId, body.type === 1, body.distributionItems),
  [`POST ${api}/diffDetail`]: ({ body }) => view(lineOf(body)),
  [`POST ${api}/diffReport`]: ({ body: { distributionId, pid, ...report } }) => {
    const line = lineOf({ distributionId, pid })
    const { waitingNum } = view(line)
    // Short and damaged goods together must explain exactly what is waiting: for 9 received of 12,
    // 1 short and 2 damaged pass. Photos are required only when something is damaged.
    insist(report.shortNum + report.damagingNum === waitingNum, '差异数量与实收数量不符')
    insist(!report.damagingNum || report.damagingUrls?.length, '请上传货损照片')
    // Setting 3 closes the line although waitingNum stays above zero, and the kept report is what
    // view shows afterwards.
    Object.assign(line, { differStatus: 3, report })
  },
  [`POST ${api}/uploadPic`]: () => picture('caution'),
}
