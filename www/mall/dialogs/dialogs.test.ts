/*
 * Drives toasts and dialogs by a fake clock and reads the outcome from the document's body, where
 * both put their elements. The toast tests stop just before and just after a change to pin its
 * moment; the dialog tests follow a tap, or leaving the page, to the promise the caller holds.
 * Emptying the body between tests keeps the queries apart.
 */
import { afterEach, beforeEach, expect, rs, test } from '@rstest/core'
import { refuseQuestions } from '@shared/confirmed'
import { baseDialog } from './baseDialog'
import { markup } from './markup'
import { toast, type ToastOptions } from './toast'

const shown = (selector: string) => [...document.querySelectorAll<HTMLElement>(selector)]
const texts = (selector: string) => shown(selector).map(({ textContent }) => textContent!.trim())
const button = (label: string) => shown('button').find((one) => one.textContent!.trim() === label)!

beforeEach(() => void rs.useFakeTimers())
afterEach(() => {
  rs.useRealTimers()
  document.body.innerHTML = ''
})

/**
 * Fading begins 250 ms before the end, as in 1200 − 250 = 950. A life of 100 ms is shorter than
 * that, so its fading begins at once; a duration of 0 means the usual 2000.
 */
const lives: [options: ToastOptions, fades: number, ends: number][] = [
  [{}, 1750, 2000],
  [{ duration: 0 }, 1750, 2000],
  [{ duration: 1200 }, 950, 1200],
  [{ duration: 100 }, 0, 100],
]

test.each(lives)('a toast with %j fades at %i ms and is gone at %i ms', (options, fades, ends) => {
  toast('成功', options)
  const fading = () => shown('.toast.leaving').length
  if (fades) rs.advanceTimersByTime(fades - 1)
  expect(fading()).toBe(0)
  rs.advanceTimersByTime(1)
  expect(fading()).toBe(1)
  // The clock stands at `fades`, or at 1 where that is 0. This leads to 1 ms before the end: 2000
  // − 1750 − 1 = 249 more gives 1999.
  rs.advanceTimersByTime(ends - Math.max(fades, 1) - 1)
  expect(texts('.toast')).toEqual(['成功'])
  rs.advanceTimersByTime(1)
  expect(document.body.childElementCount).toBe(0)
})

test('a toast takes the place of the one before it, whose timers and handle do nothing more', () => {
  const first = toast('加载中...', { type: 'loading', duration: 1000 })
  rs.advanceTimersByTime(900)
  const second = toast('<b>失败</b>')
  expect(texts('.toast')).toEqual(['<b>失败</b>'])
  // The first toast was replaced at 900 ms. Neither its handle nor its own end at 1000 ms may
  // touch the second, which is 1000 ms into its 2000 at the next check.
  first.clear()
  rs.advanceTimersByTime(1000)
  expect(shown('.toast').length).toBe(1)
  second.clear()
  rs.advanceTimersByTime(250)
  expect(shown('.toast').length).toBe(0)
})

test('each dialog settles by its own buttons; cancelling rejects', async () => {
  const outcomes: string[] = []
  // Both dialogs are open at the same time, because the loop doesn't wait for an answer. The one
  // on top is answered first.
  for (const title of ['甲', '乙']) {
    void baseDialog({ title, confirmBtn: `确认${title}`, cancelBtn: `取消${title}` }).then(
      (answer) => outcomes.push(title + answer),
      (reason: Error) => outcomes.push(title + reason.message),
    )
  }
  button('取消乙').click()
  await rs.advanceTimersByTimeAsync(1000)
  expect([outcomes, texts('.van-dialog__header')]).toEqual([['乙cancelBtn'], ['甲']])
  button('确认甲').click()
  await rs.advanceTimersByTimeAsync(1000)
  expect([outcomes, document.body.childElementCount]).toEqual([['乙cancelBtn', '甲confirmBtn'], 0])
})

test('a spinner waits until a message has had its time, or is not needed any more', () => {
  toast('提交成功', { type: 'success' })
  rs.advanceTimersByTime(500)
  // Cleared while still waiting, this spinner must not show up later. The next one is displaced in
  // turn by the last, since one spinner at most waits.
  toast('加载中...', { type: 'loading' }).clear()
  toast('加载中...', { type: 'loading' })
  const last = toast('加载中...', { type: 'loading' })
  // The message ends at 2000 ms and 500 have passed, so the spinner is due after 1500.
  rs.advanceTimersByTime(1499)
  expect(texts('.toast')).toEqual(['提交成功'])
  rs.advanceTimersByTime(1)
  expect(texts('.toast')).toEqual(['加载中...'])
  // The handle was given out before the spinner was shown, and must still reach it now.
  last.clear()
  rs.advanceTimersByTime(250)
  expect(texts('.toast')).toEqual([])
})

test('whoever leaves the page has not confirmed', async () => {
  const answer = baseDialog({ title: '删除商品？', confirmBtn: '删除', cancelBtn: '取消' })
  // Answers the open question with no, which `baseDialog` turns into a rejection.
  refuseQuestions()
  await expect(answer).rejects.toThrow('cancelBtn')
  await rs.advanceTimersByTimeAsync(1000)
  expect(document.body.childElementCount).toBe(0)
})

test('the dialog of a caller who names no button text can still be answered', () => {
  void baseDialog({ cancelBtn: '取消' }).catch(() => {})
  expect([texts('.van-dialog__message'), texts('button')]).toEqual([['内容'], ['取消', '知道了']])
})

test('names and messages in a dialog are text; of markup only its plain tags are left', () => {
  const name = '<img src=x onerror=alert(1)>A&B'
  // Here the tag inside the name is escaped by `markup`; the next dialog gets raw markup, of which
  // bold and line breaks stay, while attributes and the link's tag go and its text remains.
  void baseDialog({ text: markup`<p><b>车型：</b>${name}</p>`, confirmBtn: '好' })
  void baseDialog({
    text: '库存不足<br><b style="position:fixed" onclick="alert(1)">2</b><a href="javascript:alert(1)">件</a>',
    confirmBtn: '好',
  })
  expect(shown('.van-dialog__message').map(({ innerHTML }) => innerHTML)).toEqual([
    '<p><b>车型：</b>&lt;img src=x onerror=alert(1)&gt;A&amp;B</p>',
    '库存不足<br><b>2</b>件',
  ])
})
