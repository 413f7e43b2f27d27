import { createRequire } from 'node:module'
import { compileFunction } from 'node:vm'
import { createRsbuild, type RsbuildPlugin } from '@rsbuild/core'
import type { BackendRequest } from './backend/answer'

type Backend = typeof import('./backend/answer')

interface Shop {
  source: string
  backend: Backend
  requests: BackendRequest[]
}

/** Tests open thousands: those that nobody has used for longest are forgotten. */
const MOST_SHOPS = 200

const require = createRequire(import.meta.url)

function run(source: string): Backend {
  const module = { exports: {} as Backend }
  compileFunction(source, ['module', 'require'], { filename: 'sandbox-backend.js' })(
    module,
    require,
  )
  return module.exports
}

/**
 * Handlers keep their data in plain variables, so every shop has a run of their script to itself.
 * After an edit a shop goes on with a new run, which first gets all that the shop has asked so far:
 * what was saved is still there.
 */
export async function openShops() {
  const shops = new Map<string, Shop>()
  let newest = ''
  const close = await watchBackend((source) => {
    run(source)
    newest = source
  })

  function reopen(requests: BackendRequest[] = []): Shop {
    const backend = run(newest)
    for (const request of requests) backend.answer(request).catch(() => {})
    return { source: newest, backend, requests }
  }

  function shopOf(id: string) {
    const known = shops.get(id)
    const shop = known?.source === newest ? known : reopen(known?.requests)
    // The last one is the one used last.
    shops.delete(id)
    shops.set(id, shop)
    if (shops.size > MOST_SHOPS) shops.delete(shops.keys().next().value!)
    return shop
  }

  return {
    close,
    answer(id: string, request: BackendRequest) {
      const { backend, requests } = shopOf(id)
      requests.push(request)
      return backend.answer(request)
    },
  }
}

/** Compiles the handlers to one script now, and again after each edit. */
async function watchBackend(use: (source: string) => void) {
  let source = ''
  let started = () => {}
  let refused = (_mistake: unknown) => {}
  const start = new Promise<void>((resolve, reject) => {
    started = resolve
    refused = reject
  })
  const plugin: RsbuildPlugin = {
    name: 'sandbox-backend',
    setup(api) {
      api.processAssets({ stage: 'report' }, ({ assets, compilation }) => {
        source = String(assets['backend.js']!.source())
        // Nobody needs the file.
        compilation.deleteAsset('backend.js')
      })
      api.onAfterBuild(({ stats }) => {
        try {
          if (stats?.hasErrors()) throw new Error('sandbox/backend/ could not be compiled')
          use(source)
          started()
        } catch (mistake) {
          // Only the first one keeps the server from starting; later the last good script stays.
          refused(mistake)
          console.error(String(mistake))
        }
      })
    },
  }
  const rsbuild = await createRsbuild({
    config: {
      mode: 'development',
      logLevel: 'error',
      plugins: [plugin],
      source: { entry: { backend: './sandbox/backend/answer.ts' } },
      output: { target: 'node', module: false, sourceMap: false, cleanDistPath: false },
    },
  })
  const { close } = await rsbuild.build({ watch: true })
  await start
  return close
}
