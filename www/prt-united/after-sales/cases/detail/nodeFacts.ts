/*
 * Turns a step of a case into the labelled lines shown under it. A table maps the step's status to
 * a function that builds lines from the whole case, since the step itself carries only text and
 * time. Entries whose condition fails come out falsy, and `factsOf` filters them away at the end.
 */
import { dateformat } from '@mall/filters'
import { kindOf } from '../../kinds'
import type { AfterSalesCase, CaseNode } from '../api'

/** A line under a step: its label, which may be empty, and the rest. */
type Fact = [label: string, value?: string | number | null]

/**
 * Keys must match `nodeStatus` letter for letter; a status without an entry gets no lines.
 */
const facts: Record<string, (one: AfterSalesCase) => (Fact | false | '' | null | undefined)[]> = {
  // The refund amount is left out for replacements and exchanges. Other lines stay even when their
  // value is missing, because the filter drops falsy entries and not empty values.
  AFTERCALES_CREATED: (one) => [
    !kindOf(one.type)?.isReplacement &&
      one.type !== 'Exchange' && ['退款金额', `¥${one.totalPrice ?? ''}`],
    ['申请类型', one.typeDesc],
    ['申请时间', dateformat(one.applyTime)],
    ['订单编号', one.orderNo],
    ['售后编号', one.afterSalesNo],
    ['商户', one.traderName],
    ['备注', one.remark],
  ],
  // Without an address its four lines vanish together, while the reason for a refusal depends on
  // the audit alone.
  AFTERCALES_AUDITED({ type, logistics, auditStatus, auditRemark }) {
    const address = logistics?.afterSalesAddress
    return [
      address && [type === 'Exchange' ? '换货说明' : '备注', address.remark],
      address && ['联系人', address.name],
      address && ['手机号码', address.tel],
      address && ['收货地址', address.address],
      auditStatus === 'Refused' && auditRemark && ['拒绝原因', auditRemark],
    ]
  },
  AFTERCALES_DELIVERY({ logistics }) {
    const address = logistics?.afterSalesAddress
    return [
      address && ['物流单号', address.deliveryCode],
      address && ['物流公司', address.deliveryCompany],
    ]
  },
  AFTERCALES_CANCELED: ({ cancelReason }) => [cancelReason && ['撤销原因', cancelReason]],
  // The three types exclude each other, so at most one line results. The last has an empty label
  // but is still an array, hence truthy, and passes the filter.
  AFTERSALES_COMPLETED({ type, extendJson, exchangeRemark }) {
    const follow = (orderNo?: string | null) => `${orderNo ?? ''}，请您关注新订单配送状态`
    return [
      type === 'ExchangeV2' && extendJson && ['换货订单号', follow(extendJson.exchangeOrderNo)],
      type === 'ReissueGoods' && extendJson && ['补发订单号', follow(extendJson.reissueOrderNo)],
      type === 'Exchange' && exchangeRemark && ['', exchangeRemark],
    ]
  },
}

/** What belongs to a step of the case, beside its text and time. */
export const factsOf = ({ nodeStatus }: CaseNode, one: AfterSalesCase) =>
  (facts[nodeStatus]?.(one) ?? []).filter((fact): fact is Fact => !!fact)
