import type { AfterSalesCase, CaseType } from '../api'

export const caseActionTexts = {
  fillLogistics: '填写物流',
  sendBack: '我要发货',
  addPictures: '补充上传图片',
  returnGoods: '继续退货',
  returnFreight: '继续退运费',
  askService: '联系客服',
  withdraw: '撤销申请',
}

export type CaseAction = keyof typeof caseActionTexts

/** An exchange or a reissue is settled with the mall's service, and can't be withdrawn. */
const isByService = (type: CaseType) => type === 'ExchangeV2' || type === 'ReissueGoods'

/** What the shop can do with a case: beside its state, and in the foot with the next step last. */
export function caseActions(
  { type, afterSalesStatus, receiveStatus, logistics, extendJson }: AfterSalesCase,
  inShopApp: boolean,
) {
  const isWaiting = afterSalesStatus === 'WaitAudit'
  const isToSend = afterSalesStatus === 'WaitDelivery'
  const choosesWay = !!extendJson?.selfAndPurchase

  const offers: Record<CaseAction, boolean> = {
    fillLogistics: isToSend && receiveStatus === 'WaitDelivery' && !choosesWay,
    sendBack: isToSend && choosesWay && !!logistics && !logistics.cquote,
    addPictures: isWaiting && type !== 'ReissueGoods',
    returnGoods: isWaiting && type === 'Freight',
    returnFreight: isWaiting && type === 'ReturnRefund',
    askService: isWaiting && isByService(type) && inShopApp,
    withdraw: (isWaiting || isToSend) && !isByService(type),
  }
  const offered = (...actions: CaseAction[]) => actions.filter((action) => offers[action])
  return {
    beside: offered('fillLogistics', 'sendBack', 'addPictures'),
    foot: offered('returnGoods', 'returnFreight', 'askService', 'withdraw'),
  }
}
