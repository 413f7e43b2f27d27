/*
 * The framework takes an event that is older than its listener, by the phone's clock, for one that isn't
 * meant for it. Once that clock is set back, an open form would ignore taps and typed texts for as long. So
 * these carry a time that only moves on.
 */
let ahead = Date.now() - performance.now()

function stamp(event: Event) {
  ahead = Math.max(ahead, Date.now() - performance.now())
  const time = Math.max(Date.now(), Math.floor(performance.now() + ahead))
  Object.assign(event, { _vts: time })
}

for (const name of ['touchstart', 'touchmove', 'touchend', 'click', 'input', 'blur']) {
  window.addEventListener(name, stamp, { capture: true, passive: true })
}
