/*
 * Plays the shop's stock counts and the sheets of gains and losses, both held in memory and filled
 * with samples on loading. A count is created with lines from goodsRecords, then confirmed or
 * cancelled; a gain or loss sheet stays open until each of its lines is decided. The sample gain
 * and loss sheets refer to the sample counts 11 to 14 by countNo alone, and no handler carries
 * anything from one list to the other. Queries filter the records and leave the paging to
 * recordsOf.
 */
import { user } from '../hosts/shop'
import { goodsRecords } from './goods'
import { type Call, type Handlers, insist } from './http'
import { records } from './records'
import { recordsOf } from './stock'

const hour = 3_600_000
const shelves = ['A-01-02', 'A-02-01', 'B-01-03'].map((code, index) => ({ id: 8101 + index, code }))
/**
 * Goes round the three shelves, so any index is fine: 3 gives the first shelf again.
 */
const shelf = (index: number) => shelves[index % shelves.length]!

/**
 * The number shapes everything: sample 11 has id 9211 and was created 55 hours ago and updated 44
 * hours ago. The lines start empty because their ids are made from the sheet's id, so the caller
 * fills them in afterwards.
 */
const sheet = (number: number, status: string, countBlind = 0) => ({
  id: 9200 + number,
  countNo: `CK2027010100${number}`,
  status,
  countBlind,
  warehouseName: '门店仓',
  createBy: user.name,
  createTime: Date.now() - number * 5 * hour,
  updateTime: Date.now() - number * 4 * hour,
  lines: [] as Line[],
})

interface Line {
  id: number
  skuName: string
  unit: string
  locCode: string
  /**
   * The goods' usedNum at the moment the line was made. Later changes to the goods don't reach it.
   */
  stkQty: number
  /** Nothing until somebody has counted. */
  actualQty?: number
  updateBy?: string
}

/**
 * Of these states, '10' is the one that confirming a count sets and '11' the one that cancelling
 * sets.
 */
const sheets = records([
  sheet(11, '00'),
  sheet(12, '01', 1),
  sheet(13, '10'),
  sheet(14, '11'),
  ...Array.from({ length: 30 }, (_, index) => sheet(20 + index, '10')),
])

type Goods = (typeof goodsRecords.all)[number]

const lineOf = (id: number, { goodsName, unit, usedNum }: Goods, index: number): Line => ({
  id: id * 100 + index,
  skuName: goodsName,
  unit,
  locCode: shelf(index).code,
  stkQty: usedNum,
})

// More than a page of them: some goods lie on several shelves.
for (const one of sheets.all) {
  one.lines = Array.from({ length: 27 }, (_, index) => {
    // Needs at least eight goods. They repeat after eight lines and the shelves after three, so
    // the first 24 pairs of goods and shelf differ.
    const line = lineOf(one.id, goodsRecords.all[index % 8]!, index)
    return { ...line, actualQty: line.stkQty - (index % 4 === 1 ? 2 : 0), updateBy: user.name }
  })
}

/**
 * The shelf is assigned before the filter runs, so goods keep their shelf whatever is searched
 * for. Without a name or a shelf id, that condition lets everything pass.
 */
const candidates = ({ skuDto, locationDto }: { skuDto: Named; locationDto: { id?: number } }) =>
  goodsRecords.all
    .map(({ goodsId, goodsName, unit, usedNum }, index) => ({
      skuDto: { id: goodsId, skuName: goodsName, unit },
      qtyLocLotDto: { onLocQty: usedNum },
      locationDto: shelf(index),
    }))
    .filter(
      (row) =>
        row.skuDto.skuName.includes(skuDto.skuName ?? '') &&
        (!locationDto.id || row.locationDto.id === locationDto.id),
    )

interface Named {
  skuName?: string
}

const api = '/api/saas-store-wms-api/web'

const counts: Handlers = {
  [`POST ${api}/location/listLocation`]: () => shelves,
  [`POST ${api}/stkCou/selectCouHeaderPage`]: (call) => {
    const { countNo, status, countBlind, createTimeBegin } = call.body.stkCouHeaderDto
    // An empty filter lets every sheet pass. For countBlind the text '0' is a filter that finds
    // sheets with 0, while the number 0 counts as no filter.
    const found = sheets.all.filter(
      (one) =>
        one.countNo.includes(countNo) &&
        (!status || one.status === status) &&
        (!countBlind || one.countBlind === Number(countBlind)) &&
        one.createTime >= (createTimeBegin ?? 0),
    )
    return recordsOf(found, call)
  },
  [`POST ${api}/stkCou/selectCouDetailPage`]: (call) =>
    recordsOf(sheets.get(call.body.couDetail.headerId).lines, call),
  // The locIds name all shelves, whatever the search has found.
  [`POST ${api}/stkCou/querySkuForCou`]: (call) => ({
    records: recordsOf(candidates(call.body), call),
    locIds: shelves.map(({ id }) => id),
  }),
  [`POST ${api}/stkCou/saveCou`]: ({ body }) => {
    const goods = goodsRecords.all.filter(({ goodsId }) => body.skuIdList.includes(goodsId))
    // Ids that match no goods have dropped out by now, so a request with nothing but unknown ids
    // fails like an empty one.
    insist(goods.length && body.locIdList.length, '请选择盘点的商品和货位')
    // Numbered by how many sheets there are: after the 34 samples comes 134, with id 9334. This
    // stays unique because sheets are never removed, only given another status.
    const added = sheet(100 + sheets.all.length, '00', body.countBlind)
    // These lines have no actualQty yet; it comes with the confirmed result.
    added.lines = goods.map((one, index) => lineOf(added.id, one, index))
    sheets.all.unshift(added)
  },
  [`POST ${api}/stkCou/couCancel`]: ({ body }) =>
    void Object.assign(sheets.find(body.headerId)!, { status: '11' }),
  [`POST ${api}/stkCou/confirmCouResult`]: ({ body }) => {
    const one = sheets.get(body.headerId)
    // The list that was sent replaces the stored lines as a whole, so a shorter one would lose
    // some.
    insist(body.couDetailDtoList.length === one.lines.length, '盘点明细不完整')
    Object.assign(one, { status: '10', lines: body.couDetailDtoList })
  },
}

/**
 * The keys are compared as text: 20 becomes '20', but '00' needs its quotes to keep both zeros.
 * The empty result of an open sheet has no label.
 */
const results: Record<string, string> = { '00': '全部通过', 20: '全部驳回', 40: '部分通过' }
const states: Record<string, string> = { '00': '初始化', 20: '审批中', 99: '已完成' }

/** A count has found a piece too few. */
const gainLossLine = (id: number, index: number, checkResult: string) => ({
  id: id * 100 + index,
  skuName: goodsRecords.all[index % 8]!.goodsName,
  unit: '件',
  stkQty: 12,
  countQty: 11,
  code: shelf(index).code,
  checkWho: user.name,
  checkResult,
  reasonDescr: checkResult && '盘点差异已核实',
  galType: 1,
  locId: 8101,
  lotId: 70 + index,
  skuId: goodsRecords.all[index % 8]!.goodsId,
  qty: 1,
})

const gainLossSheet = (number: number, status: string, checkResult: string) => ({
  id: 9300 + number,
  galNo: `SY2027010100${number}`,
  countNo: `CK2027010100${number}`,
  status,
  checkResult,
  createTime: `2027-01-01 07:${number}:00`,
  createBy: user.name,
  lines: Array.from({ length: 25 }, (_, index) =>
    gainLossLine(9300 + number, index, status === '99' || index === 1 ? '00' : ''),
  ),
})

const gainLossSheets = records([
  gainLossSheet(11, '20', ''),
  gainLossSheet(12, '00', ''),
  gainLossSheet(13, '99', '00'),
  gainLossSheet(14, '99', '20'),
])

type GainLossLine = ReturnType<typeof gainLossLine>

/**
 * Gives the open lines that isMeant picks their result and reason. Lines that were decided earlier
 * keep theirs, even if they are picked again.
 */
function decide(
  { galHeaderId, checkDescr: reasonDescr }: Call['body'],
  checkResult: string,
  isMeant: (line: GainLossLine) => boolean,
) {
  const found = gainLossSheets.get(galHeaderId)
  // The filter goes through all lines before the first one changes, so an error thrown by isMeant
  // leaves the sheet as it was.
  for (const line of found.lines.filter((one) => !one.checkResult && isMeant(one))) {
    Object.assign(line, { checkResult, reasonDescr })
  }
  // An open line has the empty text as its result. '00' is a text that isn't empty, so it counts
  // as decided. The sheet closes with its last open line.
  if (found.lines.every((line) => line.checkResult)) {
    Object.assign(found, { status: '99', checkResult: '40' })
  }
}

/** The batch that a gain or a loss is booked on. */
interface Lot {
  lotId: number
  galQty: number
}

const gainsAndLosses: Handlers = {
  [`POST ${api}/gal/findGalHeaderPage`]: (call) => {
    // Both galNo and searchKey have to be sent, empty for no restriction. The searchKey may match
    // the sheet's own number or that of its count.
    const { galNo, searchKey, status, checkResult } = call.body.galHeaderDto
    const found = gainLossSheets.all.filter(
      (one) =>
        one.galNo.includes(galNo) &&
        [one.galNo, one.countNo].join().includes(searchKey) &&
        (!status || one.status === status) &&
        (!checkResult || one.checkResult === checkResult),
    )
    // The labels go onto copies; the records keep just the codes.
    const rows = found.map((one) => ({
      ...one,
      ext: { statusLabel: states[one.status], checkResultLabel: results[one.checkResult] },
    }))
    return recordsOf(rows, call)
  },
  [`POST ${api}/gal/findGalSkuDetail`]: (call) => {
    const { lines } = gainLossSheets.find(call.body.galDetailDto.headerId)!
    const rows = lines.map((line) => ({
      ...line,
      ext: { checkResultLabel: line.checkResult && (line.checkResult === '00' ? '通过' : '驳回') },
    }))
    return recordsOf(rows, call)
  },
  [`POST ${api}/gal/galDetailLot/reject`]: ({ body }) =>
    decide(body, '20', ({ id }) => body.galDetailIdList.includes(id)),
  [`POST ${api}/gal/galDetailLot/allocateAndConfirm`]: ({ body }) =>
    decide(body, '00', (line) => {
      // A line is accepted if its lot was sent, and stays open otherwise. Lots are unique within a
      // sheet, being 70 plus the index.
      const sent: Lot | undefined = body.galLotReallocateDetailList.find(
        ({ lotId }: Lot) => lotId === line.lotId,
      )
      // A lot can't be booked in part: its galQty has to equal the whole difference, which is 1 in
      // the samples.
      insist(!sent || sent.galQty === line.qty, '损溢数量与盘点差异不符')
      return !!sent
    }),
}

/** Counts that the shop decides on itself, and the gains and losses that they find. */
export const countSheets: Handlers = { ...counts, ...gainsAndLosses }
