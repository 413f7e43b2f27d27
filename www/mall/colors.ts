const families = {
  dravik: { accent: '#345dde', 'accent-pale': '#e2e8fb' },
  olvane: { accent: '#c83030', 'accent-pale': '#faeaea' },
  prt: { accent: '#cc1b23', 'accent-pale': '#faeaea' },
}

/** Dresses all pages in the colours of a host family. */
export function wearColors(family: keyof typeof families, { titleInAccent = false } = {}) {
  const { style } = document.documentElement
  const { accent } = families[family]
  const title = titleInAccent ? { 'title-ground': accent, 'title-text': '#fff' } : {}
  for (const [name, color] of Object.entries({ ...families[family], ...title })) {
    style.setProperty(`--${name}`, color)
  }
}
