/*
 * Decides from the state and type of a case which buttons its detail page offers. Each action gets
 * one condition in a single table, and two ordered lists then pick from it those that hold. The
 * texts' keys also define the action type, so a new action needs a text, a condition and a place
 * in one of the lists before it can appear.
 */
import { kindOf } from '../../kinds'
import type { AfterSalesCase } from '../api'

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

/** What the shop can do with a case: beside its state, and in the foot with the next step last. */
export function caseActions(
  { type, afterSalesStatus, receiveStatus, logistics, extendJson }: AfterSalesCase,
  inShopApp: boolean,
) {
  // These can't be withdrawn.
  const isByService = !!kindOf(type)?.isReplacement
  const isWaiting = afterSalesStatus === 'WaitAudit'
  const isToSend = afterSalesStatus === 'WaitDelivery'
  // Missing `extendJson` counts as no choice, which leads to `fillLogistics` instead of
  // `sendBack`; the two exclude each other.
  const choosesWay = !!extendJson?.selfAndPurchase

  const offers: Record<CaseAction, boolean> = {
    fillLogistics: isToSend && receiveStatus === 'WaitDelivery' && !choosesWay,
    sendBack: isToSend && choosesWay && !!logistics && !logistics.cquote,
    addPictures: isWaiting && type !== 'ReissueGoods',
    returnGoods: isWaiting && type === 'Freight',
    returnFreight: isWaiting && type === 'ReturnRefund',
    askService: isWaiting && isByService && inShopApp,
    withdraw: (isWaiting || isToSend) && !isByService,
  }
  // Keeps the order of its arguments, so the order in the calls below is the order of the buttons.
  const offered = (...actions: CaseAction[]) => actions.filter((action) => offers[action])
  return {
    beside: offered('fillLogistics', 'sendBack', 'addPictures'),
    foot: offered('returnGoods', 'returnFreight', 'askService', 'withdraw'),
  }
}
