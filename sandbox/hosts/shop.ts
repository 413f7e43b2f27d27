import { picture } from '../pictures'

/** The shop, user and car that every host speaks of. */

export const photo = picture('car')

export const shop = {
  shopId: '1001',
  shopName: '城东汽车服务中心',
  province: '上海市',
  city: '上海市',
  district: '浦东新区',
  address: '川沙路 88 号',
}

export const user = { accountId: '2001', techId: '3001', name: '王师傅', phone: '13800006621' }

export const deliveryAddress = {
  addressId: '4001',
  provinceName: '上海市',
  provinceId: '310000',
  cityName: '上海市',
  cityId: '310100',
  townName: '浦东新区',
  townId: '310115',
  streetName: '川沙新镇',
  streetId: '310115100',
  contacts: user.name,
  lat: '31.19',
  lon: '121.70',
}

/** What the user finds in the host's list of addresses, besides the first. */
export const branchAddress = {
  ...deliveryAddress,
  addressId: '4002',
  streetName: '张江镇',
  streetId: '310115125',
  contacts: '李师傅',
  lat: '31.20',
  lon: '121.59',
}

export const plate = '沪A8K326'
export const vin = 'LSVCB6C4XMN012345'

export const car = {
  brand: 'B - 北辰',
  vehicle: 'S5',
  paiLiang: '1.5T',
  nian: '2021',
  salesName: '豪华型',
  brandUrl: photo,
  tid: '50001',
  vehicleId: 'VE-S5',
  carNumber: plate,
  vinCode: vin,
  customerPhone: '13900001234',
}

/** The same car as goods are found for it. */
export const fittedCar = {
  tid: car.tid,
  brandName: '北辰',
  vehicleName: car.vehicle,
  paiLiang: car.paiLiang,
  nian: car.nian,
  salesName: car.salesName,
  carType: '北辰 S5 1.5T 2021年产 豪华型',
  logoUrl: photo,
  vin,
}

/** Goods of the older mall that are sold in two sizes. */
export const otherSizes: Record<string, string | undefined> = { G1001: 'G1002', G1002: 'G1001' }
