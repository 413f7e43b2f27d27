import { expect, test } from '@rstest/core'
import { openProduct, pageErrors, tap } from '@sandbox/browser'

test('a shop rejects the gains and losses of a sheet, with a reason, and approves those of another', async () => {
  const page = await openProduct({ product: 'saas', host: 'prt-android', route: '/galInfo' })
  await page.getByText('SY202701010011').tap()
  await page.getByText('审批结果').waitFor()
  // The count that has found them is a tap away.
  await page.getByText('CK202701010011').tap()
  await page.getByText('盘点方式').waitFor()
  await page.goBack()

  await tap(page, '审批')
  await tap(page, '驳回')
  await tap(page, '提交')
  await page.getByText('请填写审批原因', { exact: true }).first().waitFor()
  await page.getByRole('textbox').fill('重新盘点')
  const sent = page.waitForRequest('**/galDetailLot/reject')
  await tap(page, '提交')
  const { checkDescr, galDetailIdList } = (await sent).postDataJSON()
  expect([checkDescr, galDetailIdList.length]).toEqual(['重新盘点', 24])
  await page.getByText('已完成').waitFor()
  await page.getByText('重新盘点').first().waitFor()
  await expect.poll(() => page.getByRole('button', { name: '审批' }).count()).toBe(0)

  await page.goBack()
  await page.getByText('SY202701010012').tap()
  await tap(page, '审批')
  await tap(page, '通过')
  await page.getByRole('textbox').fill('差异属实')
  await tap(page, '提交')
  await page.getByText('差异属实').first().waitFor()
  expect(pageErrors(page)).toEqual([])
})
