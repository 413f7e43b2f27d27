import { core } from '@saas/frame/core'
import { delay } from '@saas/frame/utils/commonUtils'
import { getStatementNotify } from '@saas/stock/statements/notify'

/** Offers to pay the purchase statement that waits, if one does. Quiet once it isn't wanted any more. */
export async function tellOfStatement(isWanted: () => boolean) {
  if (!isWanted()) return
  const remark = await getStatementNotify().then(
    (statement) => statement?.remark,
    // The request layer has told the user.
    () => undefined,
  )
  // The page that has just opened is seen first.
  await delay(500)
  if (!remark || !isWanted()) return
  // Most shops have paid: they need no dialog.
  const { confirmed } = await import('@shared/confirmed')
  const pays = await confirmed({
    title: remark,
    confirmButtonText: '去付款',
    cancelButtonText: '取消',
  })
  if (pays) await core.router.push({ name: 'purchaseSettle' })
}
