/** What the build and the host's package list need to know of each product. */
export interface Product {
  /** The folder under `www/` and in the package tree, by which hosts name the product. */
  id: 'saas' | 'prt-united' | 'prt'
  version: string
  /** The root element's font size on a screen 375 px wide: styles are written in px for that width. */
  rootFontSize: number
}

export const products: Product[] = [
  { id: 'prt-united', version: '1.0.8', rootFontSize: 100 },
  { id: 'saas', version: '1.1.25', rootFontSize: 50 },
  { id: 'prt', version: '1.0.25', rootFontSize: 100 },
]

export const publicVersion = '1.5.25'

/** Where the build writes; another folder lets two builds stand side by side. */
export const packageTree = process.env.DIST ?? 'dist'
