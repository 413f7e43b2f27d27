const reloadedFrom = 'reloadedFrom:'

/**
 * Asks for the manifest, which has one name for all releases, past the browser's cache and into it:
 * the app that is loaded next must not begin with the old one again.
 */
async function isGone(file: string, running: string) {
  const address = running.replace(/static\/.*/, 'manifest-json.js')
  const manifest = await (await fetch(address, { cache: 'reload' })).text()
  return manifest.includes('_manifest_') && !manifest.includes(file)
}

/**
 * Tells whether a bundle is missing because a new release has taken it away: an open app asks for the
 * files of the one before, and so does one that starts with what the phone has kept of it. The app has
 * to be loaded again, at the address that was wanted. No release says so twice, whatever is missing: an
 * app that comes back as it was would reload for ever.
 */
export async function isReleasedAnew(failure: unknown): Promise<boolean> {
  // The bundler's own failures name the file.
  const { request } = (failure ?? {}) as { request?: string }
  const running = window._manifest_
  // A release may have changed any of its files, and no other.
  const mark = reloadedFrom + JSON.stringify(running)
  if (!request || !running || sessionStorage.getItem(mark)) return false
  // The device's own files can't be asked for.
  const isReleased =
    location.protocol === 'file:' ||
    (await isGone(request.replace(/.*\//, ''), running['app.js']!).catch(() => false))
  if (isReleased) sessionStorage.setItem(mark, 'yes')
  return isReleased
}
