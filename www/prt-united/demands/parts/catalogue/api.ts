import { apis } from '../../../frame/apis'
import { http } from '../../../frame/http'
import { hostCodes } from '../../hostCodes'
import type { ExplodedPicGroup, ExplodedPicture, MallCarInfo } from '../../newDemand'

const about = ({ tid, vinCode: vin, carBrand }: MallCarInfo) => ({
  tid,
  vin,
  carBrand,
  searchSource: hostCodes().searchSource,
})

/** The exploded pictures on which a part can be chosen. Of a failure the user has been told. */
export async function sparePartsImageUrlList(
  car: MallCarInfo,
  part: { confirmPartId: string; stdName: string },
) {
  const body = { ...about(car), ...part }
  const { code, data } = await http.post<ExplodedPicture[]>(apis.sparePartsImageUrlList, body)
  return (code === 10000 && data) || []
}

/** The parts on a picture, by their positions. Of a failure the user has been told. */
export async function sparePartsImageDetail(
  car: MallCarInfo,
  part: {
    imgUrl: string
    oeList?: string[]
    stdPartName: string
    stdPartNameId?: number | string
  },
) {
  const body = { ...about(car), ...part }
  const { code, data } = await http.post<ExplodedPicGroup[]>(apis.sparePartsImageDetail, body)
  return ((code === 10000 && data) || []).map((group) => ({
    ...group,
    detailList: (group.detailList ?? []).map((one) => ({
      ...one,
      picHotspots: one.picHotspots ?? [],
    })),
  }))
}
