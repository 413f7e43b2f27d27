import { readdirSync, readFileSync } from 'node:fs'
import { expect, test } from '@rstest/core'

const sources = readdirSync('www/saas', { recursive: true, encoding: 'utf8' })
  .filter((file) => /(?<!\.test)\.(ts|vue)$/.test(file))
  .map((file) => readFileSync(`www/saas/${file}`, 'utf8'))

// Two of one name would share their data, or a place in the cache: a copied folder brings them.
test.each([
  ['stores', /defineStore\(\s*(['"`].+?['"`])/g],
  ['kept pages', /defineOptions\(\{[^}]*name: ('.+?')/g],
])('%s have a name each', (_, declaration) => {
  const names = sources.flatMap((source) =>
    [...source.matchAll(declaration)].map(([, name]) => name),
  )
  expect(names.length).toBeGreaterThan(1)
  expect(names.filter((name, place) => names.indexOf(name) !== place)).toEqual([])
})
