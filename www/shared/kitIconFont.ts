/**
 * Fetches the control kit's icon font; called when the first page stands, not before. Without a
 * network it comes as soon as there is one.
 */
export const loadKitIconFont = (): Promise<unknown> =>
  import('vant/es/icon/index.css?font').catch(() => {
    window.addEventListener('online', loadKitIconFont, { once: true })
  })
