import type { ToolsConfig } from '@rsbuild/core'
import pxToRem from 'postcss-pxtorem'

const iconFontApart = (fontOnly: boolean) => ({
  postcssPlugin: 'icon-font-apart',
  Once(root: import('postcss').Root) {
    root.each((node) => {
      const isFont = node.type === 'atrule' && node.name === 'font-face'
      if (isFont !== fontOnly) node.remove()
    })
  },
})

/**
 * Styles are written in px for a screen 375 px wide and scale with the root element's font size.
 * The control kit's icon font, a third of the first load, is left out of the kit's style sheet:
 * `@shared/kitIconFont` fetches it once the first page stands.
 */
export const postcss =
  (rootFontSize: number): ToolsConfig['postcss'] =>
  (config) => {
    config.postcssOptions = ({ resourcePath, resourceQuery }) => ({
      plugins: [
        pxToRem({ rootValue: rootFontSize, propList: ['*'], minPixelValue: 2 }),
        ...(/vant[\\/]es[\\/]icon[\\/]index\.css$/.test(resourcePath)
          ? [iconFontApart(resourceQuery === '?font')]
          : []),
      ],
    })
  }
