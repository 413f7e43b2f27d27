import type { EnvironmentConfig } from '@rsbuild/core'
import { compileAtOnce } from './compileAtOnce'
import { packageTree, publicVersion } from './products'

const scripts = ['monitor', 'analytics', 'bridge', 'polyfill', 'ov-sdk']

/** The products' bundles are built against this copy of the framework. */
const framework = `./node_modules/vue/dist/vue.runtime.global${
  process.env.NODE_ENV === 'development' ? '' : '.prod'
}.js`

/** The shell: plain scripts under fixed names, which its page runs in order. */
export const publicEnvironment: EnvironmentConfig = {
  // The products' own clients reload the page; the shell's scripts need none.
  dev: { liveReload: false },
  source: {
    entry: {
      ...Object.fromEntries(
        scripts.map((name) => [`${name}.min`, { import: `./www/public/${name}.ts`, html: false }]),
      ),
      index: { import: './www/public/start.ts' },
    },
  },
  html: {
    template: './www/public/index.html',
    inject: false,
    templateParameters: {
      publicVersion,
      monitorScript: process.env.PUBLIC_MONITOR_SCRIPT,
      analyticsScript: process.env.PUBLIC_ANALYTICS_SCRIPT,
    },
  },
  output: {
    distPath: { root: `${packageTree}/public`, js: 'static' },
    filename: { js: ({ chunk }) => (chunk?.name === 'index' ? 'start.min.js' : '[name].js') },
    copy: [
      { from: './www/json.html', to: '../json.html' },
      {
        from: framework,
        to: 'static/framework.min.js',
        // Another run of the minifier would drop the hint.
        info: { minimized: true },
        transform: (script) => `${compileAtOnce}\n${script.toString()}`,
      },
    ],
  },
  splitChunks: false,
}
