import type { VehicleClass } from '@saas/customers/car/api'
import { BIZ } from '@saas/frame/apiPrefixes'
import { post, request } from '@saas/frame/request/requestFactory'
import type { PageData, PageQuery } from '@saas/frame/store/pagedList'
import type { HourHundredths } from '@saas/frame/utils/hours'
import type { Fen, Yuan } from '@saas/frame/utils/money'
import type { ServiceItem } from '../offer'

/** How long a service takes on a car of each class. */
export interface ClassHours {
  ahour: HourHundredths
  bhour: HourHundredths
  chour: HourHundredths
  dhour: HourHundredths
  ehour: HourHundredths
  fhour: HourHundredths
}

interface ServiceFields {
  /** "0" is valid, "1" isn't. */
  status: string
  comment?: string
  preBusinessCategoryCode?: string
  preBusinessCategoryName?: string
  businessCategoryCode?: string | null
  businessCategoryName?: string
  businessCategory?: string
}

/** A service that the shop offers. Rows of the list have the main fields only. */
export interface LocalServiceItem extends ServiceFields, Partial<ClassHours> {
  code: string
  name: string
  /** "LOCAL" for the shop's own; others were taken over from the cloud. */
  goodsSource: string
  /** For an hour. */
  hourPrice: Fen | null
}

/** A service of the platform's cloud catalogue. */
export interface CloudServiceItem {
  pid: string
  name: string
  /** For an hour. */
  hourPrice?: Yuan
  /** The shop has a copy. */
  isDownload?: boolean
}

/** A new service, or a changed one with `originGoodsCode`. */
export interface ServiceItemSaveRequest extends ServiceFields, ClassHours {
  goodsName: string
  /** Empty for a new one. */
  goodsCode: string
  originGoodsCode?: string
  goodsSource: 'LOCAL'
  hourPrice: Fen
  /** The same price again, for each class of cars. */
  aprice: Fen
  bprice: Fen
  cprice: Fen
  dprice: Fen
  eprice: Fen
  fprice: Fen
  /** The names of both levels, with "/" between them. */
  categoryName: string
}

/** The lists of the service pages look by `search`, the pickers by `condition`. */
export type ServiceQuery = PageQuery & {
  search?: string
  condition?: string
  status?: string | number | null
  preBusinessCategoryCode?: string | null
}

export type WashServiceQuery = PageQuery & {
  goodsName?: string
  /** The car's class. */
  vehicleType?: string
  businessCode?: string
}

const SERVICES = `${BIZ.STORE_PRODUCT}/product/mini/serviceGoods`

const codes = { status: String }

export const getLocalServices = (data: ServiceQuery) =>
  post<PageData<LocalServiceItem>>(`${SERVICES}/local/list`, data, { codes })

const pageSize = 20

const getPageByCode = (codeList: string[]) =>
  post<PageData<LocalServiceItem>>(
    `${SERVICES}/local/list`,
    {
      pageNum: 0,
      pageSize,
      condition: '',
      codeList: codeList.join(),
      searchByCodeList: true,
      isSerach: true,
    },
    { codes },
  )

/** All services with these codes, in their order. An empty list of codes can't be asked for. */
export async function getServicesByCode(codeList: string[]) {
  const pages = []
  for (let first = 0; first < codeList.length; first += pageSize) {
    pages.push(getPageByCode(codeList.slice(first, first + pageSize)))
  }
  return (await Promise.all(pages)).flatMap((page) => page?.list ?? [])
}

export const getCloudServices = (data: ServiceQuery) =>
  post<PageData<CloudServiceItem>>(`${SERVICES}/cloud/spuList`, data)

export async function getServiceDetail(code: string) {
  const answer = await post<{ serviceGoods: LocalServiceItem } | null>(
    `${SERVICES}/detail`,
    { code },
    { codes },
  )
  return answer?.serviceGoods
}

export const addServer = (data: ServiceItemSaveRequest) => post(`${SERVICES}/local/new`, data)

export const editServer = (data: ServiceItemSaveRequest) => post(`${SERVICES}/edit`, data)

/** Takes a service over from the cloud. */
export const downloadService = (pid: string) => post(`${SERVICES}/addServiceByPid`, { pid })

/** What an hour costs in this shop, unless a service tells otherwise. */
export async function getLaborhour() {
  const answer = await request<{ price?: Fen | null } | null>(`${SERVICES}/laborhour`)
  return answer?.price ?? 0
}

/** Those that services have hours for. */
export async function getCarClasses() {
  const classes = await request<VehicleClass[]>(
    `${BIZ.STORE_CRM}/crm/vehicle/local/classification/list`,
    { whole: [{ code: '' }] },
  )
  return classes.filter(({ code }) => /^[A-F]$/.test(code))
}

/** The services that a car wash can do. */
export const getWashServiceData = (data: WashServiceQuery) =>
  post<PageData<ServiceItem>>(`${BIZ.STORE_PRODUCT}/product/item/washOrder/serviceGoods`, data)
