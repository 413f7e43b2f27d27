/*
 * Answers requests about counting stock with two sets of records: tasks, each holding its counted
 * lines, and adjustments, each holding one difference. Counts are written onto a task's lines;
 * submitting the task closes it and turns its differences into new adjustments at the front of the
 * list. Accepting an adjustment then moves the stock number of the shared goods records, while the
 * task's lines keep the number they were built with. The summary, detail and line views are
 * computed from the records for each request.
 */
import { user } from '../hosts/shop'
import { goodsRecords } from './goods'
import { type Call, type Handlers, pageOf, refuse } from './http'
import { records } from './records'

const day = 86_400_000
/**
 * The eight hours are added before formatting because toISOString writes UTC, so the text shows
 * the wall clock of UTC+8. An ago of 0 means now.
 */
const time = (ago: number) =>
  new Date(Date.now() - ago + 8 * 3_600_000).toISOString().slice(0, 19).replace('T', ' ')

const labels: Record<number, string> = { 0: '待盘点', 1: '盘点中', 2: '已完成' }

/** What was counted of some goods; null before that. */
interface Line {
  taskProId: string
  pid: string
  proName: string
  stockNum: number
  counted: number | null
}

/**
 * Pairs the counts with the first goods by position, so the length of counts decides how many
 * lines a task has. The line id joins task number and index: index 1 of task 2 becomes '21'.
 * stockNum is the goods' number at this moment and does not follow later changes.
 */
const linesOf = (number: number, counts: (number | null)[]): Line[] =>
  counts.map((counted, index) => {
    const { goodsId, goodsName, usedNum } = goodsRecords.all[index]!
    return {
      taskProId: `${number}${index}`,
      pid: `P${goodsId}`,
      proName: goodsName,
      stockNum: usedNum,
      counted,
    }
  })

/**
 * A higher number means an older task: task 2 was created 48 hours ago and updated 36 hours ago.
 */
const task = (number: number, status: number, lines: Line[], taskMode = 1) => ({
  id: `PD2027010100${number}`,
  planId: 9700 + number,
  status,
  taskMode,
  lines,
  createdTime: time(number * day),
  updatedTime: time((number - 0.5) * day),
})

const stock = (index: number) => goodsRecords.all[index]!.usedNum

/**
 * Counts given relative to stock() fix the difference whatever the goods hold: stock(1) - 1 is a
 * loss of 1, stock(0) + 2 a gain of 2.
 */
const tasks = records([
  task(1, 0, linesOf(1, [null, null, null])),
  task(2, 1, linesOf(2, [stock(0), stock(1) - 1, null])),
  task(3, 1, linesOf(3, [null, null]), 2),
  task(4, 2, linesOf(4, [stock(0) + 2, stock(1)])),
  task(5, 3, linesOf(5, [stock(0), stock(1)])),
  ...Array.from({ length: 24 }, (_, index) => task(10 + index, 2, linesOf(10 + index, [stock(0)]))),
])

type Task = (typeof tasks.all)[number]

const summary = ({ id, planId, status, taskMode, createdTime, updatedTime }: Task) => ({
  taskId: id,
  planId,
  status,
  statusName: labels[status],
  createdTime,
  updatedTime,
  taskModeName: taskMode === 2 ? '盲盘' : '明盘',
})

/**
 * A line not yet counted gives 0, just like one that matches, so neither leads to an adjustment.
 * Otherwise negative means missing goods: 9 counted of 12 gives -3.
 */
const difference = ({ counted, stockNum }: Line) => (counted === null ? 0 : counted - stockNum)

/**
 * Takes the task first so that the result can be passed straight to map over its lines. The count
 * leaves under another key, and alreadySave tells an uncounted line from one whose count equals
 * the stock.
 */
const planLine =
  ({ id, planId }: Task) =>
  ({ counted, ...line }: Line) => ({
    ...line,
    taskId: id,
    planId,
    inventoryStockMum: counted,
    diffNum: difference({ counted, ...line }),
    alreadySave: counted !== null,
  })

/**
 * Lines go into one of two lists depending on whether the task is done, and the other list stays
 * empty. Spreading isDone && {...} adds nothing while isDone is false, so an open task has no
 * submitDateTime at all.
 */
function detail(one: Task) {
  const isDone = one.status === 2
  const submitted = one.lines.map((line) => ({
    name: line.proName,
    systemNum: line.stockNum,
    countNum: line.counted,
    diffNum: difference(line),
  }))
  return {
    ...summary(one),
    taskMode: one.taskMode,
    createDateTime: one.createdTime,
    ...(isDone && { submitDateTime: one.updatedTime, updatedBy: user.name }),
    num: one.lines.reduce((sum, { stockNum }) => sum + stockNum, 0),
    allInventory: one.lines.every(({ counted }) => counted !== null),
    toBeSubmittedCountTaskProducts: isDone ? [] : one.lines.map(planLine(one)),
    countTaskProducts: isDone ? submitted : [],
  }
}

/**
 * The goods are picked by number modulo 8, and the numbers 10 to 34 below reach every remainder,
 * so goodsRecords needs at least eight entries when this module loads. fields is spread last and
 * replaces any default.
 */
const adjustment = (number: number, fields: object) => ({
  id: `TZ2027010100${number}`,
  status: 'New',
  countResult: 'Gain',
  name: goodsRecords.all[number % 8]!.goodsName,
  pid: `P${goodsRecords.all[number % 8]!.goodsId}`,
  systemNum: 12,
  countNum: 14,
  diffNum: 2,
  countTaskId: 'PD20270101004',
  createTime: Date.now() - number * 7_200_000,
  createdBy: user.name,
  lossOrderId: null as string | null,
  omsPayStatus: '1Unpaid',
  omsOrderStatus: '0New',
  ...fields,
})

/**
 * A function rather than a constant, so that each settlement gets its own time.
 */
const processed = () => ({ lastUpdateTime: Date.now(), processor: user.name })

const adjustments = records([
  adjustment(1, {}),
  adjustment(2, { countResult: 'Loss', countNum: 9, diffNum: -3 }),
  adjustment(3, { lossOrderId: 'PC2001' }),
  adjustment(4, { lossOrderId: 'PC2002', omsPayStatus: '2Paid' }),
  adjustment(5, { status: 'Reseted' }),
  adjustment(6, {}),
  ...Array.from({ length: 25 }, (_, index) =>
    adjustment(10 + index, { status: 'Accepted', ...processed() }),
  ),
])

/**
 * One code can cover several statuses. A code without an entry finds nothing, and '-1' skips this
 * table in the query below.
 */
const codes: Record<string, string[]> = {
  0: ['New'],
  2: ['Accepted', 'Rejected', 'Canceled'],
  3: ['Reseted'],
}

const settle = (id: string, status: string) => adjustments.change({ id, status, ...processed() })

/** The books follow the count. */
function accept({ body }: Call) {
  // The settled record supplies the goods and the signed difference, so a diffNum of -3 lowers
  // usedNum by 3. Goods that cannot be found leave the stock as it is.
  const { pid, diffNum } = settle(body.inventoryProfitLossId, 'Accepted')
  const goods = goodsRecords.all.find(({ goodsId }) => `P${goodsId}` === pid)
  if (goods) goods.usedNum += diffNum
}

/** Differences wait to be settled. */
function submit(one: Task) {
  Object.assign(one, { status: 2, updatedTime: time(0) })
  // difference serves as the filter itself: 0 is falsy, which drops matching and uncounted lines
  // alike.
  for (const line of one.lines.filter(difference)) {
    const diffNum = difference(line)
    const { proName: name, pid, stockNum: systemNum, counted: countNum } = line
    const createTime = Date.now()
    const found = { name, pid, systemNum, countNum, diffNum, countTaskId: one.id, createTime }
    const countResult = diffNum < 0 ? 'Loss' : 'Gain'
    // Read again for each line, since every unshift lengthens the list. The 31 initial adjustments
    // make the first new number 131 and the next 132, clear of the initial numbers, which end at
    // 34.
    const number = 100 + adjustments.all.length
    adjustments.all.unshift(adjustment(number, { ...found, countResult }))
  }
}

const api = '/api/saas-mid-order/inventory/generalInterface'

/** Counts that the backend asks the shop for, and what becomes of the differences. */
export const stockTaking: Handlers = {
  [`POST ${api}/queryTasks`]: (call) => {
    const { taskStatus, taskId = '' } = call.body
    // A taskStatus of -1 matches every task, and status 3 is listed together with status 1. The
    // comparison is strict, so the status has to come as a number.
    const isSought = ({ status, id }: Task) =>
      (taskStatus === -1 || taskStatus === (status === 3 ? 1 : status)) && id.includes(taskId)
    return pageOf(tasks.all.filter(isSought).map(summary), call, { firstPage: 1 })
  },
  [`POST ${api}/carriedOutTask`]: ({ body }) =>
    void Object.assign(tasks.find(body.taskId)!, { status: 1 }),
  [`POST ${api}/queryCountTaskById`]: ({ body }) => {
    const found = tasks.find(body.taskId)
    return found && detail(found)
  },
  [`POST ${api}/queryPlanPidList`]: ({ body }) => {
    const found = tasks.find(body.taskId)!
    return found.lines.map(planLine(found))
  },
  [`POST ${api}/getPidByQrcode`]: () => `P${goodsRecords.all[0]!.goodsId}`,
  [`POST ${api}/getProductScanCode`]: ({ body }) => {
    const found = tasks.find(body.taskId)!
    // Gives undefined when the scanned goods are not part of the task.
    return found.lines.filter(({ pid }) => pid === body.pid).map(planLine(found))[0]
  },
  [`POST ${api}/updateInventoryStockNum`]: ({ body }) => {
    // Refused before the line is touched, so the earlier count survives. 9999 itself still passes.
    if (body.inventoryStockNum > 9999) return refuse(20001, '盘点数量过大，请核对')
    const lines = tasks.find(body.taskId)!.lines
    const line = lines.find(({ taskProId }) => taskProId === body.taskProId)!
    line.counted = body.inventoryStockNum
    return null
  },
  [`POST ${api}/updateInventoryProfitLoss`]: ({ body }) => submit(tasks.find(body.taskId)!),

  [`POST ${api}/queryCountAdjustTaskProducts`]: (call) => {
    const { countAdjustTaskStatus, adjustId = '' } = call.body
    const states = codes[countAdjustTaskStatus]
    const found = adjustments.all.filter(
      ({ id, status }) =>
        (countAdjustTaskStatus === '-1' || states?.includes(status)) && id.includes(adjustId),
    )
    return pageOf(
      found.map(({ id, ...rest }) => ({ ...rest, adjustId: id })),
      call,
      { firstPage: 1 },
    )
  },
  [`POST ${api}/resetCountAdjustTask`]: ({ body }) =>
    void settle(body.postData.countAdjustTaskIds[0], 'Reseted'),
  [`POST ${api}/acceptInventoryProfitLoss`]: accept,
}

/** The difference that the shop pays for by this order of the platform. */
export const compensationOf = (orderId: string) =>
  adjustments.all.find(({ lossOrderId }) => lossOrderId === orderId)
