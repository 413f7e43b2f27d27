import { expect, test } from '@rstest/core'
import type { OrderGoodsLine } from './lines/line'
import { mergeOrder, type OpenOrder } from './mergeOrder'

const oil = { name: '机油', goodsId: 4101, price: 9900, quantity: 4 }
const line = (id?: number, more: object = {}): OrderGoodsLine => ({ ...oil, id, ...more })
const ofCard = (cardId: number) => ({ cardConsumptionReq: { cardId, usedQuantity: 1 } })
const by = (...ids: number[]) => ({
  assignees: ids.map((assigneeId) => ({ assigneeId, assigneeName: '李师傅', orderNumber: 0 })),
})
const taken = (requisitionedQuantity: number) => ({ requisitionedQuantity })

interface Case {
  draft: OrderGoodsLine[]
  /** One line, 1, unless told otherwise. */
  saved?: OrderGoodsLine[]
  sent?: OrderGoodsLine[]
  stored: OrderGoodsLine[]
  /** The form's lines afterwards, as far as they matter. */
  lines: object[]
  news?: string[]
}

const cases: Record<string, Case> = {
  'nothing has happened: what was typed stays': {
    draft: [line(1, { price: 8800 }), line()],
    stored: [line(1)],
    lines: [{ id: 1, price: 8800 }, { id: undefined }],
  },
  'a line was added, the same as a new one in the form': {
    draft: [line(1), line()],
    stored: [line(1), line(2)],
    lines: [{ id: 1 }, { id: undefined }, { id: 2 }],
    news: ['新增：机油'],
  },
  'a line was removed': {
    draft: [line(1), line()],
    stored: [],
    lines: [{ id: undefined }],
    news: ['删除：机油'],
  },
  'a line was removed here and there': { draft: [], stored: [], lines: [] },
  'more was taken out of stock than the form has left': {
    draft: [line(1, { quantity: 2, price: 8800 })],
    stored: [line(1, taken(3))],
    lines: [{ id: 1, quantity: 3, price: 8800, requisitionedQuantity: 3 }],
    news: ['领料：机油'],
  },
  'goods were taken out that the form has dropped': {
    draft: [],
    stored: [line(1, taken(4))],
    lines: [{ id: 1, requisitionedQuantity: 4 }],
    news: ['领料：机油'],
  },
  'technicians were chosen in the form alone': {
    draft: [line(1, by(7))],
    saved: [line(1, by(8, 9))],
    stored: [line(1, by(9, 8))],
    lines: [by(7)],
  },
  'technicians were chosen by the sent attempt': {
    draft: [line(1, by(7))],
    sent: [line(1, by(7))],
    stored: [line(1, by(7))],
    lines: [by(7)],
  },
  'a new line of the sent attempt named the one in charge alone': {
    draft: [line(undefined, { assigneeId: 7 })],
    sent: [line(undefined, { assigneeId: 7 })],
    stored: [line(1), line(2, { assignees: [{ assigneeId: 7, orderNumber: 1 }] })],
    lines: [{ id: 2, assigneeId: 7 }],
  },
  'new lines of the sent attempt are stored, each with its card': {
    draft: [line(1), line(undefined, { cardId: 5 }), line(undefined, { cardId: 6 }), line()],
    sent: [line(1), line(undefined, { cardId: 5 }), line(undefined, { cardId: 6 }), line()],
    stored: [line(2, { cargoSource: 'saas' }), line(3, ofCard(6)), line(1), line(4, ofCard(5))],
    lines: [{ id: 1 }, { id: 4, cardId: 5 }, { id: 3, cardId: 6 }, { id: 2, cargoSource: 'saas' }],
  },
  'a new line of the sent attempt was taken off again': {
    draft: [line(1)],
    sent: [line(1), line()],
    stored: [line(1), line(2)],
    lines: [{ id: 1 }],
  },
  'beside it, somebody has added the same': {
    draft: [line(1), line()],
    sent: [line(1), line()],
    stored: [line(1), line(2), line(3)],
    lines: [{ id: 1 }, { id: 2 }, { id: 3 }],
    news: ['新增：机油'],
  },
}

test.each(Object.entries(cases))('%s', (_, { draft, saved, sent, stored, lines, news }) => {
  const opened: OpenOrder = {
    draft: { goodsItemResps: draft },
    saved: { goodsItemResps: saved ?? [line(1)] },
    ...(sent && { sent: { goodsItemResps: sent } }),
  }
  const merged = mergeOrder(opened, { goodsItemResps: stored })
  expect(merged.draft.goodsItemResps).toHaveLength(lines.length)
  expect(merged.draft.goodsItemResps).toMatchObject(lines)
  expect(merged.news).toEqual(news ?? [])
})
