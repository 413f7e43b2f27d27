import { branchAddress } from '../../hosts/shop'
import { picture } from '../../pictures'
import { type Handlers, refuse } from '../http'
import { goods, type MallGoods, traders } from './goods'

const sourceTypes: Record<string, string> = {
  preWareHouse: 'preWareHouse',
  bigWareHouse: 'virtualBigWareHouse',
}

/** Far from the front warehouse there is less to be had of everything. */
const offersAt = (addressId: string, { warehousePerformances }: MallGoods) =>
  (warehousePerformances ?? []).map((offer) => ({
    ...offer,
    sourceType: sourceTypes[offer.type ?? ''],
    ...(addressId === branchAddress.addressId && {
      inventory: Math.floor(Number(offer.inventory) / 4),
      ridingDistance: offer.ridingDistance && 11.2,
    }),
  }))

const fitted = ['北辰', '海川', '启越', '南岭', '东屿', '西峰', '云途'].map((brandName, place) => ({
  brandName,
  brandLogo: place === 4 ? '' : picture('car'),
  vehicleNum: 12 - place,
}))

const series = { 轿车: ['S3', 'S5', 'S7 长轴距版'], SUV: ['X3', 'X5', 'X7', 'X9'], 新能源: ['E3'] }

const product = 'POST /prt-shop-app/product/productServiceApi'
const vehicle = 'POST /prt-shop-app/vehicle/vehicleServiceApi'

/** A page of goods, with the cars that they fit. */
export const goodsDetails: Handlers = {
  [`${product}/getProductInfo`]: ({ body }) => {
    const found = goods.find(({ uid }) => uid === body.uid)
    if (!found) return refuse(30001, '商品已下架')
    return {
      ...found,
      pid: found.uid.replace(/^\D*/, 'P'),
      traderInfo: traders.find(({ uid }) => uid === found.traderId),
      images: found.image ? [found.image, picture('box'), '', picture('speed')] : [],
      warrantyPeriod: JSON.stringify([
        { value: 12, unit: '个月' },
        { value: 20_000, unit: '公里内免费更换' },
      ]),
      warehousePerformances: offersAt(body.addressId, found),
      marketingActivities: found.marketingActivities?.map((activity) => ({
        ...activity,
        description: '活动期间单笔订单满 300 元，免收同城配送运费。\n每家门店每天限 3 单。',
      })),
      specifications: Object.entries({ 品牌: found.brand, ...found.attributes, 产地: '上海' }).map(
        ([codeName, codeValue]) => ({ codeName, codeValue }),
      ),
      productDescribes: [
        { type: 0, content: '全国联保，支持开票。\n安装前请核对型号。' },
        { type: 1, content: picture('box') },
        { type: 2, content: '/sandbox/pictures/none.mp4', poster: picture('camera') },
      ],
    }
  },
  'POST /prt-shop-app/coupon/couponServiceApi/getBusinessCouponsByProductId': () =>
    ['满500减30', '新客立减10元', '机油品类满1000减80', '满2000减200'].map((couponName) => ({
      couponName,
    })),

  [`${vehicle}/getVehicleBrandByPId`]: () => fitted,
  [`${vehicle}/getVehicleCarByPId`]: ({ body }) =>
    Object.entries(series).map(([type, names]) => ({
      brandType: `${body.brandName}${type}`,
      cars: names.map((carName) => ({ vehicleId: `VE-${carName}`, carName })),
    })),
  [`${vehicle}/getVehiclePaiLiangByPId`]: ({ body: { vehicleId } }) => [
    { vehicleId, paiLiang: '1.5T', nians: [2021, 2022, 2023] },
    { vehicleId, paiLiang: '2.0T', nians: [2023] },
    { vehicleId, paiLiang: '纯电', nians: null },
  ],
  [`${vehicle}/getVehicleTidByPId`]: ({ body: { paiLiang, nian } }) =>
    ['舒适型', '豪华型', '四驱旗舰型 七座'].map((name) => ({
      salesName: [nian && `${nian}款`, paiLiang, name].filter(Boolean).join(' '),
    })),
}
