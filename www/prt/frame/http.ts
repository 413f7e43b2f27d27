/*
 * Sets up the client for the mall's backend: it adds the sign-in token to requests, and reports
 * failures to the console and to analytics with secrets taken out.
 */
import { createHttp } from '@mall/request/createHttp'
import { useMallStore } from '@mall/store'
import { withoutSecrets } from '@mall/utils/withoutSecrets'
import { apis } from './apis'
import { env } from './env'
import { scTrack } from './scTrack'

export { noLoading, silent } from '@mall/request/createHttp'

/** Requests to the mall's backend: `const goods = await http.ask<Goods>(apis.…, body)`. */
export const http = createHttp({
  server: env.apiServer,
  // A function, so the token comes from the store when headers are built, not once at import.
  headers: () => ({ 'PRT-INFO': 'PRT/WEB-H5', authorization: useMallStore().prtToken }),
  signInPaths: [apis.loginBySms, apis.loginByDmPwd],
  confirmBtn: '确认',
  // The empty default lets a failure without any reply be reported too.
  report({ path, body, status, requestId, reply = {} }) {
    const { success, code, message, data } = reply
    const responseStr = withoutSecrets({ success, code, message, data })
    console.log(path, responseStr)
    scTrack('接口报错', {
      eventType: 'apiError',
      requestUrl: path,
      requestId,
      status,
      paramsStr: withoutSecrets(body),
      responseStr,
    })
  },
})
