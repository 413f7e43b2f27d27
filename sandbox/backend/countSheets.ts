import { user } from '../hosts/shop'
import { goodsRecords } from './goods'
import type { Handlers } from './http'
import { records } from './records'
import { recordsOf } from './stock'

const hour = 3_600_000
const shelves = ['A-01-02', 'A-02-01', 'B-01-03'].map((code, index) => ({ id: 8101 + index, code }))
const shelf = (index: number) => shelves[index % shelves.length]!

const sheet = (number: number, status: string, countBlind = 0) => ({
  id: 9200 + number,
  countNo: `CK2027010100${number}`,
  status,
  countBlind,
  warehouseName: '门店仓',
  createBy: user.name,
  createTime: Date.now() - number * 5 * hour,
  updateTime: Date.now() - number * 4 * hour,
  goods: goodsRecords.all.slice(0, 8),
})

const sheets = records([
  sheet(11, '00'),
  sheet(12, '01', 1),
  sheet(13, '10'),
  sheet(14, '11'),
  ...Array.from({ length: 30 }, (_, index) => sheet(20 + index, '10')),
])

type Sheet = (typeof sheets.all)[number]

/** More than a page of them: some goods lie on several shelves. */
const linesOf = ({ id, goods }: Sheet) =>
  Array.from({ length: 27 }, (_, index) => {
    const { goodsName, unit, usedNum } = goods[index % goods.length]!
    return {
      id: id * 100 + index,
      skuName: goodsName,
      unit,
      locCode: shelf(index).code,
      stkQty: usedNum,
      actualQty: usedNum - (index % 4 === 1 ? 2 : 0),
      updateBy: user.name,
    }
  })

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
    recordsOf(linesOf(sheets.find(call.body.couDetail.headerId)!), call),
  [`POST ${api}/stkCou/querySkuForCou`]: (call) => ({
    records: recordsOf(candidates(call.body), call),
    locIds: shelves.map(({ id }) => id),
  }),
  [`POST ${api}/stkCou/saveCou`]: ({ body }) => {
    const goods = goodsRecords.all.filter(({ goodsId }) => body.skuIdList.includes(goodsId))
    sheets.save({ ...sheet(100 + sheets.all.length, '00', body.countBlind), goods })
  },
  [`POST ${api}/stkCou/couCancel`]: ({ body }) =>
    void Object.assign(sheets.find(body.headerId)!, { status: '11' }),
  [`POST ${api}/stkCou/confirmCouResult`]: ({ body }) =>
    void Object.assign(sheets.find(body.headerId)!, { status: '10' }),
}

const results: Record<string, string> = { '00': '全部通过', 20: '全部驳回', 40: '部分通过' }
const states: Record<string, string> = { '00': '初始化', 20: '审批中', 99: '已完成' }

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
  skuId: 4101 + index,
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

/** Every undecided line has to be among those decided on. */
function decide(id: number, checkResult: string, reasonDescr: string, count: number) {
  const found = gainLossSheets.find(id)!
  const lines = found.lines.filter((line) => !line.checkResult).slice(0, count)
  for (const line of lines) Object.assign(line, { checkResult, reasonDescr })
  if (found.lines.every((line) => line.checkResult)) {
    Object.assign(found, { status: '99', checkResult: '40' })
  }
}

const gainsAndLosses: Handlers = {
  [`POST ${api}/gal/findGalHeaderPage`]: (call) => {
    const { galNo, searchKey, status, checkResult } = call.body.galHeaderDto
    const found = gainLossSheets.all.filter(
      (one) =>
        one.galNo.includes(galNo) &&
        [one.galNo, one.countNo].join().includes(searchKey) &&
        (!status || one.status === status) &&
        (!checkResult || one.checkResult === checkResult),
    )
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
    decide(body.galHeaderId, '20', body.checkDescr, body.galDetailIdList.length),
  [`POST ${api}/gal/galDetailLot/allocateAndConfirm`]: ({ body }) =>
    decide(body.galHeaderId, '00', body.checkDescr, body.galLotReallocateDetailList.length),
}

/** Counts that the shop decides on itself, and the gains and losses that they find. */
export const countSheets: Handlers = { ...counts, ...gainsAndLosses }
