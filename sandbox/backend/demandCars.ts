/*
 * Answers what surrounds a demand for parts: the models that fit a VIN, the cars behind a phone
 * number, demands already open for a car, and requests for further quotes or reports on a
 * supplier. The demands themselves are kept in demands/samples and reached through demandOf and
 * openDemandsOf. Most answers are samples chosen by what was asked, and the nameplate pictures are
 * the one thing written to a demand here.
 */
import { car, plate, vin } from '../hosts/shop'
import { demandOf, openDemandsOf } from './demands/samples'
import { type Handlers, insist, refuse } from './http'

/** The models of a VIN: the shop's own car is known exactly, of others there are three to choose from. */
const modelsOf = (asked: string) => {
  // The full name and the vehicleId are put together from the other parts, so tid '50002' gives
  // 'VE-50002'.
  const model = (tid: string, brand: string, name: string, engineDesc: string) => ({
    tid,
    vehicleBrand: brand,
    familyName: name,
    vehicleName: `${brand} ${name} ${engineDesc}`,
    engineDesc,
    logoUrl: car.brandUrl,
    vehicleId: `VE-${tid}`,
  })
  const own = model(car.tid, '北辰', 'S5 2021款', '1.5T 豪华型')
  // The whole VIN has to match, letter case included. Numbers that end with 0 don't get this far:
  // the search answers them with an empty list.
  if (asked === vin) return [own]
  return [
    model('50002', '海川', 'X7 2023款', '2.0T 四驱尊享智能互联长续航版'),
    model('50003', '启越', 'L9 2019款', '2.0T 舒适型'),
    model('50009', '北辰', 'S3 2018款', '1.4T 手动舒适型'),
  ]
}

/**
 * The second car has neither vinCode nor logoUrl, so both kinds of answer occur.
 */
const ownersCars = [
  {
    tid: car.tid,
    carNo: plate,
    carBrand: '北辰',
    carSeries: 'S5',
    carType: '北辰 S5 1.5T 2021年产 豪华型',
    vinCode: vin,
    logoUrl: car.brandUrl,
  },
  { tid: '50004', carNo: '沪D12K88', carBrand: '海川', carSeries: 'X3', carType: '海川 X3 1.5L' },
]

/**
 * The sort value falls from 4 to 1 as the list goes on.
 */
const reasons = [
  { additionalQuoteReasonEnum: 'NEED_DETACHED_PART', additionalQuoteReasonEnumDesc: '要拆车件' },
  { additionalQuoteReasonEnum: 'NEED_BRAND', additionalQuoteReasonEnumDesc: '要品牌件' },
  { additionalQuoteReasonEnum: 'PRICE_HIGH', additionalQuoteReasonEnumDesc: '价格太高' },
  { additionalQuoteReasonEnum: 'ARRIVE_LATE', additionalQuoteReasonEnumDesc: '送达太慢' },
].map((reason, index) => ({ ...reason, sort: 4 - index }))

/**
 * Ids count from 1 by position. The names share characters so that a short search finds several:
 * '恒' matches four of them.
 */
const brands = ['远驰', '恒峰', '联峰', '恒达', '远航', '恒远', '联恒'].map((brandName, index) => ({
  brandId: index + 1,
  brandName,
}))

/**
 * The last supplier has no phone number. The second has Latin letters in its name, and as the
 * search lowers both sides, 'auto' finds it too.
 */
const suppliers = [
  { id: 1, supplierName: '东港汽配城', contactName: '陈国强', contact: '13700001111' },
  { id: 2, supplierName: 'Auto东方配件', contactName: '吴敏', contact: '13600002222' },
  { id: 3, supplierName: '城东轮胎行', contactName: '何' },
]

const demand = '/prt-enquiry/enquiry'

/** The car of a demand, and what a shop does when it is not content with the quotes. */
export const demandCars: Handlers = {
  'POST /prt-enquiry/dravik/enquiryAdd/existCarTypeDemand': ({ body }) => ({
    enquiryNos: openDemandsOf(body).map(({ enquiryNo }) => enquiryNo),
  }),
  // These letters could be taken for digits.
  'POST /prt-enquiry/dravik/valida/vinCheck': ({ body }) => ({
    checkResult: !/[IOQ]/.test(body.vinCode),
  }),
  'POST /vinSearch': ({ body }) => ({ list: body.vin.endsWith('0') ? [] : modelsOf(body.vin) }),
  'POST /prt-enquiry/user/vehicle/getUserVehicleInfo': ({ body }) =>
    body.phoneNumber === car.customerPhone ? ownersCars : [],
  'POST /prt-enquiry/demand/addEnquiryExtraNameplate': ({ body: { enquiryNo, ...pictures } }) =>
    void Object.assign(demandOf(enquiryNo)!, pictures),

  // The inner items are the quotes for one part. A part that has none yet can't be quoted again
  // and gets a remark instead. The translationItemId is the part's position from 1, and an unknown
  // demand answers undefined.
  [`POST ${demand}/determineAdditionalQuote`]: ({ body }) =>
    demandOf(body.enquiryNo)?.items.map(({ itemName, normItemName, items }, index) => ({
      additionalQuoteResult: !!items.length,
      itemName,
      translationItemName: normItemName,
      translationItemId: index + 1,
      remark: items.length ? undefined : '该配件还在报价中，请稍后再试',
    })),
  'POST /prt-enquiry/dravik/enquiryDetail/getAdditionalQuoteItemList': ({ body }) =>
    body.translationIdList.map((translationId: number) => ({
      translationId,
      additionalQuoteItemList: reasons,
    })),
  // An empty name finds all brands, as every text includes the empty one.
  [`POST ${demand}/suggestProductBrand`]: ({ body }) =>
    brands.filter(({ brandName }) => brandName.includes(body.brandName)),
  // At least one part with its reasons has to be sent; an empty list is refused.
  [`POST ${demand}/submitAdditionalQuote`]: ({ body }) =>
    body.itemAdditionalQuoteInfoList.length ? { taskId: 'ZJ001' } : refuse(30003, '请选择原因'),

  'POST /prt-enquiry/shop/problemCollect/searchSupplier': ({ body }) =>
    suppliers.filter(({ supplierName }) =>
      supplierName.toLowerCase().includes(body.keywords.toLowerCase()),
    ),
  'POST /prt-enquiry/shop/problemCollect/report': ({ body }) => {
    // The price may come as text. Empty text becomes 0 and other text NaN, and neither is greater
    // than 0. At least one picture must prove the price.
    insist(Number(body.betterSellPrice) > 0 && body.priceProofImgList.length, '请填写必填项')
    const { stockingSupplierName: name, stockingSupplierContact: phone } = body
    // The supplier is optional, but once a name is given its phone number must be a 1 and ten more
    // digits. A missing number fails the test as well.
    insist(!name || /^1\d{10}$/.test(phone), '请输入正确的手机号')
  },
}
