import type { Bridge } from './bridge'
import type { IntentData, Loader } from './ov-sdk'

export interface MonitorOptions {
  appId: () => string
  useBuiltinSucCode: boolean
  isProd: boolean
}

export interface AnalyticsOptions {
  serverUrl: string
  heatMap: 'not_collect'
  scrollNoticeMap: 'not_collect'
  singlePage: boolean
  clientTime: boolean
  showLog: boolean
  sendType: 'beacon'
}

/** The shell's part of the analytics client; the malls use more of it. */
export interface PageAnalytics {
  init(options: AnalyticsOptions): void
  quick(command: 'autoTrack'): void
}

/** Maps a product's asset keys to paths relative to the shell's folder. */
export type AppManifest = Record<string, string>

declare global {
  interface Window {
    __PUBLIC_VERSION__: string
    __APPID__: string
    /** The monitor's script publishes it; without network there is none. */
    Monitor?: new (options: MonitorOptions) => { installAll(): void }
    monitor?: { installAll(): void }
    /** The analytics script publishes it; without network there is none. */
    analyticsClient?: PageAnalytics
    sensors?: PageAnalytics
    /** Hosts set it to choose the monitor's application id. */
    __h5Id__?: string
    ZLBridge?: Bridge
    onZLBridgeReady?: () => void
    ovSdk: Loader
    __INTENT_DATA__?: IntentData
    _manifest_?: AppManifest
    CommonJsInterface?: { commonJsInterfaceMethod(message: string): unknown }
    webkit?: { messageHandlers: Record<string, { postMessage(message: unknown): void }> }
  }
}
