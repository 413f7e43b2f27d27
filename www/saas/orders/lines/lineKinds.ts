import type { OrderGoodsLine, OrderServiceLine, SaleGoodsLine } from './line'

/** A line in a form. */
export type FormLine = OrderServiceLine | OrderGoodsLine | SaleGoodsLine

/** What sets the lines of the forms apart. */
interface Kind {
  /** Counted in hours. */
  isService?: boolean
  /** Marks what a member card pays. */
  cardBadge?: string
  /** Where the shop picks something else in place of a card's item. */
  replacements?: {
    name: 'selectChooseService' | 'selectChooseGoods' | 'orderWash_selectService'
    params: object
  }
  /** Asked before a line goes. */
  removal?: { title: string; message?: string }
}

export type LineKind = 'workService' | 'workGoods' | 'washService' | 'saleGoods'

export const lineKinds: Record<LineKind, Kind> = {
  workService: {
    isService: true,
    cardBadge: '次卡抵扣',
    replacements: { name: 'selectChooseService', params: { tabsType: 1, isRadio: true } },
    removal: { title: '删除服务', message: '是否删除该服务项目？' },
  },
  workGoods: {
    cardBadge: '次卡抵扣',
    replacements: {
      name: 'selectChooseGoods',
      params: { tabsType: 0, isRadio: true, isOnlyOne: true },
    },
    removal: { title: '删除商品', message: '是否删除该商品？' },
  },
  washService: {
    isService: true,
    cardBadge: '已有次卡',
    replacements: { name: 'orderWash_selectService', params: { isRadio: true } },
    removal: { title: '确认删除此服务' },
  },
  saleGoods: {},
}

/** What a form may do with a line. */
export function lineRights(kind: LineKind, line: FormLine) {
  const { id, inputSource, cargoSource, requisitionedQuantity } = line as OrderGoodsLine
  const isSale = kind === 'saleGoods'
  const isOfCard = !isSale && inputSource === 'CARD'
  const isTaken = !!requisitionedQuantity
  // The parts mall has set such goods aside for the saved order.
  const isReserved =
    !lineKinds[kind].isService && !!id && (isSale ? cargoSource !== 'saas' : cargoSource === 'prt')
  return {
    isOfCard,
    isReserved,
    canCount: !isOfCard && !isReserved && (isSale || cargoSource !== 'prt'),
    canReplace: isOfCard && !isTaken,
    canRemove: !isReserved && !isTaken,
  }
}
