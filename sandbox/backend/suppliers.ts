/*
 * Lists, shows, adds and changes the suppliers of the shop, all on one set of records filled when
 * the module loads. Each initial supplier is built from shared defaults plus its own fields.
 * Requests to insert or update pass their body to these records, so later lists and details draw
 * on the same data.
 */
import { deliveryAddress } from '../hosts/shop'
import { type Handlers, pageOf, refuse } from './http'
import { records } from './records'

/**
 * Spread into each initial supplier, so they all share one district and differ at most in other
 * fields.
 */
const place = {
  provinceId: 310000,
  provinceName: deliveryAddress.provinceName,
  cityId: 310100,
  cityName: deliveryAddress.cityName,
  countyDistrictId: 310115,
  countyDistrictName: deliveryAddress.townName,
  fullAddress: '上海市上海市浦东新区',
}

/**
 * more comes last and overrides any default, including the place. Without it a supplier has status
 * '0' and empty contacts.
 */
const supplier = (id: string, supplierName: string, enterpriseName: string, more: object = {}) => ({
  id,
  supplierName,
  enterpriseName,
  supplierStatus: '0',
  contactName: '',
  contactCellphone: '',
  contactCall: '',
  ...place,
  addressDetail: '沪南路 2218 号',
  settleType: '3',
  commentMessage: '',
  source: 0,
  ...more,
})

/**
 * The five generated suppliers get ids 8310 to 8314, and their company names take the first two
 * characters of the short name: 润通机油 gives 上海润通汽车用品有限公司.
 */
const all = records([
  supplier('8301', '华东汽配', '上海华东汽车配件有限公司', {
    contactName: '陈经理',
    contactCellphone: '13900008301',
    contactCall: '021-58908301',
    commentMessage: '每周二、周五送货',
  }),
  supplier('8302', '恒达轮胎', '恒达轮胎贸易（上海）有限公司', {
    contactName: '刘女士',
    contactCellphone: '13900008302',
    contactCall: '13900008302',
    source: 1,
  }),
  supplier('8303', '联峰滤清器', '苏州联峰滤清器厂', { supplierStatus: '1' }),
  ...['润通机油', '宝盈电瓶', '新成刹车片', '江海雨刮', '大川玻璃水'].map((name, index) =>
    supplier(`831${index}`, name, `上海${name.slice(0, 2)}汽车用品有限公司`, {
      contactName: '店长',
      contactCellphone: `1390000831${index}`,
    }),
  ),
])

export const suppliers: Handlers = {
  'GET /api/store-saas-product/purchase/mini/supplier/list': (call) => {
    // The status arrives under an all-lowercase key, unlike the field it is compared with.
    const { condition = '', supplierstatus } = call.query
    // The four fields are joined with commas, so text that runs from one field into the next does
    // not match. An empty condition matches everyone. Leaving out the status matches through the
    // undefined entry; otherwise it must equal the stored string exactly.
    const found = all.all.filter(
      ({ supplierStatus, supplierName, enterpriseName, contactName, contactCellphone }) =>
        [supplierName, enterpriseName, contactName, contactCellphone].join().includes(condition) &&
        [undefined, supplierStatus].includes(supplierstatus),
    )
    return pageOf(found, call)
  },
  'GET /api/store-saas-product/purchase/mini/supplier/detail': ({ query }) =>
    all.find(query['supplierId']) ?? refuse(40004, '供应商不存在'),
  'POST /api/store-saas-product/purchase/mini/supplier/insert': ({ body }) => void all.add(body),
  'POST /api/store-saas-product/purchase/mini/supplier/update': ({ body }) => void all.change(body),
}
