/*
 * Checks that inPages loads on page 0 only, serves later pages from the rows it keeps, and keeps
 * them when a load fails or is overtaken.
 */
import { expect, test } from '@rstest/core'
import { inPages } from './inPages'

const page = (pageNum: number) => ({ pageNum, pageSize: 2 })

test('the rows of one answer come page by page; a failed or an overtaken load changes nothing', async () => {
  const answers: ((rows: string[] | Promise<never>) => void)[] = []
  const load = inPages(() => new Promise<string[]>((resolve) => answers.push(resolve)))

  const [older, newer] = [load(page(0)), load(page(0))]
  // The newer load is answered first, so the late "a1" must not replace its three rows.
  answers[1]!(['b1', 'b2', 'b3'])
  expect(await newer).toEqual({ list: ['b1', 'b2'], total: 3 })
  answers[0]!(['a1'])
  await older
  expect(await load(page(1))).toEqual({ list: ['b3'], total: 3 })

  const failing = load(page(0))
  answers[2]!(Promise.reject(new Error('no network')))
  await expect(failing).rejects.toThrow('no network')
  expect(await load(page(1))).toEqual({ list: ['b3'], total: 3 })
})
