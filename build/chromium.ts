import { execFileSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { chromium } from 'playwright-core'

const onPath = () => {
  try {
    return execFileSync('which', ['chromium'], { encoding: 'utf8' }).trim()
  } catch {
    return undefined
  }
}

const run = (command: string, args: string[]) => execFileSync(command, args, { stdio: 'inherit' })

/** The Chromium for the browser tests: the one named, the one on PATH, or one installed for them. */
export function findChromium(): string {
  const found = process.env.CHROMIUM ?? onPath()
  if (found) return found
  if (existsSync('/usr/bin/apt-get') && process.getuid?.() === 0) {
    run('apt-get', ['update', '-qq'])
    run('apt-get', ['install', '-y', '-qq', 'chromium', 'fonts-noto-cjk'])
    return onPath()!
  }
  run('npx', ['playwright-core', 'install', 'chromium'])
  return chromium.executablePath()
}
