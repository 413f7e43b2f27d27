/*
 * Mounts the product stock page on a test router with canned answers, then checks what its cells
 * show and where a tap on them leads. `openProduct` lays a test's own fields over the shared
 * `goods` and returns helpers that find cells by their label. Requests gather in `server.sent`,
 * which is emptied before each test.
 */
import { beforeEach, expect, test } from '@rstest/core'
import { flushPromises } from '@vue/test-utils'
import { server } from '@shared/testServer'
import { core } from '@saas/frame/core'
import { openPages } from '@saas/frame/router/testApp'
import ProductStock from './ProductStock.vue'

const goods = { skuCode: 'SP1', sourceSkuId: '4101', brandName: '润驰', qtyTotal: 0 }

beforeEach(() => {
  server.sent = []
})

async function openProduct(product: object) {
  server.answer = (url) => ({
    body: {
      code: 10000,
      data: url.includes('listBySourceIds')
        ? [{ id: 'w1', sourceId: '81' }]
        : { ...goods, ...product },
    },
  })
  const { router, view } = await openPages(
    { inventoryDetail: ProductStock },
    '/inventoryDetail/4101/SP1',
  )
  core.router = router
  await flushPromises()
  // A function, so each lookup searches the cells as they are rendered by then.
  const cells = () => view.findAll('.van-cell')
  return {
    valueOf: (label: string) =>
      cells()
        .find((cell) => cell.find('.van-cell__title').text() === label)!
        .find('.van-cell__value')
        .text(),
    async tap(label: string) {
      await cells()
        .find((cell) => cell.text().startsWith(label))!
        .trigger('click')
      await flushPromises()
      return router.currentRoute.value.path
    },
  }
}

// One missing level becomes '-' beside the other; when both are missing, a single '-' stands for
// the pair.
test.each([
  ['养护', '机油', '养护/机油'],
  ['', '机油', '-/机油'],
  ['养护', null, '养护/-'],
  [null, undefined, '-'],
])('the business category of levels %j and %j is %s', async (first, second, expected) => {
  const { valueOf } = await openProduct({
    preBusinessCategoryName: first,
    businessCategoryName: second,
  })
  expect(valueOf('业务分类')).toBe(expected)
  // The warehouse answers with `sourceId` '81' as text, but the stock request must carry the
  // number 81.
  expect(JSON.parse(server.sent.at(-1)!.data)).toEqual({
    skuCode: 'SP1',
    sourceSkuId: '4101',
    sourceWarehouseIds: [81],
  })
})

test('goods with a price of their own lead to their batches by the quantities alone', async () => {
  const { valueOf, tap } = await openProduct({ costStrategy: 0, wholesalePrice: 0 })
  expect([valueOf('商品零售价'), valueOf('商品批发价')]).toEqual(['0.00', '0.00'])
  expect(await tap('品牌')).toBe('/inventoryDetail/4101/SP1')
  expect(await tap('库存数量')).toBe('/inventoryLotSearch/4101/0')
})

// The strategy comes as the text '1' here and must count like a number. The retail price of 5
// stays hidden behind the batch link, and the missing wholesale price shows '-', unlike the 0
// above, which shows '0.00'.
test('goods priced by batch lead there by all that is known of them', async () => {
  const { valueOf, tap } = await openProduct({ costStrategy: '1', retailPrice: 5 })
  expect([valueOf('商品零售价'), valueOf('商品批发价')]).toEqual(['按批次查询', '-'])
  expect(await tap('型号')).toBe('/inventoryDetail/4101/SP1')
  expect(await tap('品牌')).toBe('/inventoryLotSearch/4101/1')
})
