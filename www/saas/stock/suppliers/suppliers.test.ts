import { defineComponent, h, ref } from 'vue'
import { expect, test } from '@rstest/core'
import { flushPromises, mount } from '@vue/test-utils'
import { createPinia } from 'pinia'
import { server } from '@shared/testServer'
import { core } from '@saas/frame/core'
import { useBusAnswer } from '@saas/frame/router/busAnswer'
import { openPages } from '@saas/frame/router/testApp'
import { SUPPLIER_SELECTED } from './api'
import SupplierEditor from './SupplierEditor.vue'
import SupplierList from './SupplierList.vue'

/** Waits for a supplier, as the purchase forms do. */
const purchase = defineComponent({
  name: 'purchase',
  setup() {
    const chosen = ref('')
    useBusAnswer(SUPPLIER_SELECTED, ({ supplierName }) => {
      chosen.value = supplierName
    })
    return () => h('output', chosen.value)
  },
})

const supplier = { id: 7, supplierName: '华东汽配', supplierStatus: '0', source: 0 }

test('a picker still picks after a supplier was added, and answers the page that opened it', async () => {
  server.answer = (url) => ({
    body: { code: 10000, data: url.includes('/list') ? { list: [supplier], total: 1 } : [] },
  })
  const pages = {
    purchaseDetail_add: purchase,
    suppliersList: SupplierList,
    suppliersAdd: SupplierEditor,
  }
  const { router, view } = await openPages(pages, '/purchase/purchaseDetail/add')
  Object.assign(core, { router })
  const params = { selectedEvent: SUPPLIER_SELECTED, value: { id: '7' } }
  await router.push({ name: 'suppliersList', params })
  await flushPromises()
  expect(view.find('.vk-card .van-icon-checked').exists()).toBe(true)

  await view.get('[aria-label=新增供应商]').trigger('click')
  await expect.poll(() => view.find('[name=supplierName]').exists()).toBe(true)
  await view.get('[name=supplierName]').setValue('新成刹车片 ')
  await view.get('footer button:last-child').trigger('click')
  await expect.poll(() => view.find('.vk-card').exists()).toBe(true)
  const [saved, list] = server.sent.slice(-2)
  expect(JSON.parse(saved!.data)).toMatchObject({ supplierName: '新成刹车片', supplierStatus: '0' })
  expect(list!.params).toMatchObject({ pageNum: 0, condition: '', supplierstatus: 0 })

  await view.get('.vk-card').trigger('click')
  await expect.poll(() => view.text()).toBe('华东汽配')
})

test.each([
  [0, ['供应商简称', '企业名称', '详细地址', '联系人', '手机', '备注']],
  [1, ['备注']],
])('of a supplier with the source %s, the shop can write into %j', (source, labels) => {
  const props = { supplier: { ...supplier, settleType: '0', source } }
  const editor = mount(SupplierEditor, { props, global: { plugins: [createPinia()] } })
  const fields = editor
    .findAll('.van-field')
    .filter((field) => field.find('input, textarea').exists())
  expect(fields.map((field) => field.get('label').text())).toEqual(labels)
})
