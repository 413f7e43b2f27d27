/*
 * Serves the page of a single demand: its details with filtered quotes, the choices for the
 * filters, and the changes a user makes. Handlers find the stored demand by its number and change
 * it in place, so the lists show the change too. Reading the details first lets due quotes come
 * in, which is how a page that asks repeatedly sees progress. Changes to parts go through
 * `changeable`, which holds them to parts not yet asked for. The list handlers are spread into the
 * same table.
 */
import { type Handlers, insist, refuse } from '../http'
import { demandLists } from './lists'
import type { Quote } from './parts'
import { isShut, letQuotesComeIn } from './quoting'
import { type Demand, demandOf, pictureRules } from './samples'

const detail = (one: Demand) => {
  // Has to come first, since it changes the item statuses that `isWaiting` reads.
  letQuotesComeIn(one)
  const isOpen = !isShut(one)
  const isWaiting = one.items.some(({ itemStatus }) => itemStatus === 'NotEnquiry')
  // A shallow copy: the flags replace stored ones such as `isAppend` for this answer without
  // touching the demand, but the items are still the stored objects.
  return {
    ...one,
    isStartEnquiry: isOpen && isWaiting && !one.askedAt,
    isReStartEnquiry: !isOpen,
    isAppend: isOpen,
    isCloseDemand: isOpen,
    isDelPart: isOpen && isWaiting,
  }
}

interface QuoteQuery {
  /**
   * `price` puts the cheapest first; another value keeps the stored order.
   */
  orderBy: string
  /**
   * `spot` keeps the quotes whose own `itemArrivalAging` is 1; another value keeps them all.
   */
  itemArrivalAging: string
  queryDetaiParas: { key: string; itemList: string[] }[]
  /**
   * Holds the names found in `supplierAliasName`, as `detailSelect` offers them. An empty list
   * means no restriction.
   */
  supplierIds?: string[]
}

/** The quotes that the page asks for, in its order. */
function chosen(quotes: Quote[], { orderBy, itemArrivalAging, supplierIds = [] }: QuoteQuery) {
  const shown = quotes.filter(
    (one) =>
      (itemArrivalAging !== 'spot' || one.itemArrivalAging === 1) &&
      (!supplierIds.length || supplierIds.includes(one.supplierAliasName)),
  )
  const byPrice = (a: Quote, b: Quote) => a.sellPrice - b.sellPrice
  return orderBy === 'price' ? [...shown].sort(byPrice) : shown
}

const group = (key: string, value: string, options: Record<string, string>) => ({
  key,
  value,
  rela: 'or',
  itemList: Object.entries(options).map(([code, name]) => ({ key: code, value: name })),
})

/** A part for which suppliers haven't been asked: only these can be changed. */
function changeable(enquiryNo: unknown, id: unknown) {
  const part = demandOf(enquiryNo)?.items.find(({ enquiryItemId }) => enquiryItemId === id)
  // A missing demand or part fails this test as well, because its status is then undefined. Ids
  // are compared without conversion, so a number sent as text finds nothing.
  insist(part?.itemStatus === 'NotEnquiry', '该配件已发起询价，不能修改')
  return part
}

/**
 * Counts requests across demands: the first two are told `RUNNING`, the third `COMPLETED`, and
 * then it starts over.
 */
let moreQuotesAsked = 0

const details = '/prt-enquiry/dravik/enquiryDetail'

/** Purchase demands and what suppliers offer for them. */
export const demandHandlers: Handlers = {
  ...demandLists,
  [`POST ${details}/queryDetailList`]: ({ body }) => {
    const one = demandOf(body.enquiryNo)
    if (!one) return refuse(30001, '需求单不存在')
    const shown = detail(one)
    // Each item is copied before its quotes are narrowed down; writing to the item itself would
    // lose the hidden quotes for later requests.
    const items = shown.items.map((item) => ({ ...item, items: chosen(item.items, body) }))
    return { ...shown, items: items.map((item, index) => ({ ...item, orderBy: index + 1 })) }
  },
  [`POST ${details}/detailSelect`]: ({ body }) => {
    // A supplier turns up once per quote here; `Object.fromEntries` below leaves each name once.
    const suppliers = (demandOf(body.enquiryNo)?.items ?? []).flatMap(({ items }) =>
      items.map((one) => one.supplierAliasName),
    )
    return [
      group('Sevice', '服务', { Spot: '现货', Fast: 'Partora快送' }),
      group('Quality', '品质', {
        Factory: '原厂',
        InternationalBrand: '国际品牌',
        DomesticBrand: '国内品牌',
      }),
      group('SupplierInfo', '供应商', Object.fromEntries(suppliers.map((name) => [name, name]))),
    ]
  },
  'POST /prt-base-service/dictionary/getDictionaryByTypeName': () => [
    { dictionaryName: '价格从低到高', dictionaryValue: 'price' },
    { dictionaryName: '送达时间最短', dictionaryValue: 'time' },
  ],
  'POST /prt-enquiry/shop/4sPrice/getPrice4sByEnquiry': ({ body }) => ({
    price4sInfoList: body.quoteItemIdList
      .filter((_id: number, index: number) => index % 3 !== 2)
      .map((quoteItemId: number) => ({ quoteItemId, price4s: 688, oe: `OE${quoteItemId}` })),
  }),

  [`POST ${details}/startQuiry`]: ({ body }) => {
    // Only starts the clock. The statuses change when the demand is next read and
    // `letQuotesComeIn` measures the time since.
    demandOf(body.enquiryNo)!.askedAt = Date.now()
  },
  // The closed status also stops further quotes. `void` drops the changed demand, so the handler
  // returns nothing.
  [`POST ${details}/closeDemandNew`]: ({ body }) =>
    void Object.assign(demandOf(body.enquiryNo)!, {
      demandStatus: 'CLOSE',
      closeDescription: `${body.technicianName}关闭了需求单`,
    }),
  [`POST ${details}/delParts`]: ({ body }) => {
    const one = demandOf(body.enquiryNo)!
    // Checks the whole list of ids before the first part is removed.
    const gone = body.enquiryItemIds.map((id: unknown) => changeable(body.enquiryNo, id))
    one.items = one.items.filter((item) => !gone.includes(item))
  },
  [`POST ${details}/saveNotesAndPhoto`]: ({ body: { enquiryNo, id, ...note } }) =>
    void Object.assign(changeable(enquiryNo, id), note),
  // An amount of 99 passes and 100 is refused, before the part is looked up.
  [`POST ${details}/updateDemandItemNum`]: ({ body: { enquiryNo, id, itemAmount } }) =>
    itemAmount > 99
      ? refuse(30002, '最多可以询价99件')
      : void Object.assign(changeable(enquiryNo, id), { itemAmount }),
  [`POST ${details}/getSupplierCallNumber`]: () => ({ virtualPhone: '17012345678' }),

  // Remarks mustn't lead business past the mall.
  'POST /prt-enquiry/enquiry/risk/txtFraud': ({ body }) => ({
    checkResult: !/微信|\d{7}/.test(body.txtContent),
  }),

  'POST /prt-enquiry/demand/checkUploadExtraImages': ({ body }) => {
    // The brand comes with more text around the name, so it is searched for inside: `H - 海川` gives
    // 1, and a brand without a rule gives 0.
    const brand = Object.keys(pictureRules).find((name) => String(body.carBrand).includes(name))
    return { nameplateConfigEnumCode: brand ? pictureRules[brand] : 0 }
  },
  'POST /prt-enquiry/intranet/shop/v3/getTechnicalSupport': () => ({
    switchOn: true,
    jumpUrl: 'zoradazed:///technicalSupport',
  }),
  'POST /prt-enquiry/enquiry/getAdditionalQuoteSwitch': () => true,
  'POST /prt-enquiry/enquiry/getAdditionalQuoteTaskInfo': () => ({
    taskStatus: ++moreQuotesAsked % 3 ? 'RUNNING' : 'COMPLETED',
    quoteResultList: [
      { translationName: '前刹车片', supplierIdList: ['1'] },
      { translationName: '轮胎', supplierIdList: [] },
    ],
  }),
}
