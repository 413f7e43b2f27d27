/*
 * Picks the way by which a call reaches the host and says what is tracked about it. The Partora
 * app's own web view is called directly; the other hosts go through `bridgeCall` with a road,
 * which joins the rules for reading answers, the sending and the reporting.
 */
import {
  bridgeCall,
  partoraAnswers,
  shopAppAnswers,
  type BridgeOptions,
  type Road,
} from '@mall/host/bridgeCall'
import { callContainer, callPartoraApp } from '@mall/host/transports'
import { isInApp, isPrtInOv, isPrtNotInOv } from '@mall/host/ua'
import { scTrack } from './scTrack'

const track: Road['report'] = ({ method, status, params, answer }) =>
  scTrack('原生交互prtShop', {
    eventType: 'bridge',
    apiUrl: method,
    status,
    paramsStr: params,
    responseStr: answer,
  })

const container: Road = {
  ...partoraAnswers,
  isOpen: isPrtInOv,
  send: callContainer,
  report: track,
}

/**
 * Also the road taken when no Partora host is found, so `isOpen` has to tell whether there is an
 * app at all.
 */
const shopApp: Road = {
  ...shopAppAnswers,
  isOpen: isInApp,
  send: callContainer,
  // Tracks 'start' and whatever isn't a plain success; the container's road tracks everything.
  report: (call) => call.status === 'success:true' || track(call),
}

/**
 * Calls a method of the host. Pages use `nativeApi`. Only the Partora app's own web view can make
 * it reject.
 */
export async function bridge<Answer>(name: string, params?: object, options?: BridgeOptions) {
  // An empty name gives an empty answer, and no host is called.
  if (!name) return {} as Answer
  const answer = isPrtNotInOv()
    ? callPartoraApp(name, params ?? {})
    : bridgeCall(isPrtInOv() ? container : shopApp, name, params, options)
  return (await answer) as Answer
}
