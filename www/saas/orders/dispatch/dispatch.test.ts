/*
 * Drives the dispatch pages together in a small app: an order form with a dispatch cell, the page
 * of services and the page of technicians. Each test hands reactive services to the form, taps
 * through the pages and looks at what came back into those same objects. The server is a stub that
 * answers any request with the staff.
 */
import { defineComponent, h, reactive } from 'vue'
import { expect, test } from '@rstest/core'
import { flushPromises } from '@vue/test-utils'
import { server } from '@shared/testServer'
import { core } from '@saas/frame/core'
import { useKeptPage } from '@saas/frame/router/keptPages'
import { openPages } from '@saas/frame/router/testApp'
import ChooseTechnicians from './ChooseTechnicians.vue'
import DispatchCell from './DispatchCell.vue'
import DispatchServices from './DispatchServices.vue'
import type { Technicians } from './technicians'

/**
 * The ids run from 3001 to 3004, and the last person is no technician, so three of four are
 * offered.
 */
const staff = ['王师傅', '李师傅', '赵师傅', '陈小姐'].map((username, place) => ({
  id: 3001 + place,
  username,
  technician: place < 3,
}))

type Service = Technicians & { name: string }

/** An order form with these services. */
const formOf = (services: Service[]) =>
  defineComponent({
    name: 'orderForm',
    setup() {
      // The form has to stay alive while the dispatch page is open, or nobody would be there to
      // receive the technicians.
      useKeptPage({ keepFor: ['dispathTransfer'] })
      return () => h(DispatchCell, { services, type: 'work' }, () => '待派工')
    },
  })

async function openForm(services: Service[]) {
  server.sent = []
  server.answer = () => ({ body: { code: 10000, data: staff } })
  const pages = {
    orderWorkAdd: formOf(services),
    dispathTransfer: DispatchServices,
    selectTechnician: ChooseTechnicians,
  }
  const { router, view } = await openPages(pages, '/order/work/add')
  // Code outside components navigates by `core.router`, so it must be the router of this test.
  Object.assign(core, { router })

  const tap = async (selector: string, text: string) => {
    // Pages and staff arrive asynchronously, so the element is awaited first. The text has to
    // match as a whole.
    await expect.poll(() => view.findAll(selector).some((one) => one.text() === text)).toBe(true)
    await view
      .findAll(selector)
      .find((one) => one.text() === text)!
      .trigger('click')
    await flushPromises()
  }
  return { view, tap }
}

test('a form gets the technicians of the ticked services back, the first one in charge', async () => {
  const services: Service[] = reactive([
    { name: '四轮定位' },
    { name: '精洗', assignees: [], assigneeNames: [] },
    { name: '精洗' },
  ])
  const [first] = services
  const { view, tap } = await openForm(services)
  await tap('.van-cell', '派工/改派待派工')
  await expect.poll(() => view.findAll('.dispatch-row').length).toBe(3)
  // All services start ticked; this unticks the second, which therefore stays without technicians.
  await view.findAll('.dispatch-row .van-checkbox')[1]!.trigger('click')

  await tap('button', '批量指派')
  await expect.poll(() => view.findAll('.technician').map((one) => one.text())).toHaveLength(3)
  // The second tap on 王师傅 takes him off again. 赵师傅 is then the earliest one chosen and gets
  // `orderNumber` 1, 李师傅 gets 0.
  for (const name of ['王师傅', '赵师傅', '李师傅', '王师傅']) await tap('.technician', name)
  await tap('button', '确认选择(2)')
  await tap('button', '确认派工/改派')
  await expect.poll(() => services[0]!.assigneeNames).toEqual(['赵师傅', '李师傅'])

  // The service is filled in place, not replaced, so whoever holds it sees the change.
  expect(services[0]).toBe(first)
  expect(services.map(({ assignees }) => assignees?.map((one) => one.orderNumber))).toEqual([
    [1, 0],
    [],
    [1, 0],
  ])
  // The order's form saves them.
  await expect.poll(() => view.text()).toContain('待派工')
  // Confirming sent nothing: the only request is the one made before it.
  expect(server.sent.map(({ url }) => url!.split('/').pop())).toEqual(['authenticated'])
})

test('who has left the staff can be taken off a service: the next one is in charge', async () => {
  // 2999 is not among the staff's ids, so 吴师傅 is known from the service alone.
  const assignees = ['吴师傅', '王师傅'].map((assigneeName, place) => ({
    assigneeId: place ? 3001 : 2999,
    assigneeName,
    orderNumber: place ? 0 : 1,
  })) as Service['assignees']
  const services: Service[] = reactive([{ name: '精洗', assignees, assigneeName: '吴师傅' }])
  const { tap } = await openForm(services)
  await tap('.van-cell', '派工/改派待派工')
  await tap('.dispatch-row .van-cell', '精洗已派工')
  await tap('.technician', '吴师傅')
  await tap('button', '确认选择(1)')
  await tap('button', '确认派工/改派')
  await expect.poll(() => services[0]!.assigneeName).toBe('王师傅')
  // 王师傅 moves up from `orderNumber` 0 to 1.
  expect(services[0]!.assignees).toMatchObject([{ assigneeId: 3001, orderNumber: 1 }])
})

test('a form without services has nothing to dispatch', async () => {
  const { tap } = await openForm([])
  await tap('.van-cell', '派工/改派待派工')
  // The message is looked for in the whole body, as toasts are rendered outside the view.
  expect(document.body.textContent).toContain('请先添加服务项目')
})
