/*
 * Starts a preview server for the tests, passes its address on through the environment, and
 * returns the function that stops it.
 */
import { createRsbuild, loadConfig, loadEnv } from '@rsbuild/core'
import { findChromium } from '../build/chromium'

/** Serves the built packages for one run of the browser tests. */
export default async function serve() {
  process.env.CHROMIUM = findChromium()
  loadEnv({ mode: 'sandbox' })
  const { content } = await loadConfig({ envMode: 'sandbox' })
  const rsbuild = await createRsbuild({
    config: { ...content, server: { ...content.server, port: 0, printUrls: false } },
  })
  // Port 0 lets the system pick a free one, known only now.
  const { server, port } = await rsbuild.preview()
  process.env.SANDBOX = `http://localhost:${port}`
  return () => server.close()
}
