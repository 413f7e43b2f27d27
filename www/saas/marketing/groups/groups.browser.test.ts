/*
 * Drives the group picker in a browser, from ticking and creating groups to counting and
 * submitting them. It is one long story on one page: later steps rely on groups ticked or made
 * earlier, so their order matters.
 */
import { expect, test } from '@rstest/core'
import { openProduct, pageErrors, tap, told } from '@sandbox/browser'

const open = (route: string) => openProduct({ product: 'saas', host: 'prt-android', route })

test('a new group joins those that are ticked, and all are counted', async () => {
  const page = await open('/chooseCustomer')
  // Reads the attribute as it is at that moment; right after a change it has to be polled.
  const isTicked = (name: string) =>
    page.getByRole('checkbox', { name }).getAttribute('aria-checked')
  await tap(page, '计算人数')
  await told(page, '请选择客群')
  await page.getByText('老客户', { exact: true }).tap()

  await tap(page, /创建客群/)
  await page.locator('[name=consumerGroupName]').fill(' 常来做保养 ')
  // This tag gives only a least count, which is why the days are found missing on saving.
  await tap(page, '10次以上')
  await tap(page, '保存')
  // The days are missing.
  await page.locator('.van-field__error-message', { hasText: '请输入' }).waitFor()
  await page.locator('[name=consumerTimeDay]').fill('365')
  await tap(page, /选择服务/)
  await page.getByText('精洗', { exact: true }).tap()
  await tap(page, '确定')
  await tap(page, '保存')
  // The services have no range, so faultOf stays silent about them and missingIn has to tell this.
  await told(page, '请选择服务天数')
  await page.locator('[name=consumerServeDay]').fill('90')
  await tap(page, '保存')
  await expect.poll(() => isTicked('常来做保养')).toBe('true')
  expect(await isTicked('老客户')).toBe('true')

  // The other tab changes nothing here.
  await page.getByText('选择指定客户').tap()
  await page.getByText('张先生').waitFor()
  await page.getByText('选择客群').tap()
  await expect.poll(() => isTicked('常来做保养')).toBe('true')

  // The shop has one of a group's services no longer.
  await tap(page, /编辑做过小保养/)
  // The service without a name appears by its code.
  await page.getByText('FW3100...等2个服务').waitFor()
  await page.goBack()

  // A group goes by its new name.
  await tap(page, '编辑老客户')
  await page.locator('[name=consumerGroupName]').fill('三年以上老客户')
  await tap(page, '保存')
  await tap(page, '计算人数')
  const dialog = page.getByRole('dialog')
  // Both ticks must have outlived the edit for the dialog to name both groups.
  await dialog.getByText('三年以上老客户').waitFor()
  await dialog.getByText('常来做保养').waitFor()
  await tap(page, '取消重选')

  // Another search begins another choice.
  await page.getByPlaceholder('客群名称').fill('七月')
  // Waits until the old rows are gone, so that the next tap meets the new result.
  await page.getByText('大客户').waitFor({ state: 'detached' })
  await page.getByText('七月生日').tap()
  await tap(page, '计算人数')
  await tap(page, '确认提交')
  await told(page, '所选客群没有客户，请重新选择')
  expect(pageErrors(page)).toEqual([])
})
