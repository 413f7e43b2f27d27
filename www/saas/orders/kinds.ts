/** A work order (维保单), a wash order (洗车单) and a sale order (销售单), as the backend names them. */
export type OrderKind = 'GD' | 'XMD' | 'XSD'

/** What each kind is called elsewhere, and the pages on which it is begun and shown. */
export const kinds = {
  GD: {
    word: '工单',
    /** In settlement and finance. */
    category: 'SERVICE_ORDER',
    /** On the workshop's pages. */
    workshop: 'work',
    /** Where goods that an order lacks are bought and received. */
    purchase: 'workOrder',
    form: 'orderWorkAdd',
    page: 'orderWorkDetail',
  },
  XMD: {
    word: '洗车单',
    category: 'WASHING_ORDER',
    workshop: 'wash',
    form: 'addWashOrder',
    page: 'washOrderDetail_detail',
  },
  XSD: {
    word: '销售单',
    category: 'SALES_ORDER',
    purchase: 'saleOrder',
    form: 'addSaleOrder',
    page: 'saleOrderDetail',
  },
} as const

/** The kind that goes by this name, whoever uses it. */
export const kindOf = (name: string) =>
  (Object.keys(kinds) as OrderKind[]).find(
    (kind) => kind === name || Object.values<string>(kinds[kind]).includes(name),
  )
