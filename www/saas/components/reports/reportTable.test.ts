/*
 * Mounts a report whose store already holds a hundred rows and loads nothing more, and expects all
 * of them in the table at once, with no `.outline` beside it.
 */
import { expect, test } from '@rstest/core'
import { mount } from '@vue/test-utils'
import ReportTable from './ReportTable.vue'

test('a long report that is opened again leaves no room for rows beside its table', () => {
  const list = Array.from({ length: 100 }, (_, id) => ({ id }))
  const store = { list, find: async () => undefined, next: async () => undefined }
  const columns = [{ label: '单号', text: ({ id }: { id: number }) => id }]
  const report = mount(ReportTable<{ id: number }>, { props: { store, columns } })
  expect(report.findAll('tbody tr')).toHaveLength(100)
  expect(report.find('.outline').exists()).toBe(false)
})
