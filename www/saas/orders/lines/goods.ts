import { CARGO_SOURCE } from '../values'
import type { OrderGoodsLine, SaleGoodsLine } from './line'

type GoodsLine = Partial<OrderGoodsLine & SaleGoodsLine>

/** Brand, unit, model and specification of a line's goods. */
export const attributesOf = ({
  goodsBrand,
  unit,
  model,
  goodsModel,
  goodsSpecification,
}: GoodsLine) =>
  [goodsBrand, unit, model || goodsModel, goodsSpecification].map((text) => text || '-').join(' | ')

/** What a line can still take. A member card is worth nothing in the parts mall. */
export const usableStock = ({ inputSource, usedNum, zelvoAvailableNum }: GoodsLine) =>
  (usedNum || 0) + ((inputSource !== 'CARD' && zelvoAvailableNum) || 0)

/** The word for goods that aren't the shop's own. */
export const foreignSource = ({ cargoSource }: GoodsLine) =>
  cargoSource && cargoSource !== 'saas' ? CARGO_SOURCE[cargoSource] : undefined
