import { sumOf } from '@shared/sumOf'
import { type Fen, toFen } from '@saas/frame/utils/money'
import { Big, minus, multiply } from '@saas/frame/utils/numberUtils'
import type { OrderGoodsLine, OrderServiceLine } from '../lines/line'
import type { CarOrder, Order } from '../order'

type Figures = 'price' | 'quantity' | 'discountAmount' | 'sellPrice'
type ServiceFigures = Partial<Pick<OrderServiceLine, Figures>>
type GoodsFigures = Partial<Pick<OrderGoodsLine, Figures>>

/** The most that the backend takes. */
export const highestAmount: Fen = 99_999_999

export interface LineSums {
  /** 合计. The discount may be as high. */
  amount: Fen
  discount: Fen
  /** 小计 */
  subtotal: Fen
}

/** What is missing, or was emptied in a form, counts as 0. */
const product = (price?: Fen, quantity?: number) => multiply(price || 0, quantity || 0)

/** Each line is rounded to whole fen before anything is added up: nobody can pay a fraction. */
function sums(exactAmount: Big, { discountAmount }: ServiceFigures): LineSums {
  const amount = exactAmount.round()
  // Older orders were saved with discounts of half a fen.
  const discount = new Big(discountAmount || 0).round()
  return {
    amount: Number(amount),
    discount: Number(discount),
    subtotal: Number(amount.minus(discount)),
  }
}

export const serviceSums = (line: ServiceFigures) =>
  sums(product(line.price, line.quantity).div(100), line)

export const goodsSums = (line: GoodsFigures) => sums(product(line.price, line.quantity), line)

type CardFigures = Pick<OrderServiceLine, 'cardPrice' | 'actualAmount'>

/** What its card pays for a line. */
export const cardValueOf = ({ cardPrice, actualAmount = 0 }: CardFigures): Fen =>
  cardPrice ? toFen(cardPrice) : actualAmount

/** What member cards pay of these lines. */
export const cardDeduction = (
  lines: readonly (CardFigures & Pick<OrderServiceLine, 'inputSource'>)[],
): Fen =>
  sumOf(
    lines.filter(({ inputSource }) => inputSource === 'CARD'),
    cardValueOf,
  )

export type OrderPriceSummary = ReturnType<typeof orderPrices>

/** What an order comes to, of whichever kind. */
export function orderPrices(
  {
    extraAmount,
    reduceAmount,
    cardDeductedAmount,
  }: Pick<Partial<CarOrder>, 'extraAmount' | 'reduceAmount' | 'cardDeductedAmount'>,
  services: readonly ServiceFigures[] = [],
  goods: readonly GoodsFigures[] = [],
) {
  const add = (...amounts: Fen[]): Fen => sumOf(amounts, (amount) => amount)

  const servicePrice = sumOf(services, (line) => serviceSums(line).amount)
  const goodsPrice = sumOf(goods, (line) => goodsSums(line).amount)
  const serviceDiscount = sumOf(services, (line) => serviceSums(line).discount)
  const goodsDiscount = sumOf(goods, (line) => goodsSums(line).discount)
  const extraPrice = Number(extraAmount || 0)
  const extraDiscount = Number(reduceAmount || 0)
  const cardDeducted = Number(cardDeductedAmount || 0)

  const fullPrice = add(servicePrice, goodsPrice, extraPrice)
  const lineDiscount = add(serviceDiscount, goodsDiscount)
  const totalPrice = add(fullPrice, -lineDiscount, -extraDiscount)

  return {
    /** The services and goods as they are sold here, and by the shop's list. */
    servicePrice,
    goodsPrice,
    sumservicePrice: sumOf(services, (line) => product(line.sellPrice, line.quantity).div(100)),
    sumgoodsPrice: sumOf(goods, (line) => product(line.sellPrice, line.quantity)),
    serviceDiscount,
    goodsDiscount,
    lineDiscount,
    extraPrice,
    extraDiscount,
    /** What member cards pay. */
    cardDeducted,
    /** Before any discount. */
    fullPrice,
    /** 应收 */
    totalPrice,
    /** 待支付: what the member cards leave. */
    unPayPrice: add(totalPrice, -cardDeducted),
    /** The whole order's discount may be as high. */
    maxDiscountPrice: add(fullPrice, -lineDiscount, -cardDeducted),
  }
}

/** The same while the order is in a form: what member cards pay follows its lines. */
export const draftPrices = (
  order: Parameters<typeof orderPrices>[0],
  services: readonly OrderServiceLine[] = [],
  goods: readonly OrderGoodsLine[] = [],
) =>
  orderPrices(
    { ...order, cardDeductedAmount: cardDeduction([...services, ...goods]) },
    services,
    goods,
  )

/** How far an order has been paid. */
export function paymentOf({
  paymentStatus,
  actualAmount,
  payedAmount,
}: Pick<Order, 'paymentStatus' | 'actualAmount' | 'payedAmount'>) {
  const unpayedAmount: Fen = Number(minus(actualAmount || 0, payedAmount || 0))
  return {
    unpayedAmount,
    notAllPayed: paymentStatus !== 'PAYMENT_NOT' && unpayedAmount !== 0,
    allPayed: paymentStatus === 'PAYMENT_OK',
  }
}
