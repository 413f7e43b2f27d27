import { type EnvironmentConfig, rspack, type Rspack } from '@rsbuild/core'
import { pluginVue } from '@rsbuild/plugin-vue'
import { compileAtOnce } from './compileAtOnce'
import { componentsByTag, iconsByName } from './components'
import { manifestPlugin } from './manifest'
import { packageTree, type Product } from './products'
import { postcss } from './styles'

/**
 * Pages of one area share a chunk of its own (`stock`), and all pages the `icons`; the rest of what
 * is shared is `common`.
 */
function sharedChunk(module: Rspack.Module) {
  const file = module.nameForCondition() ?? ''
  if (file.includes('~icons')) return 'icons'
  const area = /[\\/]www[\\/](?:saas|prt-united|prt)[\\/]([\w-]+)[\\/]/.exec(file)?.[1]
  return !area || ['components', 'frame'].includes(area) ? 'common' : area
}

const firstLoad = new rspack.BannerPlugin({
  banner: compileAtOnce,
  raw: true,
  test: /static[\\/]js[\\/](app|vendor|styles)\./,
  // After the minifier, which drops comments.
  stage: rspack.Compilation.PROCESS_ASSETS_STAGE_OPTIMIZE_INLINE,
})

export const productEnvironment = ({ id, rootFontSize }: Product): EnvironmentConfig => ({
  source: { entry: { app: `./www/${id}/main.ts` } },
  plugins: [pluginVue(), manifestPlugin(id)],
  output: {
    distPath: { root: `${packageTree}/${id}` },
    // The shell carries the framework's runtime once for all products.
    externals: { vue: 'Vue' },
  },
  tools: {
    htmlPlugin: false,
    postcss: postcss(rootFontSize),
    rspack: {
      output: { uniqueName: id },
      plugins: [
        firstLoad,
        iconsByName(),
        componentsByTag(
          [`www/${id === 'saas' ? 'saas' : 'mall'}/components`],
          `www/${id}/components.d.ts`,
        ),
      ],
    },
  },
  splitChunks: {
    preset: 'none',
    cacheGroups: {
      // One style sheet for the first load: the shell links no other.
      sheet: {
        type: 'css/mini-extract',
        chunks: 'initial',
        name: 'styles',
        enforce: true,
        priority: 3,
      },
      vendor: {
        test: /[\\/]node_modules[\\/]/,
        chunks: 'initial',
        name: 'vendor',
        enforce: true,
        priority: 2,
      },
      styles: { test: /\.vue/, chunks: 'initial', name: 'styles', enforce: true, priority: 1 },
      // What several pages share is fetched once, not carried by each page.
      charts: {
        test: /[\\/](echarts|zrender)[\\/]/,
        chunks: 'async',
        name: 'charts',
        enforce: true,
        priority: 2,
      },
      shared: { chunks: 'async', minChunks: 2, name: sharedChunk, enforce: true },
      // The bundler's own ideas would add chunks to these.
      default: false,
      defaultVendors: false,
    },
  },
})
