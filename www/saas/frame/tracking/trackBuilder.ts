/*
 * Puts a usage event together step by step and hands it to `trackSA` under the name `h5_saas`. The
 * exported trackers differ only in their module and begin with the other fields empty. `success`
 * and `error` set the outcome and send at once, while `track` sends the fields as they stand.
 */
import { core } from '../core'
import { trackSA } from '../host/hostTracking'

interface Fields {
  module: string
  type: string
  action: string
  componentName: string
  result: '' | 'success' | 'error'
}

/**
 * Tells what the user does: `MARKET_TRACK.setType('优惠券').add().success({ componentName })`.
 * Every step gives a new tracker, so no chain inherits from an earlier one.
 */
class Tracker {
  constructor(private readonly fields: Fields) {}

  private with(more: Partial<Fields>) {
    return new Tracker({ ...this.fields, ...more })
  }

  setType(type: string) {
    return this.with({ type })
  }

  func(action: string) {
    return this.with({ action })
  }

  /**
   * As arrow functions in fields these keep their tracker even when passed on without it.
   */
  add = () => this.func('add')
  click = () => this.func('click')
  del = () => this.func('delete')
  enter = () => this.func('enter')
  leave = () => this.func('leave')

  success({ componentName }: { componentName: string }) {
    this.with({ result: 'success', componentName }).track()
  }

  error({ componentName }: { componentName: string }) {
    this.with({ result: 'error', componentName }).track()
  }

  track(more?: Record<string, unknown>) {
    // Read at each sending, because the exported trackers are made once, at import, and outlive a
    // change of user.
    const { id: userId, storeId } = core.user()
    // `more` comes last, so it wins over the tracker's fields and over the user's ids too.
    trackSA({ eventName: 'h5_saas', data: { ...this.fields, userId, storeId, ...more } })
  }
}

const tracker = (module: string) =>
  new Tracker({ module, type: '', action: '', componentName: '', result: '' })

export const USER_TRACK = tracker('user')
export const ORDER_TRACK = tracker('order')
export const PRODUCT_TRACK = tracker('product')
export const CRM_TRACK = tracker('crm')
export const WMS_TRACK = tracker('wms')
export const REPORT_TRACK = tracker('report')
export const MARKET_TRACK = tracker('market')
