interface Kind {
  type: 'RefundOnly' | 'ReturnRefund' | 'Exchange' | 'Freight'
  title: string
  /** What to explain. */
  hint: string
}

const refundHint = '请填写申请退货退款的具体说明，选填'

/** What can be applied for without replacement, by the code in the address. */
export const kinds: Partial<Record<string, Kind>> = {
  1: { type: 'RefundOnly', title: '仅退款', hint: refundHint },
  2: { type: 'ReturnRefund', title: '退货退款', hint: refundHint },
  3: {
    type: 'Exchange',
    title: '换货',
    hint: '请输入换货明细，仅限工服同款不同码的更换，其他申请以客服核实为准',
  },
  4: { type: 'Freight', title: '退运费', hint: '请填写申请退运费的具体说明，选填' },
}
