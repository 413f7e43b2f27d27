import { createHash } from 'node:crypto'
import { readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { join, sep } from 'node:path'
import type { RsbuildPlugin } from '@rsbuild/core'
import { zipSync } from 'fflate'
import { packageTree, products, publicVersion } from './products'

/** A zip archive's earliest date: the same files give the same archive, whenever they are built. */
const mtime = new Date(1980, 0, 1)

/** Packs a folder of the package tree into an archive beside its files, and describes it. */
function pack(id: string, version: string) {
  const folder = join(packageTree, id)
  const files = readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile() && !entry.name.endsWith('.zip'))
    .map((entry) => join(entry.parentPath, entry.name))
    .sort()
  const contents = Object.fromEntries(
    files.map((file) => [file.slice(folder.length + 1).replaceAll(sep, '/'), readFileSync(file)]),
  )
  const archive = zipSync(contents, { mtime })
  const hash = createHash('sha256').update(archive).digest('hex').slice(0, 16)
  const name = `dist.${hash.slice(0, 8)}.zip`
  writeFileSync(join(folder, name), archive)
  const url = `${process.env.PUBLIC_PACKAGES_SERVER ?? ''}/${id}/${name}`
  return { id, url, hash, version, timestamp: Date.now() }
}

/** Writes the archives that hosts keep offline, and `ov.json`, the list by which they know them. */
export const packagesPlugin: RsbuildPlugin = {
  name: 'packages',
  setup(api) {
    api.onAfterBuild(() => {
      const list = {
        public: pack('public', publicVersion),
        products: products.map(({ id, version }) => ({
          ...pack(id, version),
          minPublicVersion: '1.0.0',
          enable: 1,
          images: [],
          online: 0,
          h5Url: null,
        })),
      }
      writeFileSync(join(packageTree, 'ov.json'), JSON.stringify(list, null, 2))
    })
  },
}
