/*
 * Runs the packaging step on a small package tree in a temporary folder and checks the archives
 * against the list that describes them. The plugin gets a bare object in place of the build API,
 * which does no more than catch its after-build callback. The test then calls that callback once
 * for each build it wants to see.
 */
import { createHash } from 'node:crypto'
import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterAll, beforeAll, expect, rs, test } from '@rstest/core'
import { strFromU8, unzipSync } from 'fflate'
import type { packagesPlugin } from './packages'
import { products } from './products'

const tree = mkdtempSync(join(tmpdir(), 'packages-'))
const files = { 'index.html': '<p>首页</p>', 'js/app.js': 'open()' }
const ids = ['public', ...products.map(({ id }) => id)]

type Api = Parameters<typeof packagesPlugin.setup>[0]
let finishBuild = () => {}

beforeAll(async () => {
  rs.stubEnv('DIST', tree)
  rs.stubEnv('PUBLIC_PACKAGES_SERVER', 'https://packages.example')
  for (const id of ids) {
    mkdirSync(join(tree, id, 'js'), { recursive: true })
    for (const [path, text] of Object.entries(files)) writeFileSync(join(tree, id, path), text)
  }
  // `products.ts` reads `DIST` once, as it loads, and the import of `products` above has loaded it
  // already. Without the reset the plugin would still get the folder from before the stub.
  rs.resetModules()
  const { packagesPlugin } = await import('./packages')
  const api = { onAfterBuild: (run: () => void) => (finishBuild = run) }
  await packagesPlugin.setup(api as unknown as Api)
})
afterAll(() => {
  rs.unstubAllEnvs()
  rmSync(tree, { recursive: true })
})

test('hosts find each whole package where the list says, under the same name until it changes', () => {
  const build = () => {
    finishBuild()
    const list = JSON.parse(readFileSync(join(tree, 'ov.json'), 'utf8'))
    return [list.public, ...list.products] as { id: string; url: string; hash: string }[]
  }
  const packages = build()
  expect(packages.map(({ id }) => id)).toEqual(ids)
  for (const { url, hash } of packages) {
    const archive = readFileSync(url.replace('https://packages.example', tree))
    expect(createHash('sha256').update(archive).digest('hex').slice(0, 16)).toBe(hash)
    const contents = Object.entries(unzipSync(archive)).map(([path, data]) => [
      path,
      strFromU8(data),
    ])
    expect(Object.fromEntries(contents)).toEqual(files)
  }
  const urls = packages.map(({ url }) => url)
  // The archives of the last build lie beside the files.
  expect(build().map(({ url }) => url)).toEqual(urls)
  // One changed file gives only its own package a new hash, and so a new name. The other three
  // addresses must stay as they were.
  writeFileSync(join(tree, 'saas/index.html'), '<p>新首页</p>')
  expect(build().filter(({ url }) => !urls.includes(url))).toHaveLength(1)
})
