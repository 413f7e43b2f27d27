import { useEventListener } from '@vueuse/core'

/** Styles are written for a screen 375 px wide: 100 px of the root's font size there. */
function scale() {
  // A web view that is warmed up out of sight has no width yet.
  const width = document.documentElement.clientWidth || 375
  const fontSize = width <= 320 ? 85 : Math.min((width / 375) * 100, 100)
  document.documentElement.style.fontSize = `${fontSize}px`
}

/** For a mall's frame: keeps the root's font size in step with the screen's width. */
export function remScale() {
  scale()
  // Some web views tell of a turn before they have their new width.
  useEventListener(['orientationchange', 'resize'], scale)
}
