import { defineConfig, type EnvironmentConfig } from '@rsbuild/core'
import { packagesPlugin } from './build/packages'
import { productEnvironment } from './build/product'
import { packageTree, products } from './build/products'
import { publicEnvironment } from './build/public'
import { galleryEnvironment } from './sandbox/gallery/environment'
import { mallGalleryEnvironment } from './sandbox/gallery/mall/environment'
import { sandbox } from './sandbox/server'

/** Stand-ins for the hosts and the outside clients; `npm run build` leaves them out. */
const sandboxEnvironment: EnvironmentConfig = {
  // Each script runs alone, without the development server's client.
  dev: { liveReload: false },
  splitChunks: false,
  source: {
    entry: {
      host: './sandbox/hosts/index.ts',
      monitor: './sandbox/clients/monitor.ts',
      analytics: './sandbox/clients/analytics.ts',
    },
  },
  output: { distPath: { root: `${packageTree}/sandbox`, js: '' }, filenameHash: false },
  tools: { htmlPlugin: false },
}

/**
 * In the `sandbox` mode no archives and no `ov.json` are made. In other modes the last spread is
 * of `false`, which adds nothing. The `include` pattern has dependencies compiled like our own
 * code, except folders whose names begin with `core-js`.
 */
export default defineConfig(({ envMode }) => ({
  plugins: envMode === 'sandbox' ? [] : [packagesPlugin],
  source: { include: [/node_modules[\\/](?!core-js)/] },
  output: {
    cleanDistPath: true,
    assetPrefix: 'auto',
    filenameHash: 'contenthash:8',
    legalComments: 'none',
  },
  environments: {
    public: publicEnvironment,
    ...Object.fromEntries(products.map((product) => [product.id, productEnvironment(product)])),
    ...(envMode === 'sandbox' && {
      sandbox: sandboxEnvironment,
      gallery: galleryEnvironment,
      mallGallery: mallGalleryEnvironment,
    }),
  },
  dev: {
    assetPrefix: 'auto',
    writeToDisk: true,
    hmr: false,
    lazyCompilation: false,
  },
  server: {
    host: 'localhost',
    port: Number(process.env.PORT ?? 3000),
    strictPort: true,
    htmlFallback: false,
    // The start page alone: it leads to all others.
    printUrls: { maxRoutes: 0 },
    setup: sandbox,
  },
}))
