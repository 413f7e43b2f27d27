import { afterPaint } from './afterPaint'

/**
 * Fetches the control kit's icon font when the first page stands, not before. Without a network it
 * comes as soon as there is one.
 */
export async function loadKitIconFont() {
  await afterPaint()
  try {
    await import('vant/es/icon/index.css?font')
  } catch {
    window.addEventListener('online', loadKitIconFont, { once: true })
  }
}
