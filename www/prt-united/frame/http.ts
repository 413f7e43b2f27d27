/*
 * Sets up the mall's HTTP client with its server, its own headers, the paths that sign a user in
 * and the reporting of failures. `createHttp` does the sending and calls back for headers and
 * reports.
 */
import { createHttp } from '@mall/request/createHttp'
import { useMallStore } from '@mall/store'
import { withoutSecrets } from '@mall/utils/withoutSecrets'
import { session } from '@shared/storage'
import { apis } from './apis'
import { env } from './env'
import { reportApiError } from './reports'
import { scTrack } from './scTrack'

const clientKinds = {
  olvane: 'PRT/OV-OLVANESHOP',
  dravik: 'PRT/WEB-ZORADAZED-H5',
  prt: 'PRT/WEB-H5',
}

export { noLoading, silent } from '@mall/request/createHttp'

/** Requests to the mall's backend: `const parts = await http.ask<Part[]>(apis.…, body)`. */
export const http = createHttp({
  server: env.apiServer,
  // Reads the store anew at each call, so a request repeated after a renewal carries the new
  // token. The session's token counts only while the store has none.
  headers() {
    const { prtToken, userEnv } = useMallStore()
    return {
      'PRT-INFO': clientKinds[userEnv],
      authorization: prtToken || (session.getItem('prtToken') ?? ''),
    }
  },
  signInPaths: [apis.getPRTAccessToken, apis.loginBySms, apis.loginByDmPwd],
  confirmBtn: '知道了',
  // `reply` may be missing, hence the default. The HTTP status goes before the body's code: a 200
  // with code 7 is reported as status 200 and `responseCode` 7.
  report({ path, body, status, requestId, reply = {} }) {
    const { success, code, message, data } = reply
    const requestParams = withoutSecrets(body)
    reportApiError({
      apiUrl: path,
      status: status ?? code,
      responseCode: code ?? 0,
      requestParams,
      errorMsg: message ?? '',
    })
    // Only these four fields of the reply are passed on, and they too are stripped of secrets.
    scTrack('接口报错', {
      eventType: 'api',
      apiUrl: path,
      status: `status:${status}`,
      requestId,
      paramsStr: requestParams,
      responseStr: withoutSecrets({ success, code, message, data }),
    })
  },
})
