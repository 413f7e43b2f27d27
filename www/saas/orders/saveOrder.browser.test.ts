/*
 * Follows two ways in which an order's form falls behind what is stored: its own save whose answer
 * was lost, and a colleague's work in another tab. In both, the next save loads the order again
 * and merges it before anything is sent.
 */
import { expect, test } from '@rstest/core'
import { loseAnswers, openProduct, tap, tapOn, told } from '@sandbox/browser'

test.each([
  ['work/711/edit', ['添加商品', '玻璃水', '确定'], '确认开单', 'goodsItemResps'],
  ['wash/edit/715', ['添加服务项目', '内饰深度清洁', '确定'], '保存', 'carWashOrderItemReqs'],
  ['sale/edit/727', ['添加商品', '机油滤清器', '确认添加'], '确认下单', 'modifySellOrderItemReqs'],
] as const)(
  'what is new on order/%s is saved once, also when no answer comes',
  async (...order) => {
    const [path, [add, item, choose], save, lines] = order
    const page = await openProduct({
      product: 'saas',
      host: 'prt-android',
      route: `/order/${path}`,
    })
    await page.getByText(add, { exact: true }).tap()
    await page.getByText(item).last().tap()
    await tap(page, choose)

    await loseAnswers(page, '**/update')
    await tap(page, save)
    await told(page, '可能已经保存')
    await page.locator('.van-toast').tap()
    await tap(page, save)
    const saving = page.waitForRequest('**/update')
    await tap(page, '再次提交')
    const sent = (await saving).postDataJSON()[lines] as { id?: string }[]
    // The lost attempt has stored the new line, so the form must know its id by now; without one
    // it would be stored twice.
    expect(sent.filter(({ id }) => !id)).toEqual([])
    // An empty list would pass the check above.
    expect(sent.length).toBeGreaterThan(1)
  },
)

test('goods that a colleague takes out of stock meanwhile stay on the order', async () => {
  const detail = { product: 'saas', host: 'prt-android', route: '/order/work/732/detail' } as const
  const form = await openProduct(detail)
  await tap(form, '更多')
  await tapOn(form.getByText('编辑', { exact: true }))
  const goods = form.locator('.order-line-card', { hasText: '前刹车片 陶瓷' })
  await tap(goods, '删除')
  await tap(form, '确认')
  // The removal has to be in the form before the colleague takes the same goods.
  await goods.waitFor({ state: 'detached' })

  const colleague = await openProduct({ ...detail, page: await form.context().newPage() })
  await tap(colleague, '领料')
  await tap(colleague, '确认')
  await told(colleague, '领料成功')

  await form.bringToFront()
  await tap(form, '确认开单')
  // Nothing is sent by this tap: the removed line is back, and the user is told why.
  await told(form, '领料：前刹车片 陶瓷')
  expect(await goods.getByRole('button', { name: '删除' }).isDisabled()).toBe(true)
  await tap(form, '确认开单')
  await told(form, '工单修改成功')
})
