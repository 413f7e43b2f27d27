import type { EnvironmentConfig } from '@rsbuild/core'
import { componentsByTag, iconsByName } from '../../../build/components'
import { packageTree, products } from '../../../build/products'
import { postcss } from '../../../build/styles'
import { galleryEnvironment } from '../environment'

const { rootFontSize } = products.find(({ id }) => id === 'prt-united')!

const assetPrefix = '/mall-gallery/'

/** The malls' components in their states, at `/mall-gallery`. */
export const mallGalleryEnvironment: EnvironmentConfig = {
  ...galleryEnvironment,
  dev: { assetPrefix },
  source: { entry: { index: './sandbox/gallery/mall/main.ts' } },
  output: {
    ...galleryEnvironment.output,
    distPath: { root: `${packageTree}/mall-gallery` },
    assetPrefix,
  },
  tools: {
    postcss: postcss(rootFontSize),
    rspack: {
      output: { uniqueName: 'mall-gallery' },
      plugins: [iconsByName(), componentsByTag(['www/mall/components'], false)],
    },
  },
}
