import { toast } from '@mall/dialogs/toast'
import { locate } from '@mall/locate'
import { isSuccess } from '@mall/request/createHttp'
import { oneAtATime } from '@shared/oneAtATime'
import { useIsShown } from '@shared/useIsShown'
import { enums } from '../../frame/enums'
import { setSettleInfo } from '../settlement/settleInfo'
import { checkCanBuy, hasNewSettlement } from './api'
import { whyNotTogether } from './lines'
import type { Ticked } from './useTicked'

/** As the backend told last: it isn't always heard. */
let isNewSettlement = false

/** Leads on with the chosen lines to where they are ordered; `refresh` shows why they can't be. */
export function useHandOver(ticked: Ticked, refresh: () => unknown) {
  hasNewSettlement().then(
    (isNew) => (isNewSettlement = isNew ?? isNewSettlement),
    () => {},
  )
  const isShown = useIsShown()

  return oneAtATime(async () => {
    const { lines } = ticked
    const hindrance = lines.length ? whyNotTogether(lines) : '未选择需下单的商品'
    if (hindrance) {
      toast(hindrance)
      return
    }
    const chooseIds = lines.map(({ line }) => line.id)
    const check = await checkCanBuy(chooseIds)
    if (!isShown.value) return
    if (!check.data?.result) {
      // Of a failed request the user has been told.
      if (isSuccess(check)) toast(check.data?.errorMsg || '下单校验不通过')
      void refresh()
      return
    }
    const isForCar = lines.some(({ group }) => group.type === enums.cartGroupType.Car)
    setSettleInfo({
      orderSource: isForCar ? 'COMMON_SOURCE' : 'ENQUIRY_SOURCE',
      chooseIds,
      dm: lines.find(({ line }) => line.cartUserInfo?.userName)?.line.cartUserInfo?.userName,
      goods: lines.map(({ line: { id, productCount, userSku } }) => ({
        id,
        count: productCount,
        userSku: userSku ?? '',
      })),
    })
    locate({ path: isNewSettlement ? '/Settlement' : '/SettlementOld' })
  })
}
