/** Made-up records that the developer pages hand to the pages they open. */

const drawing = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="400" height="300"><path fill="#fff" d="M0 0h400v300H0z"/><circle cx="160" cy="175" r="34" fill="none" stroke="#646b78" stroke-width="6"/></svg>',
)}`

/**
 * The car's `customerPhone` is the same number as the technician's `phone` below, and its
 * `logoUrl` is the drawing that the exploded pictures use too.
 */
export const car = {
  tid: 2021015,
  vinCode: 'LSVCB6C4XMN012345',
  carBrand: '北辰',
  carSeries: 'S5',
  carType: 'S5 1.5T 2021年产 豪华型',
  carNo: '沪A12345',
  displacement: '1.5T',
  logoUrl: drawing,
  vehicleId: 5101,
  customerPhone: '13800006621',
}

export const orderNo = 'PO20270101001'

/**
 * The hotspot fits the drawing: a circle around (160, 175) with radius 34 spans 126 to 194 across
 * and 141 to 209 down, just inside the box from (120, 140) to (200, 210). Move one and the other
 * has to follow. Only the first picture's `oeList` has a part in the details; the second picture's
 * number has none.
 */
export const explodedPicture = {
  keywords: '前刹车片',
  enquiryNo: 'XJ20270101001',
  params: {
    sparePartsImageUrlList: [
      { imgUrl: drawing, oeList: ['5QF698151'] },
      { imgUrl: drawing, oeList: ['5QF615301'] },
    ],
    sparePartsImageDetail: [
      {
        orderNo: '1',
        detailList: [
          {
            orderNo: '1',
            oe: '5QF698151',
            partCount: 1,
            partName: '前刹车片',
            stdName: '前刹车片',
            picHotspots: [{ minX: 120, minY: 140, maxX: 200, maxY: 210 }],
          },
        ],
      },
    ],
    sparePartsSelectedInfo: { isEdit: false, partName: '前刹车片', stdName: '前刹车片' },
  },
}

/**
 * `sourceRelationId` repeats the `enquiryNo` of the exploded picture, and the item's own number
 * adds '-1' to it. The price and the count are numbers, while the ids are strings.
 */
export const offer = {
  items: [
    {
      pid: 'P1001',
      price: 186,
      productName: '前刹车片',
      num: 1,
      sourceRelationId: 'XJ20270101001',
      sourceItemRelationId: 'XJ20270101001-1',
    },
  ],
  tid: '102099',
  recordId: '9001',
  adapterSource: '13',
}

export const technician = { uid: '3001', name: '王师傅', phone: '13800006621' }
