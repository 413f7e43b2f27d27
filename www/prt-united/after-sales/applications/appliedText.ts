/** What has been created, and what became of the return that goes with it. */
export function appliedText(name: string, outcome?: string) {
  const goods = name === '换货' ? '错发商品' : '漏发商品'
  const outcomes: Partial<Record<string, string>> = {
    Success: `同时自动对${goods}申请了退货退款，请注意处理进度`,
    Fail: `${goods}自动申请退货退款失败，请您稍后记得自行申请`,
    NoNeed: '商品已存在退货退款售后，请您注意处理进度',
  }
  const result = outcomes[outcome ?? '']
  return result && `${name}申请已创建，${result}。您可以直接联系客服为您马上处理${name}事宜。`
}
