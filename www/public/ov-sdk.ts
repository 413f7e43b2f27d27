import type { App } from 'vue'
import { isReleasedAnew } from '../shared/missingBundle'
import './globals'

/** The host's launch record. */
export interface IntentData {
  ext?: IntentExt
}

export interface IntentExt {
  /** The product's folder; all that the shell reads. */
  url?: string
  /** The page to open: a route path in the parts mall, a route name in the older mall. */
  ovRouter?: string
  /** URI-encoded JSON; the older mall decodes it twice. */
  ovRouterParams?: string
  /** URI-encoded JSON; the older mall decodes it twice. */
  ovRouterQuery?: string
  /** DraVik host: a URI-encoded page path with its own query, opened in place of `ovRouter`. */
  path?: string
  /** Added to the query of `path`. */
  arrivalRecordId?: string
}

interface PrehotMessage {
  step: string
  data: { intent?: IntentData }
}

export interface Loader {
  callNative(fnName: string, params?: Record<string, unknown>): Promise<unknown>
  getIntentData(): Promise<void>
  isSupportPrehot(): boolean
  processPrehot(event: { data?: string }): void
}

function callNative(fnName: string, params: Record<string, unknown> = {}): Promise<unknown> {
  return new Promise((resolve, reject) => {
    if (!fnName) {
      reject(new Error('"fnName" is required'))
      return
    }
    console.log(`=${fnName}入参=`, params)
    const answer = (...values: unknown[]) => {
      console.log(`=${fnName}出参=`, ...values)
      resolve(values[0])
    }
    if (/android/i.test(navigator.userAgent)) {
      window.ZLBridge?.native.callNative(fnName, params, answer)
    } else if (/iphone|ipad|ipod|ios/i.test(navigator.userAgent)) {
      console.log(`call ios ${fnName}`)
      const callback = `__cb_${fnName}`
      params.callback = callback
      Object.assign(window, { [callback]: answer })
      window.webkit!.messageHandlers[fnName]!.postMessage({ ...params })
    } else {
      console.log('=不是app环境=')
    }
  })
}

async function getIntentData() {
  try {
    const answer = await callNative('getIntentData')
    console.log('=getIntentData=', answer)
    const { data } = (typeof answer === 'string' ? JSON.parse(answer) : answer) as {
      data?: IntentData
    }
    console.log('=[OV]intentData=', data)
    if (!data) return
    const folder = data.ext?.url ?? ''
    console.warn(`=[OV] Ready to load=[${folder}]`)
    loadBizPackage(folder)
  } catch (failure) {
    console.error(failure)
  }
}

function processPrehot(event: { data?: string }) {
  try {
    if (!event.data) return
    const message = JSON.parse(event.data) as PrehotMessage
    console.log('=[OV Prehot]ov data received=', message)
    if (message.step !== 'biz') return
    const intent = message.data.intent ?? {}
    window.__INTENT_DATA__ = intent
    console.log('=[OV Prehot]intent=', intent)
    const folder = intent.ext?.url ?? ''
    console.warn(`=[OV Prehot] Ready to load=[${folder}]`)
    loadBizPackage(folder)
  } catch (failure) {
    console.error(failure)
  }
}

function loadBizPackage(folder: string) {
  // Only a folder beside the shell's own: a path would run scripts from anywhere on the device.
  if (!/^[\w-]+$/.test(folder) || folder === 'undefined') {
    console.log('=biz 业务参数异常=')
    return
  }
  loadScript(
    `../${folder}/manifest-json.js`,
    () => {
      endProduct()
      const manifest = window._manifest_!
      loadStyle(manifest['styles.css'])
      // None waits for another: the bundles run in any order of arrival.
      loadScript(manifest['styles.js'])
      loadScript(manifest['vendor.js'])
      loadScript(manifest['app.js'])
    },
    'head',
  )
}

/** The product of an earlier message would go on beside the new one, in the same element. */
function endProduct() {
  const place: (Element & { __vue_app__?: App }) | null = document.querySelector('#app')
  if (!place?.__vue_app__) return
  place.__vue_app__.unmount()
  // Its colours and measures.
  document.documentElement.removeAttribute('style')
  // The new one doesn't know the page in the address, nor the way back from it.
  history.pushState(null, '', '#')
}

/** The phone may have kept the manifest of a release whose files are gone. */
async function onMissing(file: string) {
  if (await isReleasedAnew({ request: file })) location.reload()
}

function loadScript(path?: string, onload: (() => void) | null = null, parent = 'body') {
  if (!path) throw new Error('argument "path" is required !')
  const insert = () => {
    const script = document.createElement('script')
    script.src = path
    script.type = 'text/javascript'
    document.getElementsByTagName(parent)[0]!.appendChild(script)
    script.onload = onload
    script.onerror = () => onMissing(path)
  }
  if (document.visibilityState === 'visible') afterNextFrame(insert)
  else insert()
}

/** Lets the page paint first. */
function afterNextFrame(run: () => void) {
  const nextFrame = window.requestAnimationFrame ?? window.setTimeout
  nextFrame(() => {
    const image = new Image()
    image.onload = run
    image.onerror = run
    image.src = 'data:,'
  })
}

function loadStyle(path?: string) {
  if (!path) throw new Error('argument "path" is required !')
  const link = document.createElement('link')
  link.href = path
  link.rel = 'stylesheet'
  link.type = 'text/css'
  link.onerror = () => onMissing(path)
  document.head.appendChild(link)
}

console.log('UA:', navigator.userAgent)
window.ovSdk = { callNative, getIntentData, isSupportPrehot, processPrehot }

function isSupportPrehot() {
  return location.protocol === 'file:'
}
