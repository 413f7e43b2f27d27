/** Names of the events on `Bus`, of the store's lifecycle and of the mailbox `$share`. */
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

  // A picker page hands its choice back.
  SELECT_CUSTOMER_SINGLE: 'selectCustomerSingle',
  SELECT_CUSTOMER_MULTIPLE: 'selectCustomerMultiple',
  SELECT_SERVICE: 'selectService',
  CARD_MANAGE_SELECT_CARD: 'cardManage_selectCard',
  SELECT_COUPON: 'selectCoupon',
  SELECT_ACTIVITY: 'selectActivity',
  SELECT_CUSTOER_GROUP: 'selectCustomerGroup',
  SELECT_SALE_GOOD: 'selectSaleGood',
  DISPATCH: 'dispatch',
  SELECT_ASSIGNEES: 'select_assignees',

  /** A plate keyboard's own event. */
  KEYBOARD_CLOSE: 'keyboardClose',
  /** The home page's first-use guide ended. */
  GUIDE_END: 'GUIDE_END',

  // Messages of `$share`.
  VIN_CARTYPE_SELECTED: 'vin2cartypeSelected',
  RESERVE_SELECT_CAR: 'RESERVE_SELECT_CAR',
  RESERVE_SELECT_CAR_DEFAULT: 'RESERVE_SELECT_CAR_DEFAULT',
  CARGO_SOURCE_SELECT_GOOD: 'selectGood',
} as const
