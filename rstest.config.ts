import { pluginVue } from '@rsbuild/plugin-vue'
import { defineConfig, type Reporter } from '@rstest/core'
import { componentsByTag, iconsByName } from './build/components'

const closingLine: Reporter = {
  onTestRunEnd({ testResults }) {
    const count = (status: string) => testResults.filter((test) => test.status === status).length
    console.log(`${count('pass')} passed, ${count('fail')} failed`)
  },
}

/** A test that passes takes no longer for it, and a busy machine makes none fail. */
const patience = { testTimeout: 60_000, expect: { poll: { timeout: 15_000 } } }

export default defineConfig({
  reporters: ['default', closingLine],
  silent: 'passed-only',
  // Three times as fast as a process for each file.
  pool: 'vmForks',
  projects: [
    {
      name: 'unit',
      ...patience,
      include: ['**/*.test.ts'],
      exclude: ['**/*.browser.test.ts', '**/node_modules/**', '**/dist/**'],
      plugins: [pluginVue()],
      testEnvironment: 'jsdom',
      tools: {
        rspack: {
          plugins: [
            iconsByName(),
            componentsByTag(['www/saas/components', 'www/mall/components'], false),
          ],
        },
      },
    },
    {
      // Opens the built packages in Chromium: `npm run build:sandbox` comes first.
      name: 'browser',
      include: ['**/*.browser.test.ts'],
      testEnvironment: 'node',
      ...patience,
      globalSetup: ['./sandbox/testServer.ts'],
    },
  ],
})
