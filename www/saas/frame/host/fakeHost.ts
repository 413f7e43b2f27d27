import { rs } from '@rstest/core'

type Methods = Record<string, (data: unknown) => unknown>

export function setUserAgent(marker: string) {
  rs.spyOn(navigator, 'userAgent', 'get').mockReturnValue(`Mozilla/5.0 ${marker}`)
}

/** An Android host with these methods; what one gives back is the host's whole answer. */
export function androidHost(methods: Methods) {
  setUserAgent('PRT/ANDROID-4.6.0')
  const native = Object.fromEntries(
    Object.entries(methods).map(([name, method]) => [
      name,
      (data: unknown, callback: (answer: string) => void) => callback(JSON.stringify(method(data))),
    ]),
  )
  window.WebViewJavascriptBridge = { native }
}
