declare const brings: unique symbol

/** A name that knows what it brings; see `eventName`. */
export type EventName<Payload> = string & { readonly [brings]: Payload }

/**
 * Names what one page hands another. It stands once, beside the picker or page that sends it, and
 * the compiler holds both sides to it:
 *
 *     export const SUPPLIER_SELECTED = eventName<Supplier>('supplierSelected')
 *
 * The opener of a picker passes it as `selectedEvent` and listens with `useBusAnswer`; the picker
 * declares `selectedEvent?: EventName<Supplier>`. Messages of `$share` are named in the same way.
 */
export const eventName = <Payload>(name: string) => name as EventName<Payload>

/** Names of the app's own events on `Bus`, and of the store's lifecycle. */
export const eventNames = {
  /** A sign-in succeeded. */
  AUTHORIZED: 'AUTHORIZED',
  /** Sign out; the payload may hold a `message`. */
  UNAUTHORIZED: 'UNAUTHORIZED',
  CHANGE_STORE: 'CHANGE_STORE',
  RESET_STATE: 'RESET_STATE',

  SETUP: 'setup',
  ROUTINE: 'routine',
  ROUTE_CHANGE: 'routeChange',

  /** The home page's first-use guide ended. */
  GUIDE_END: 'GUIDE_END',
} as const
