import { env } from '../frame/env'
import { openServiceChat } from '../frame/openServiceChat'

interface DemandInTalk {
  enquiryNo: string
  carType?: string
  vinCode?: string
  logoUrl?: string
}

/** Opens the chat with the mall's service about a demand, and the parts that it is for. */
export const openDemandChat = (demand: DemandInTalk, parts?: (string | undefined)[] | null) => {
  const { enquiryNo, carType = '', vinCode, logoUrl } = demand
  return openServiceChat({
    orderNo: enquiryNo,
    title: '咨询采购需求单',
    itemDesc: `${carType}\nvin：${vinCode || '-'}`,
    imgUrl: logoUrl,
    secondaryInfo: parts?.join('，'),
    detailUrl: env.pageUrl('InquiryDetail', { enquiryNo }),
  })
}
