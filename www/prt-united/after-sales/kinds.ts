export type CaseType =
  | 'RefundOnly'
  | 'ReturnRefund'
  | 'Exchange'
  | 'Freight'
  | 'ExchangeV2'
  | 'ReissueGoods'

interface Kind {
  type: CaseType
  /** Its code in addresses. */
  payType: string
  name: string
  /** What to explain. */
  hint: string
  /** The backend's list of reasons. */
  reasons: string
  /** Other goods come in place of the wrong or missing ones; the mall's service sees to it. */
  isReplacement?: boolean
}

const refundHint = '请填写申请退货退款的具体说明，选填'

/** What a shop can ask for after an order. */
const kinds: Kind[] = [
  { type: 'RefundOnly', payType: '1', name: '仅退款', hint: refundHint, reasons: 'RefundOnly' },
  {
    type: 'ReturnRefund',
    payType: '2',
    name: '退货退款',
    hint: refundHint,
    reasons: 'ReturnRefund',
  },
  {
    type: 'Exchange',
    payType: '3',
    name: '换货',
    hint: '请输入换货明细，仅限工服同款不同码的更换，其他申请以客服核实为准',
    reasons: 'Exchange',
  },
  {
    type: 'Freight',
    payType: '4',
    name: '退运费',
    hint: '请填写申请退运费的具体说明，选填',
    reasons: 'Freight',
  },
  {
    type: 'ExchangeV2',
    payType: '5',
    name: '换货',
    hint: '请填写换货的具体说明，选填',
    reasons: 'Exchange',
    isReplacement: true,
  },
  {
    type: 'ReissueGoods',
    payType: '6',
    name: '补发',
    hint: '请填写补发的具体说明，选填',
    reasons: 'ReissueGoods',
    isReplacement: true,
  },
]

/** By its type, or its code in an address. */
export const kindOf = (name?: string) =>
  kinds.find(({ type, payType }) => name === type || name === payType)
