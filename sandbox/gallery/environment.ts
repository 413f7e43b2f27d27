import type { EnvironmentConfig } from '@rsbuild/core'
import { pluginVue } from '@rsbuild/plugin-vue'
import { componentsByTag, iconsByName } from '../../build/components'
import { packageTree, products } from '../../build/products'
import { postcss } from '../../build/styles'

const { rootFontSize } = products.find(({ id }) => id === 'saas')!

const framework = '/public/static/framework.min.js'
const assetPrefix = '/gallery/'

/** A page that shows the store app's components in their states, at `/gallery`. */
export const galleryEnvironment: EnvironmentConfig = {
  dev: { assetPrefix },
  source: { entry: { index: './sandbox/gallery/main.ts' } },
  plugins: [pluginVue()],
  html: {
    title: 'Gallery',
    mountId: 'app',
    tags: [{ tag: 'script', attrs: { src: framework }, publicPath: false, append: false }],
  },
  output: {
    distPath: { root: `${packageTree}/gallery` },
    assetPrefix,
    externals: { vue: 'Vue' },
  },
  tools: {
    postcss: postcss(rootFontSize),
    rspack: {
      output: { uniqueName: 'gallery' },
      plugins: [iconsByName(), componentsByTag(['www/saas/components'], false)],
    },
  },
}
