/** The build settings; the README tells what each one means. */
interface ImportMetaEnv {
  readonly PUBLIC_MONITOR_APP_ID: string
  readonly PUBLIC_MONITOR_APP_ID_PRT: string
  readonly PUBLIC_ANALYTICS_SERVER: string
}

interface ImportMeta {
  readonly env: ImportMetaEnv
}

declare module '~icons/*' {
  import type { FunctionalComponent, SVGAttributes } from 'vue'
  const icon: FunctionalComponent<SVGAttributes>
  export default icon
}

declare module '*.css'
declare module '*.css?font'
declare module 'postcss-pxtorem' {
  import type { Plugin } from 'postcss'
  interface Options {
    rootValue: number
    propList: string[]
    minPixelValue: number
  }
  export default function pxToRem(options: Options): Plugin
}
