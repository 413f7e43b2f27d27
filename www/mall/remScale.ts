/** Styles are written for a screen 375 px wide: 100 px of the root's font size there. */
function scale() {
  const width = document.documentElement.clientWidth
  if (!width) return
  const fontSize = width <= 320 ? 85 : Math.min((width / 375) * 100, 100)
  document.documentElement.style.fontSize = `${fontSize}px`
}

/** Keeps the root's font size in step with the screen's width. */
export function remScale() {
  scale()
  window.addEventListener('onorientationchange' in window ? 'orientationchange' : 'resize', scale)
}
