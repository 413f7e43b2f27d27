/**
 * Where the services lie. Those under `/api/` are the store backend's and are sent with `request`,
 * the others the platform gateway's, sent with `gatewayRequest`.
 */
export const BIZ = {
  ADMIN: '/api/saas-store-admin',
  STORE_CRM: '/api/store-saas-crm',
  STORE_ORDER: '/api/store-saas-order',
  STORE_PRODUCT: '/api/store-saas-product',
  MPF_PRODUCT: '/api/saas-mpf-product',
  BASE_USER: '/api/saas-base-user',
  STORE_WMS: '/api/saas-store-wms-api',
  STORE_REPORT: '/api/store-saas-report',
  STORE_MARKETING: '/api/store-saas-marketing',
  /** No service: the customers' marketing pages on `ch5Server`. */
  STORE_H5_MARKETING: '/store-h5-marketing',
  MID_ORDER: '/api/saas-mid-order',
  ZELVO_ORDER: '/mkt-shop-order-read/order',
  ZELVO_INSURANCE: '/shop-order/insurance',
  BFF_SHOP_SALE: '/cl-bff-shop-sale/saas',
  SHOP_SERVICECODE: '/shop-servicecode/service-code',
  ZELVO_ORDER_WRITE: 'mkt-shop-order-write',
  ZELVO_ORDER_READ: 'mkt-shop-order-read',
  ZELVO_CUSTOMER: '/md-saas-customer-api',
  ZELVO_SHOP_ORDER: '/shop-order',
  ZELVO_BILL_SETTLEMENT: 'md-finance-reconciliation-service',
  ZELVO_SETTLEMENT_PAY: 'ext-spring-md-finance-reconciliation-service',
  ZELVO_BRAND_SHOP: '/brand-shop',
  ZELVO_MINI_SHOP: '/saas-shop-mobile/welcome',
  ZELVO_SHOP_WELCOME: '/md-saas-customer',
  /** On the gateway's server, but sent with the store's own headers. */
  WORK_SHOP: '/md-workshop-std/saas-front-end',
} as const

/** Whole paths that several features share. */
export const API_PATHS = {
  STORE: `${BIZ.STORE_CRM}/user/mini/store`,
  COMMODITY_CATE: `${BIZ.STORE_PRODUCT}/product/baseProduct/getTenantCategoryTree`,
  SUPPLIERS: `${BIZ.STORE_PRODUCT}/purchase/mini/supplier`,
  CHECKINFO: `${BIZ.STORE_WMS}/web`,
  TIREADAPTER: `${BIZ.STORE_PRODUCT}/product/mini`,
} as const
