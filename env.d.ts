/** The build settings; the README tells what each one means. */
interface ImportMetaEnv {
  /**
   * `build/public.ts` reads this setting and the next from `process.env`, which these types do not
   * cover.
   */
  readonly PUBLIC_MONITOR_SCRIPT: string
  readonly PUBLIC_ANALYTICS_SCRIPT: string
  readonly PUBLIC_MONITOR_APP_ID: string
  readonly PUBLIC_MONITOR_APP_ID_PRT: string
  readonly PUBLIC_ANALYTICS_SERVER: string
  readonly PUBLIC_STORE_API_SERVER: string
  readonly PUBLIC_PLATFORM_API_SERVER: string
  readonly PUBLIC_PICTURE_SERVERS: string
  readonly PUBLIC_CH5_SERVER: string
  readonly PUBLIC_DOWNLOAD_URL: string
  readonly PUBLIC_SCHOLIA_URL: string
  readonly PUBLIC_AFTER_SALE_URL: string
  readonly PUBLIC_BACK_OFFICE_URL: string
  readonly PUBLIC_MINI_PROGRAM_ACCOUNT: string
  readonly PUBLIC_LOGIN_CLIENT_SECRET: string
  readonly PUBLIC_LOGIN_VALIDATE_CODE: string
  readonly PUBLIC_LOGO_URL: string
  readonly PUBLIC_DISTRIBUTOR_NAME: string
  readonly PUBLIC_MALL_API_SERVER: string
  readonly PUBLIC_MALL_ENV: string
  readonly PUBLIC_MALL_SHOP_URL: string
  readonly PUBLIC_MALL_APP_DOWNLOAD_URL: string
  readonly PUBLIC_MALL_SERVICE_HOTLINE: string
  readonly PUBLIC_MALL_ORDER_PICTURE: string
  readonly PUBLIC_MALL_H5_SERVER: string
  readonly PUBLIC_MALL_ANALYTICS_SERVER: string
  readonly PUBLIC_MALL_MONITOR_ID_DRAVIK: string
  readonly PUBLIC_MALL_MONITOR_ID_OLVANE: string
  readonly PUBLIC_MALL_MONITOR_ID_PRT: string
  readonly PUBLIC_MALL_TEST_USER: string
  readonly PUBLIC_MALL_PATH_VIN_SEARCH: string
  readonly PUBLIC_MALL_PATH_TIRE_LIMIT: string
  readonly PUBLIC_MALL_PATH_TIRE_FIT: string
  readonly PUBLIC_MALL_PATH_CASHIER: string
  readonly PUBLIC_MALL_PATH_WAREHOUSE: string
}

/**
 * Interfaces of one name merge, so this adds `env` to the `ImportMeta` that TypeScript knows
 * already.
 */
interface ImportMeta {
  readonly env: ImportMetaEnv
}

/**
 * The import stands inside the block on purpose: at the top of the file it would turn the file
 * into a module, and the interfaces above would no longer be global.
 */
declare module '~icons/*' {
  import type { FunctionalComponent, SVGAttributes } from 'vue'
  const icon: FunctionalComponent<SVGAttributes>
  export default icon
}

declare module '*.css'
declare module '*.svg' {
  const address: string
  export default address
}
declare module '*.css?font'
/**
 * Types only the options that `build/styles.ts` passes. All three are required, so a call without
 * one is a type error.
 */
declare module 'postcss-pxtorem' {
  import type { Plugin } from 'postcss'
  interface Options {
    rootValue: number
    propList: string[]
    minPixelValue: number
  }
  export default function pxToRem(options: Options): Plugin
}
