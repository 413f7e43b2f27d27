import { execFileSync } from 'node:child_process'
import { chromium } from 'playwright-core'

const onPath = () => {
  try {
    return execFileSync('which', ['chromium'], { encoding: 'utf8' }).trim()
  } catch {
    return undefined
  }
}

const run = (command: string, args: string[]) => execFileSync(command, args, { stdio: 'inherit' })

/** Debian's package. Relatives of Debian may have none, others no `apt-get`. */
function installPackage() {
  if (process.getuid?.() !== 0) return undefined
  try {
    run('apt-get', ['update', '-qq'])
    run('apt-get', ['install', '-y', '-qq', 'chromium', 'fonts-noto-cjk'])
    return onPath()
  } catch {
    return undefined
  }
}

/** The Chromium for the browser tests: the one named, the one on PATH, or one installed for them. */
export function findChromium(): string {
  const found = process.env.CHROMIUM ?? onPath() ?? installPackage()
  if (found) return found
  run('npx', ['playwright-core', 'install', 'chromium'])
  return chromium.executablePath()
}
