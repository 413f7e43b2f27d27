/** Half a second from where the page is scrolled to its top; old web views know no smooth scrolling. */
export function glideToTop() {
  const start = window.scrollY
  const startedAt = performance.now()
  const step = () => {
    const passed = Math.min((performance.now() - startedAt) / 500, 1)
    const left = passed < 0.5 ? 1 - 4 * passed ** 3 : 4 * (1 - passed) ** 3
    window.scrollTo(0, start * left)
    if (passed < 1) requestAnimationFrame(step)
  }
  step()
}
