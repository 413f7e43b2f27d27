import { showFailToast } from 'vant'
import 'vant/es/toast/style'
import { Bus } from '../bus'
import { eventNames } from '../eventNames'
import { CUserInfo, isInApp } from '../utils/commonUtils'
import type { ResponseEnvelope } from './requestFactory'

/** Part of the first load: without a network it could not be fetched to tell of that. */
export function toastError(text = '') {
  showFailToast({ message: text, duration: 3000 })
}

const httpTexts: Record<number, string> = {
  401: '401 未授权，请重新登录',
  403: '403 拒绝访问，您可能没有权限',
  404: '404 服务不存在',
  500: '500 服务内部错误，请稍后再试',
  504: '504 网关超时',
}

/** Tells the user of a failed call, whichever server it went to. */
export const toastFailure = ({ code, message, msg }: Partial<ResponseEnvelope>) =>
  toastError(httpTexts[Number(code)] ?? (message || msg || '操作失败，请稍后重试'))

/** Tells the user of a failed call, or signs out where the store backend's code asks for it. */
export function handleBizError(failure: Partial<ResponseEnvelope> = {}) {
  const { code, message } = failure
  // A host shows its own sign-in dialog.
  const toastOutsideHost = (text?: string) => {
    if (!isInApp()) toastError(text)
  }
  switch (Number(code)) {
    case 4013:
    case 4014:
    case 4015:
    case 4016:
    case 4017:
      return Bus.emit(eventNames.UNAUTHORIZED, { message })
    case 10017:
      Bus.emit(eventNames.UNAUTHORIZED)
      return toastOutsideHost(message)
    case 401:
      Bus.emit(eventNames.UNAUTHORIZED)
      return toastOutsideHost(httpTexts[401])
    case 950100:
    case 40002:
      return toastOutsideHost(message)
    case 950003:
      CUserInfo.clearAll()
      return toastError(message)
    case 1000404:
      return toastError(message === 'APP_ONLY' ? '请在app内使用此功能' : '请升级app版本')
    default:
      return toastFailure(failure)
  }
}
