import { env } from '../../frame/env'
import { goNative } from '../../frame/nativeApi'
import type { DemandSummary } from './api'

const forms = `${env.shopUrl}reportForm`

/** Opens a new report of purchases made elsewhere, with the demand's parts. */
export const startReport = ({ enquiryNo }: DemandSummary) =>
  goNative({
    url: `${forms}/outsourcingReportForm?enquiryNo=${enquiryNo}&source=REQUIRE`,
    closePage: false,
  })

/** Hands the demand to the report from which the user came here; some reports have a type. */
export const addToReport = ({ enquiryNo }: DemandSummary, type?: string) =>
  goNative({
    url: type
      ? `${forms}/newOutsourcingReportForm?source=INQUIRY&enquiryNo=${enquiryNo}&type=${encodeURIComponent(type)}`
      : `${forms}/outsourcingReportForm?enquiryNo=${enquiryNo}&source=INQUIRY`,
    closePage: true,
  })
