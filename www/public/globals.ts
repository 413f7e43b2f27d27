import type { App } from 'vue'
import type { Bridge } from './bridge'
import type { IntentData, Loader } from './ov-sdk'

export interface MonitorOptions {
  appId: string | (() => string)
  useBuiltinSucCode?: boolean
  isProd: boolean
}

/** The monitor client, as far as the packages use it. */
export interface PageMonitor {
  installAll(): void
  /** Reports what fails while the app renders and handles events. */
  captureViewErrors(app: App): void
  setUserId(id: string): void
  report(report: { category: string; type: string; content: unknown }): void
}

export interface AnalyticsOptions {
  serverUrl: string
  heatMap?: 'not_collect'
  scrollNoticeMap: 'not_collect'
  singlePage: boolean
  clientTime: boolean
  showLog: boolean
  sendType?: 'beacon'
}

/** The analytics client, as far as the packages use it. */
export interface PageAnalytics {
  init(options: AnalyticsOptions): void
  quick(command: 'autoTrack'): void
  /** Properties that go with every event of the page. */
  registerPage(properties: Record<string, unknown>): void
  login(userId: string): void
  track(eventName: string, properties: Record<string, unknown>): void
}

/** Maps a product's asset keys to paths relative to the shell's folder. */
export type AppManifest = Record<string, string>

declare global {
  interface Window {
    __PUBLIC_VERSION__: string
    __APPID__: string
    /** The monitor's script publishes it; without network there is none. */
    Monitor?: new (options: MonitorOptions) => PageMonitor
    monitor?: PageMonitor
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
