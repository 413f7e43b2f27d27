import { beforeEach, expect, rs, test } from '@rstest/core'
import { isReleasedAnew } from './missingBundle'

const missing = (name: string) => ({
  request: `https://shop.test/saas/static/js/async/${name}.one.js`,
})
/** A release may leave the other bundles as they were. */
const manifestOf = (release: string) => ({
  'app.js': '../saas/static/js/app.one.js',
  page: `../saas/static/js/async/page.${release}.js`,
  stock: `../saas/static/js/async/stock.${release}.js`,
})

/** What the server's manifest names; nothing without a network. */
let released: string | undefined

beforeEach(() => {
  sessionStorage.clear()
  window._manifest_ = manifestOf('one')
  rs.spyOn(window, 'fetch').mockImplementation(async () => {
    if (!released) throw new TypeError('Failed to fetch')
    return new Response(`var _manifest_ = ${JSON.stringify(manifestOf(released))}`)
  })
})

test('two bundles that a release has taken away lead to one reload', async () => {
  released = 'two'
  await expect(isReleasedAnew(missing('page'))).resolves.toBe(true)
  // The phone's cache gives the old release once more.
  await expect(isReleasedAnew(missing('stock'))).resolves.toBe(false)
  await expect(isReleasedAnew(missing('page'))).resolves.toBe(false)
  // The next release.
  window._manifest_ = manifestOf('two')
  released = 'three'
  await expect(isReleasedAnew(missing('page'))).resolves.toBe(true)
})

test.each([
  ['no new release', 'one', missing('page')],
  ['no network', undefined, missing('page')],
  ['an error of the page itself', 'two', new Error()],
])('%s: the app stays', async (_, now, failure) => {
  released = now
  await expect(isReleasedAnew(failure)).resolves.toBe(false)
})
