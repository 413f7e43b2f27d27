import { core } from '@mall/core'
import { closePage } from './nativeApi'

/** Goes back in the mall; from its first page to the H5 site that opened it, else out of it. */
export function back(step: number) {
  const { router, pages } = core
  const { prePage } = router.currentRoute.value.query
  if (pages().length > Math.abs(step)) router.go(step)
  else if (prePage === 'h5' || prePage === 'prth5' || sessionStorage.getItem('prePage')) {
    history.back()
  } else {
    void closePage()
  }
}
