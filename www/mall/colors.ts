/**
 * Holds the accent colours of each host family and writes them as custom properties on the root
 * element.
 */
const families = {
  dravik: { accent: '#345dde', 'accent-pale': '#e2e8fb' },
  olvane: { accent: '#c83030', 'accent-pale': '#faeaea' },
  prt: { accent: '#cc1b23', 'accent-pale': '#faeaea' },
}

/** Dresses all pages in the colours of a host family. */
export function wearColors(family: keyof typeof families, { titleInAccent = false } = {}) {
  const colors = {
    ...families[family],
    'title-ground': titleInAccent ? 'var(--accent)' : 'var(--card)',
    'title-text': titleInAccent ? '#fff' : 'var(--text)',
  }
  // Inline properties on the root win over ordinary stylesheet rules for it.
  for (const [name, color] of Object.entries(colors)) {
    document.documentElement.style.setProperty(`--${name}`, color)
  }
}
