/** What the bundler rejects with when a page's script or style can't be had. */
interface BundleFailure {
  request?: string
  /** "missing": something came, but it isn't the bundle. */
  type?: string
}

const reloadedFor = 'reloadedFor'

/**
 * Tells whether a page can't open because its bundle is gone: after a release an open app asks for
 * the files of the one before. The app has to be loaded again, at the address that was wanted. It
 * says so once for each bundle: one that is missing for another reason must not reload for ever.
 */
export async function isReleasedAnew(failure: unknown): Promise<boolean> {
  const { request, type } = (failure ?? {}) as BundleFailure
  if (!request || sessionStorage.getItem(reloadedFor) === request) return false
  // Without a network there is nothing to load again, except from the device's own files.
  const isGone =
    type === 'missing' ||
    location.protocol === 'file:' ||
    (await fetch(request, { method: 'HEAD', cache: 'no-store' }).then(
      ({ status }) => [403, 404, 410].includes(status),
      () => false,
    ))
  if (isGone) sessionStorage.setItem(reloadedFor, request)
  return isGone
}
