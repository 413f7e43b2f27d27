/*
 * Publishes window.ZLBridge, through which pages call the host. callNative turns the arguments
 * into a JSON message; functions cannot travel in it, so they stay in a table on bridge.native,
 * and the host answers by calling them by name. Publishing comes before the announcement, so that
 * whoever hears it finds the bridge in place.
 */
import './globals'

type Callback = (...answer: unknown[]) => void

/** A method's callbacks by their parameter names; the host answers by calling one of them. */
export type BridgeCallbackTable = Record<string, Callback>

export interface BridgeMessage {
  id: number
  module: 'native'
  method: string
  parameters: BridgeParameter[]
}

export interface BridgeParameter {
  type: BridgeParamType
  name: string
  value?: unknown
}

/** 1 text, 2 number, 3 true or false, 4 function, 5 other object or null, 6 list, 0 no value. */
export type BridgeParamType = 0 | 1 | 2 | 3 | 4 | 5 | 6

export interface Bridge {
  native: {
    callNative(method: string, ...args: unknown[]): unknown
    [callbacks: `${string}Callback`]: BridgeCallbackTable | undefined
  }
  OnJsBridgeReady(): void
}

function paramType(value: unknown): BridgeParamType {
  if (typeof value === 'string') return 1
  if (typeof value === 'number') return 2
  if (typeof value === 'boolean') return 3
  if (typeof value === 'function') return 4
  // Has to come before the object check, since typeof gives 'object' for a list too.
  if (Array.isArray(value)) return 6
  if (typeof value === 'object') return 5
  return 0
}

/** Keeps the functions found in `value` under their names, and leaves the names in their place. */
function collectFunctions(value: unknown, name: string, callbacks: BridgeCallbackTable) {
  if (typeof value === 'function') callbacks[name] = value as Callback
  if (typeof value !== 'object' || value === null) return
  const members = value as Record<string, unknown>
  for (const key of Object.keys(members)) {
    const member = members[key]
    const memberName = `${name}_${key}`
    collectFunctions(member, memberName, callbacks)
    // This changes the caller's own object: after the call it holds texts where its functions
    // were. For { a: { b: fn } } as the second argument under id 42, b becomes
    // "[Function]::42_a1_a_b".
    if (typeof member === 'function') members[key] = `[Function]::${memberName}`
  }
}

function callNative(method: string, ...args: unknown[]): unknown {
  // The table is kept between calls of a method, so a callback can still be reached after
  // callNative has returned.
  const callbacks = (bridge.native[`${method}Callback`] ??= {})
  try {
    const id = Math.floor(Math.random() * 1024)
    const parameters = args.map((value, index) => {
      const name = `${id}_a${index}`
      // Has to run before the message becomes text, or JSON.stringify would drop the nested
      // functions without leaving their names.
      collectFunctions(value, name, callbacks)
      return { type: paramType(value), name, value }
    })
    const message: BridgeMessage = { id, module: 'native', method, parameters }
    const text = JSON.stringify(message)
    console.log('ZLBridge call', method)
    // Without a host this throws; the catch turns it into a log entry and undefined, so callers
    // need no check of their own.
    return window.CommonJsInterface!.commonJsInterfaceMethod(text)
  } catch (failure) {
    console.error('ZLBridge call failed', method, failure)
    return undefined
  }
}

function OnJsBridgeReady() {
  try {
    if (typeof window.onZLBridgeReady === 'function') window.onZLBridgeReady()
    else document.dispatchEvent(new Event('onZLBridgeReady'))
  } catch (failure) {
    console.error('ZLBridge ready announcement failed', failure)
  }
}

const bridge: Bridge = { native: { callNative }, OnJsBridgeReady }

console.log('ZLBridge in use')
window.ZLBridge = bridge
bridge.OnJsBridgeReady()
