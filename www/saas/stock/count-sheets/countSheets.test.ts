import { beforeEach, expect, test } from '@rstest/core'
import { mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { server } from '@shared/testServer'
import OptionPickerField from '@saas/components/fields/OptionPickerField.vue'
import { useAllRows } from '@saas/components/lists/useAllRows'
import { type PageQuery, usePagedList } from '@saas/frame/store/pagedList'
import { goodsOf, type StockCheck } from '../ProductLine.vue'
import { useWarehouseStore } from '../warehouses/store'
import ScopeFields from './ScopeFields.vue'
import { sheetActions } from './states'
import { findCountSheet } from './store'

beforeEach(() => {
  setActivePinia(createPinia())
  server.sent = []
})

test.each<[StockCheck, number | undefined]>([
  [{ stkQty: 5, actualQty: 3 }, -2],
  [{ stkQty: 0, actualQty: 0 }, 0],
  [{ stkQty: 12, actualQty: 12.3 }, 0.3],
  [{ stkQty: 5, actualQty: null }, undefined],
  [{ stkQty: '', actualQty: 3 }, undefined],
])('%j differs by %s', (check, difference) => {
  expect(goodsOf(check).difference).toBe(difference)
})

test.each([
  ['00', ['作废', '盘点']],
  ['01', ['盘点']],
  ['10', []],
])('a sheet with the status %s offers %j', (status, offered) => {
  expect(sheetActions({ status }).map(({ text }) => text)).toEqual(offered)
})

test('a sheet is found by its whole number', async () => {
  const records = [{ countNo: 'CK10' }, { countNo: 'CK1' }]
  server.answer = (url) => ({
    body: { code: 10000, data: url.includes('listBySourceIds') ? [{ id: 'w1' }] : { records } },
  })
  expect(await findCountSheet('CK1')).toEqual({ countNo: 'CK1' })
  expect(JSON.parse(server.sent.at(-1)!.data).stkCouHeaderDto).toEqual({
    warehouseIds: ['w1'],
    countNo: 'CK1',
    createTimeBegin: null,
    createTimeEnd: null,
  })
  expect(await findCountSheet('CK')).toBeUndefined()
})

/** Pages of a list, the third being the last, and a page that asks for all of them. */
function pageWithList(onPage: (page: number) => unknown = () => undefined) {
  const list = usePagedList(
    async ({ pageNum }: PageQuery) => {
      if (await onPage(pageNum)) return Promise.reject({ status: 500 })
      return { list: [{ id: pageNum }], total: 3 }
    },
    { firstPage: 1 },
  )
  let loadAll!: () => Promise<{ id: number }[] | undefined>
  const page = mount({
    setup() {
      loadAll = useAllRows(list)
      return () => null
    },
  })
  return { page, list, loadAll }
}

test('all rows of a list, or none; the list shows no more of them than before', async () => {
  const { list, loadAll } = pageWithList()
  await list.next()
  expect(await loadAll()).toEqual([{ id: 1 }, { id: 2 }, { id: 3 }])
  expect(list.list.value).toEqual([{ id: 1 }])

  const failing = pageWithList((page) => page === 3)
  expect(await failing.loadAll()).toBeUndefined()
  const left = pageWithList(() => void left.page.unmount())
  expect(await left.loadAll()).toBeUndefined()
})

test('a warehouse that is confirmed as it was keeps the chosen location; another one drops it', () => {
  const [first, other] = ['w1', 'w2'].map((id) => ({ id, name: id, sourceId: id }))
  useWarehouseStore().$patch({ warehouses: [first, other] })
  const scope = { warehouseId: '', locationId: 'A-01', skuName: '' }
  const fields = mount(ScopeFields, { props: { scope, countBlind: '0' } })
  const [, warehouse] = fields.findAllComponents(OptionPickerField)
  const places = ['w1', 'w2'].map((id) => {
    warehouse!.vm.$emit('update:value', id)
    return scope.locationId
  })
  expect([places, fields.emitted('search')]).toEqual([['A-01', ''], [[]]])
})
