/** What a person sees of a call that would leave the page. */
const names: Record<string, string> = {
  callPhone: '拨打电话',
  downloadImage: '保存图片',
  goCashier: '收银台',
  goNative: '打开 App 页面',
  goPay: '支付',
  html2Pay: '支付',
  nativePay: '支付',
  openCarCheck: '车辆检测',
  openCarUniversity: '学院',
  openCustomerService: '客服',
  openDraVikPage: '售后中心',
  openIM: '客服',
  openMiniProgram: '打开小程序',
  route: '打开 App 页面',
  screenShot: '截屏',
  selectCoupon: '领券',
  share: '分享',
}

const closing = /(closePage|closeWebView|saasLogout)$/

/** Shows a person what the host would do now. Tests read `hostCalls` and need the page undisturbed. */
export function showCall(method: string, params: unknown) {
  if (navigator.webdriver) return
  if (closing.test(method)) location.assign('/')
  const name = names[method.replace(/^.*\./, '')]
  if (!name) return
  const note = document.createElement('div')
  note.textContent = `App：${name} ${JSON.stringify(params ?? '')}`
  note.style.cssText =
    'position:fixed;z-index:9999;left:12px;right:12px;bottom:72px;padding:10px 14px;' +
    'border-radius:10px;background:#1f2329e6;color:#fff;font:13px/1.5 sans-serif;' +
    'max-height:63px;overflow:hidden;word-break:break-all;pointer-events:none'
  document.body.append(note)
  setTimeout(() => note.remove(), 2500)
}
