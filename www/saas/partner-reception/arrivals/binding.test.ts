/*
 * Checks how an order is tied to an arrival record, by asking the user or on its own right after
 * it was made. `bindStoreRecord` gives a promise that stays open while its dialogs do, so the
 * tests with dialogs start it without awaiting, tap their way through and await it last. True lets
 * the action asked for, such as 派工, go on; false stops it, because the user declined, the page is
 * to load anew or another page comes first.
 */
import { expect, rs, test } from '@rstest/core'
import { flushPromises } from '@vue/test-utils'
import { server } from '@shared/testServer'
import { core } from '@saas/frame/core'
import { autoBindArriveRecord } from './autoBindArriveRecord'
import type { ArriveAssociate } from './bindingApi'
import { openShop, requests, tap } from './testShop'
import { useArriveBind } from './useArriveBind'

const order: ArriveAssociate = {
  orderId: 71,
  userTel: '13800006621',
  carPlate: '沪A8K326',
  type: 'work',
}
/**
 * The sheet starts with the first of these chosen: the tests confirm without picking one, and 5 is
 * bound.
 */
const arrivals = { 'receive-by-order': [{ recId: 5, status: '0New' }, { recId: 4 }] }

// The last column tells whether the action goes on. None of these cases asks the user, but a
// failed lookup stops the action, since the order may well be unbound.
test.each([
  ['another kind of shop', 1, {}, true],
  ['a bound order', 6, { 'has-bind': { recId: 5 } }, true],
  ['an order of which nobody can tell', 6, { 'has-bind': new Error('no network') }, false],
])('%s is not to be bound', async (_, shopType, answers, goesOn) => {
  openShop(shopType, { ...arrivals, ...answers })
  await expect(useArriveBind().bindStoreRecord(order, '派工')).resolves.toBe(goesOn)
  expect(document.body.textContent).not.toContain('当前订单未绑定到店记录')
})

test.each([
  ['work', 2, true],
  ['construction', 2, true],
  // Its page loads it anew before anything else.
  ['plate', 1, false],
] as const)(
  'an order of type "%s" is bound to the first arrival',
  async (type, orderType, goesOn) => {
    openShop(6, arrivals)
    const onBound = rs.fn()
    const answer = useArriveBind(onBound).bindStoreRecord({ ...order, type }, '派工')
    // The question appears only after the lookups have answered, so these have to settle before
    // the text is read.
    await flushPromises()
    expect(document.body.textContent).toContain('当前订单未绑定到店记录，请绑定后派工')
    await tap('确认')
    await tap('确认绑定')
    await expect(answer).resolves.toBe(goesOn)
    expect(onBound).toHaveBeenCalledTimes(1)
    expect(requests().at(-1)).toEqual(['bind', { orderType, orderId: 71, recId: 5 }])
  },
)

test.each([
  ['a refused binding leaves the sheet open', { body: { code: 20001 } }, 0],
  ['after one without an answer the page asks anew', 'no answer', 1],
] as const)('%s', async (_, outcome, reloads) => {
  openShop(6, arrivals)
  const { answer: others } = server
  // With its slash, "/bind" matches the binding itself but not "has-bind", so the lookup before it
  // keeps its usual answer.
  server.answer = (url) => (url.includes('/bind') ? outcome : others(url))
  const onBound = rs.fn()
  const answer = useArriveBind(onBound).bindStoreRecord(order, '派工')
  await tap('确认')
  await tap('确认绑定')
  expect(onBound).toHaveBeenCalledTimes(reloads)
  // After a refusal the sheet is still open and the promise pending; without this tap the next
  // line would wait in vain.
  if (!reloads) await tap('取消')
  await expect(answer).resolves.toBe(false)
})

test('the back button answers the question with no', async () => {
  openShop(6, arrivals)
  const answer = useArriveBind().bindStoreRecord(order, '派工')
  await flushPromises()
  window.dispatchEvent(new PopStateEvent('popstate'))
  await expect(answer).resolves.toBe(false)
})

/**
 * One car with one registered customer, whose phone is compared with the order's.
 */
const hit = (phoneNumber: string | null) => ({
  searchByNumber: { list: [{ customList: [{ phoneNumber }] }] },
})

const owner = { name: 'changeCarOwner', params: { orderId: 71, type: 'work' } }
const arrival = { name: 'createArriveRecord', query: { orderId: 71, type: 'work' } }

// Only a registered phone that differs from the order's leads to the change of owner. With no
// phone, no hit or "-" for a plate there is nothing to compare, and the way leads straight to the
// new record.
test.each([
  ["under another customer's phone", order, hit('13900000000'), owner],
  ['under the same phone', order, hit('13800006621'), arrival],
  ['under no phone', order, hit(null), arrival],
  ['nowhere', order, {}, arrival],
  ['that the order does not tell', { ...order, carPlate: '-' }, hit('139'), arrival],
])('without an arrival, a plate registered %s leads on', async (_, asked, answers, page) => {
  openShop(6, answers)
  const answer = useArriveBind().bindStoreRecord(asked, '完工')
  await tap('确认')
  // The change of owner is put to the user as a second question; the other cases go on after the
  // first.
  if (page === owner) await tap('确认')
  await expect(answer).resolves.toBe(false)
  expect(core.router.push).toHaveBeenCalledWith(page)
})

test('whoever closes the sheet while a plate is looked up is led nowhere', async () => {
  openShop(6, arrivals)
  const { answer: others } = server
  // A promise runs its executor at once, so `find` is the resolver by the time it is called.
  // Calling it after the sheet was closed makes the lookup answer too late.
  let find = () => {}
  const found = new Promise<void>((resolve) => (find = resolve))
  server.answer = async (url) => {
    if (url.includes('searchByNumber')) await found
    return others(url)
  }
  const answer = useArriveBind().bindStoreRecord(order, '派工')
  await tap('确认')
  await tap('新建到店')
  await tap('取消')
  await expect(answer).resolves.toBe(false)
  find()
  await flushPromises()
  expect(core.router.push).not.toHaveBeenCalled()
})

test('a new order binds itself, or leaves that to the user', async () => {
  const showOrder = rs.fn()
  // `autoBindArriveRecord` gives back a function and shows nothing of its success until that is
  // called, hence the second pair of brackets below.
  openShop(6)
  ;(await autoBindArriveRecord({ orderId: 71, recId: 5, showOrder }))()
  expect(requests()).toEqual([['bind', { orderType: 2, orderId: 71, recId: 5 }]])
  expect(showOrder).toHaveBeenCalled()

  // A failed binding isn't thrown: the function given back tells of it and leads to the record in
  // place of the order.
  openShop(6, { '/bind': new Error('no network') })
  history.replaceState({ position: 0 }, '')
  ;(await autoBindArriveRecord({ orderId: 71, recId: 5, showOrder }))()
  await flushPromises()
  // Opened by the host, the form has no record behind it.
  expect(core.router.replace).toHaveBeenCalledWith({ name: 'arriveDetail', params: { recId: 5 } })
  expect(document.body.textContent).toContain('关联失败，请尝试手动关联')
})
