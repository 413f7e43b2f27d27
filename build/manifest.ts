import type { RsbuildPlugin } from '@rsbuild/core'

/** The bundles that the shell loads; a product without one of them would never start. */
const required = ['styles.css', 'styles.js', 'vendor.js', 'app.js']

const bundles = new Set([...required, 'common.js'])

/** Writes `manifest-json.js`, which tells the shell where a product's bundles lie. */
export const manifestPlugin = (product: string): RsbuildPlugin => ({
  name: `manifest-${product}`,
  setup(api) {
    api.processAssets({ stage: 'report' }, ({ assets, compilation, sources }) => {
      const manifest: Record<string, string> = {}
      for (const file of Object.keys(assets).sort()) {
        if (/\.(map|html|txt)$/.test(file)) continue
        const bundle = file.replace(/^.*\//, '').replace(/\.[0-9a-f]{8}(?=\.\w+$)/, '')
        manifest[bundles.has(bundle) ? bundle : file] = `../${product}/${file}`
      }
      for (const key of required) {
        if (!manifest[key]) throw new Error(`${product}: the build made no ${key}`)
      }
      const text = `var _manifest_ = ${JSON.stringify(manifest, null, 1)}\n`
      compilation.emitAsset('manifest-json.js', new sources.RawSource(text))
    })
  },
})
